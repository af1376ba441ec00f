import TranslateManager from '#/config/TranslateManager';

/** Returns genders that the app has no word for, such as "X", as they are stored. */
export const getGenderLabel = (gender: unknown): string => {
  if (gender === 'M') return TranslateManager.get('TRANSACT_PAX_MALE');
  if (gender === 'F') return TranslateManager.get('TRANSACT_PAX_FEMALE');
  return String(gender ?? '');
};
