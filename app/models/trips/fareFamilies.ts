/** The fare families as a reservation writes them in the `fareFamily` of its flights. */
export const fareFamilyTypes = {
  BASIC: 'BASIC',
  CLASSIC: 'CLASSIC',
  QV_PLUS: 'DAZAVI',
  ALTIVA: 'ALTIVA',
} as const;

/** The fare families whose flights manage booking cannot upgrade. */
export const excludedFaresFromMYBUpgradeArray: readonly string[] = ['ALTIVA', 'COMFORT'];
