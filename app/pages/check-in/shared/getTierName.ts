import TranslateManager from '#/config/TranslateManager';

/** What people call the tier that gives them something. That of another programme has two words: "GOLD DELTA". */
export const getTierName = (tier: string): string => {
  const key = tier.replaceAll(' ', '_');
  return (
    TranslateManager.find(`NATIVE_QV_REWARDS_${key}`) ??
    TranslateManager.find(`NATIVE_${key}`) ??
    tier
  );
};
