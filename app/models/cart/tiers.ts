import tierGoals from '#/static/seeds/tierGoals.json';

import { keyMirror } from '../base/keyMirror';

export const tierType = keyMirror('CLASSIC', 'GOLD', 'PLATINUM', 'DUVERAZI');
type TierType = keyof typeof tierType;

/** The lowest tier first. */
export const tierOrder: readonly TierType[] = ['CLASSIC', 'GOLD', 'PLATINUM', 'DUVERAZI'];

/** The names by which the profile API calls the tiers. */
const tierTypeByName: Readonly<Record<string, TierType | undefined>> = {
  Clásico: tierType.CLASSIC,
  Clasico: tierType.CLASSIC,
  Oro: tierType.GOLD,
  Platino: tierType.PLATINUM,
  Titanio: tierType.DUVERAZI,
};
export default tierTypeByName;

/** Text keys of the names that a person sees. */
export const copiesForTier = {
  CLASSIC: 'NATIVE_MY_PROFILE_CLASSIC_TIER',
  GOLD: 'NATIVE_MY_PROFILE_GOLD_TIER',
  PLATINUM: 'NATIVE_MY_PROFILE_PLATINUM_TIER',
  DUVERAZI: 'NATIVE_MY_PROFILE_DUVERAZI_TIER',
} as const satisfies Record<TierType, string>;

/** The qualifying points that reach a tier. */
export const tierPoints: Readonly<Partial<Record<TierType, number>>> = tierGoals;

interface SpecialBenefitRow {
  name: string;
  image: string;
}
const seatSelection = { name: 'SEAT_SELECTION', image: 'SEAT_SELECTION' };
const firstLuggage = { name: 'FIRST_CHECKED_LUGGAGE', image: 'FIRST_CHECKED_LUGGAGE' };

export const tierSpecialBenefit: Readonly<Record<TierType, readonly SpecialBenefitRow[]>> = {
  CLASSIC: [seatSelection],
  GOLD: [seatSelection, firstLuggage],
  PLATINUM: [seatSelection, firstLuggage],
  DUVERAZI: [seatSelection, firstLuggage],
};

export interface BenefitRow {
  name: string;
  icon: string;
}
const morePoints = { name: 'MORE_POINTS', icon: 'LINK_CLUB_ALTIVA' };
const plusSeats = { name: 'QV_PLUS_SEATS', icon: 'SEAT' };
const upgrade = { name: 'UPGRADE', icon: 'ARROW_TOP' };
const additionalLuggage = { name: 'ADDITIONAL_LUGGAGE', icon: 'BAG' };

export const tierBenefit: Readonly<Record<TierType, readonly BenefitRow[]>> = {
  CLASSIC: [
    { name: 'SEATS', icon: 'SEAT' },
    { name: 'LUGGAGE', icon: 'BAG' },
    morePoints,
    plusSeats,
    upgrade,
    { name: 'ADDITIONAL_LUGGAGE', icon: 'TWO_BAGS' },
  ],
  GOLD: [morePoints, plusSeats, upgrade, additionalLuggage],
  PLATINUM: [morePoints, plusSeats, upgrade, additionalLuggage],
  DUVERAZI: [plusSeats, upgrade, additionalLuggage],
};
