import TranslateManager from '#/config/TranslateManager';

/** What people call the tier that gives them something. Another programme has its tiers too. */
export const nameTier = (tier: string): string =>
  TranslateManager.find(`NATIVE_QV_REWARDS_${tier}`) ??
  TranslateManager.find(`NATIVE_${tier}`) ??
  tier;
