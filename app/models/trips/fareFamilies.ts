export const fareFamilyTypes = {
  BASIC: 'BASIC',
  CLASSIC: 'CLASSIC',
  QV_PLUS: 'DAZAVI',
  ALTIVA: 'ALTIVA',
} as const;

export const excludedFaresFromMYBUpgradeArray: readonly string[] = ['ALTIVA', 'COMFORT'];
