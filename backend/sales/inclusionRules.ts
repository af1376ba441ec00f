import type { SectionCode } from '../seats/cabins';
import type { SeatTier } from '../seats/prices';
import { FARES, type FareType, isPremium } from './fares';

export const PRIORITY_BOARDING = 'PRI';

/** True for products that allow a heavier or an additional carry-on bag. */
export const isCarryOn = (type: string): boolean => ['0CZ', '0MJ', '07X'].includes(type);

interface TravelConditions {
  fareType: FareType;
  isUpgraded?: boolean;
  section?: SectionCode;
  tier?: SeatTier;
  isCorporate?: boolean;
}

export function isIncluded(type: string, conditions: TravelConditions): boolean {
  const { fareType, isUpgraded, section, tier, isCorporate } = conditions;
  const isInPremiumCabin = isPremium(fareType) || isUpgraded || section === 'FIRST_CLASS';
  if (isInPremiumCabin) return type === PRIORITY_BOARDING || isCarryOn(type);
  const hasPlusSeat = FARES[fareType].family === 'DAZAVI' || section === 'QV_PLUS';
  return type === PRIORITY_BOARDING && (hasPlusSeat || tier !== undefined || isCorporate === true);
}
