import tierGoals from '#/static/seeds/tierGoals.json';

import { keyMirror } from '../base/keyMirror';

export const tierType = keyMirror('CLASSIC', 'GOLD', 'PLATINUM', 'DUVERAZI');
export type TierType = keyof typeof tierType;

export const tierOrder: readonly TierType[] = ['CLASSIC', 'GOLD', 'PLATINUM', 'DUVERAZI'];

const tierTypeByName: Readonly<Record<string, TierType | undefined>> = {
  Clásico: tierType.CLASSIC,
  Clasico: tierType.CLASSIC,
  Oro: tierType.GOLD,
  Platino: tierType.PLATINUM,
  Titanio: tierType.DUVERAZI,
};
export default tierTypeByName;

/** An unknown tier counts as the lowest one. */
export const getTierType = (name?: string | null): TierType =>
  tierTypeByName[name ?? ''] ?? tierType.CLASSIC;

export const copiesForTier = {
  CLASSIC: 'NATIVE_MY_PROFILE_CLASSIC_TIER',
  GOLD: 'NATIVE_MY_PROFILE_GOLD_TIER',
  PLATINUM: 'NATIVE_MY_PROFILE_PLATINUM_TIER',
  DUVERAZI: 'NATIVE_MY_PROFILE_DUVERAZI_TIER',
} as const satisfies Record<TierType, string>;

export const tierPoints: Readonly<Partial<Record<TierType, number>>> = tierGoals;
