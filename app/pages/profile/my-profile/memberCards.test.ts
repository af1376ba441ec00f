import { CobrandCardsUnlockTitleEnum, getNextCard } from '#/models/profile/cobrandCards';
import { UserProfileAccountUIModel } from '#/models/profile/UserProfileUIModel';

import { getMemberCards, getTierProgress } from './memberCards';

test.each([
  ['Clásico', 1150, 'GOLD', 50_000],
  ['Clasico', undefined, 'GOLD', 50_000],
  ['Oro', 57_900, 'PLATINUM', 80_000],
  ['Oro', 90_000, 'PLATINUM', 80_000],
  ['Platino', 86_300, 'DUVERAZI', 100_000],
  ['Titanio', 131_400, undefined, 100_000],
  ['Diamante', 10, 'GOLD', 50_000],
])('%s with %s points is on the way to %s', (tier, points, next, goal) => {
  const account = new UserProfileAccountUIModel({ tier, qualificablePoints: points });
  expect(getTierProgress(account)).toMatchObject({
    nextTierCode: next && `NORVANE_REWARDS_CARD_${next}`,
    goal,
  });
});

test('lists the bank cards, then the membership card, without unknown cards', () => {
  const cobrandCardCollection = [
    { code: 'SEIFNT', name: 'Norvane Infinite' },
    { code: 'toString', name: '?' },
  ];
  const account = new UserProfileAccountUIModel({ tier: 'Oro', cobrandCardCollection });
  expect(getMemberCards(account)).toEqual([
    { code: 'SEIFNT', name: 'Norvane Infinite' },
    { code: 'NORVANE_REWARDS_CARD_GOLD', name: 'Norvane Rewards Oro' },
  ]);
});

test.each([
  ['AMXGRN', 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_AMEX_GOLD'],
  ['AMXPLT', undefined],
  ['SEIFNT', undefined],
  ['NORVANE_REWARDS_CARD_CLASSIC', 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_LQ_GOLD'],
  ['NORVANE_REWARDS_CARD_DUVERAZI', undefined],
] as const)('the locked benefits for %s have the title %s', (code, title) => {
  const next = getNextCard(code);
  expect(next && CobrandCardsUnlockTitleEnum[next as 'AMXGLD']).toBe(title);
});
