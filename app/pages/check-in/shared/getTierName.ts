import TranslateManager from '#/config/TranslateManager';

/**
 * Returns the name of a loyalty tier that members know. Tiers of a partner's program consist of two
 * words, such as "GOLD DELTA".
 */
export const getTierName = (tier: string): string => {
  const key = tier.replaceAll(' ', '_');
  return (
    TranslateManager.find(`NATIVE_QV_REWARDS_${key}`) ??
    TranslateManager.find(`NATIVE_${key}`) ??
    tier
  );
};
