/** Values of `fareFamily` in the flights of a reservation. */
export const fareFamilyTypes = {
  BASIC: 'BASIC',
  CLASSIC: 'CLASSIC',
  QV_PLUS: 'DAZAVI',
  ALTIVA: 'ALTIVA',
} as const;

/** Manage booking cannot upgrade flights with these fare families. */
export const excludedFaresFromMYBUpgradeArray: readonly string[] = ['ALTIVA', 'COMFORT'];
