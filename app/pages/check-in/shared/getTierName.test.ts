import TranslateManager from '#/config/TranslateManager';

import { getTierName } from './getTierName';

test('a tier is called as its programme calls it, also one with a name of two words', () => {
  const bundles = { NATIVE: { QV_REWARDS_GOLD: 'Rewards Gold', GOLD_DELTA: 'Gold Medallion' } };
  TranslateManager.getInstance().setStore({
    getState: () => ({ language: { language: 'en', bundles } }),
  });
  expect(['GOLD', 'GOLD DELTA', 'ELITE PLUS'].map(getTierName)).toEqual([
    'Rewards Gold',
    'Gold Medallion',
    'ELITE PLUS',
  ]);
});
