import { act, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { makeTrip } from '#/models/trips/fixtures';
import { now, setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateFixtures';
import { cleanOldPNRs } from '#/store/trips/tripCollectionActions';

import { CashReferences } from './CashReferences';

const payment = {
  pnrCode: 'HELDAA',
  payUntil: '2026-03-02T10:00:00Z',
  total: 1035,
  currencyCode: 'MXN',
  references: [{ shops: 'Tienda Luna', number: '18214665457' }],
};

test('the references for shops are hidden after the deadline', async () => {
  setClock('2026-03-01T10:00:00Z');
  const state = { ...makeState(), cashPayments: [payment] };
  await renderPage(CashReferences, { pnrCode: 'HELDAA' }, state);
  expect(screen.getByText('18214665457')).toBeOnTheScreen();
  act(() => setClock('2026-03-02T10:01:00Z'));
  expect(screen.queryByText('18214665457')).toBeNull();
});

test('references without a deadline stay on the device, and are shown until the trip is no longer held', async () => {
  setClock('2026-03-01T10:00:00Z');
  const hold = { reservationStatus: 'ON_HOLD', hoursToExpire: 1.5, hoursReadAt: now().getTime() };
  const trips = [makeTrip({ pnrCode: 'HELDAA', legs: [72], ...hold })];
  const state = { ...makeState({ trips }), cashPayments: [{ ...payment, payUntil: '' }] };
  const { store } = await renderPage(CashReferences, { pnrCode: 'HELDAA' }, state);
  act(() => void store.dispatch(cleanOldPNRs(state.tripsCollection)));
  expect(screen.getByText('18214665457')).toBeOnTheScreen();
  expect(screen.queryByText(/You have until/)).toBeNull();
  act(() => setClock('2026-03-01T11:31:00Z'));
  expect(screen.queryByText('18214665457')).toBeNull();
});
