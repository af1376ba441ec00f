import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateFixtures';
import say from '#/static/texts/en';

import { NextStep } from './NextStep';

test.each([
  ['is on the standby list', { onStandByList: true }],
  ['is checked in, but has no seat yet', { checkinStatus: true }],
])('a standby traveler who %s presses the notice to see the list', async (_case, status) => {
  setClock('2026-12-24T12:00:00Z');
  const showModal = jest.spyOn(NavigationService, 'showModal').mockResolvedValue('');
  const leg = makeLegIn(20, { standByReservation: true, onStandByList: true });
  const pnr = makeTrip({ legs: [leg], travelers: [{ firstName: 'Ana', ...status }] });
  await renderPage(NextStep, { pnr, leg: pnr.getAllLegs()[0]! }, makeState({ trips: [pnr] }));
  fireEvent.press(screen.getByText(say.NATIVE_CHECKIN_STANDBY_LIST_CONFIRMATION_MESSAGE));
  expect(showModal).toHaveBeenCalledWith(
    expect.objectContaining({ screen: ScreenNames.MY_TRIPS_WAITING_LIST }),
  );
});
