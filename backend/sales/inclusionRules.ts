import type { SectionCode } from '../seats/cabins';
import type { SeatTier } from '../seats/prices';
import { FARES, type FareType, isPremium } from './fares';

export const PRIORITY_BOARDING = 'PRI';

/** More weight, or one more piece, for the cabin. */
export const isCarryOn = (type: string): boolean => ['0CZ', '0MJ', '07X'].includes(type);

/** How somebody travels on a flight. */
interface TravelConditions {
  fareType: FareType;
  isUpgraded?: boolean;
  /** Where they sit. */
  section?: SectionCode;
  tier?: SeatTier;
  /** Companies give their people priority boarding. */
  isCorporate?: boolean;
}

/** Whether an extra comes with fare, cabin, seat, tier or company, so that nobody pays for it. */
export function isIncluded(type: string, place: TravelConditions): boolean {
  const { fareType, isUpgraded, section, tier, isCorporate } = place;
  const isInFront = isPremium(fareType) || isUpgraded || section === 'FIRST_CLASS';
  if (isInFront) return type === PRIORITY_BOARDING || isCarryOn(type);
  const hasRoom = FARES[fareType].family === 'DAZAVI' || section === 'QV_PLUS';
  return type === PRIORITY_BOARDING && (hasRoom || tier !== undefined || isCorporate === true);
}
