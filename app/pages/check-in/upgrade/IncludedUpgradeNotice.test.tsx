import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeTrip } from '#/models/trips/fixtures';
import { makeState } from '#/reducers/stateFixtures';

import { IncludedUpgradeNotice } from './IncludedUpgradeNotice';

const description = 'Call us to ask for one.';
const createCard = (tierId: string, isLocked: string) => ({
  tierId,
  benefits: [{ isUpgradeBenefit: '1', isLocked, description }],
});

test.each([
  ['whose tier includes upgrades', true, 'Titanio', 'Ana'],
  ['whose tier does not include them yet', false, 'Oro', 'Ana'],
  ['who manages the trip of another person', false, 'Titanio', 'Eva'],
])('a member %s reads how to get one for free: %s', async (_member, isShown, tier, firstName) => {
  const cards = [
    createCard('NORVANE_REWARDS_CARD_DUVERAZI', '0'),
    createCard('NORVANE_REWARDS_CARD_GOLD', '1'),
  ];
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(JSON.stringify(cards)));
  const member = { account: { tier }, passengerData: { firstName, lastName: 'Rivera' } };
  await renderPage(IncludedUpgradeNotice, { pnr: makeTrip() }, makeState({ member }));
  expect(screen.queryByText(description) !== null).toBe(isShown);
});
