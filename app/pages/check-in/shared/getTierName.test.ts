import TranslateManager from '#/config/TranslateManager';

import { getTierName } from './getTierName';

test('a tier has the name that its program uses, even if it consists of two words', () => {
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
