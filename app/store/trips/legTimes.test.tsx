import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { createTestStore } from '#/components/page/pageTestUtils';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { setClock } from '#/platform/clock';
import { makeState } from '#/reducers/stateFixtures';

import { getHomeLegs, getLegTimes } from './legTimes';
import {
  getAllActivePNRFromTripCollection,
  getAllPreviousPNRFromTripCollection,
} from './tripSelectors';
import { useTimeAwareSelector } from './useTimeAwareSelector';

const NOW = '2026-12-22T12:00:30Z';
const getCodes = (trips: readonly { pnrCode: string }[]) => trips.map(({ pnrCode }) => pnrCode);

beforeEach(() => setClock(NOW));
afterAll(() => setClock());

it('sorts trips by their next departure, and shows the upcoming and the unpaid ones on Home', () => {
  const hold = { reservationStatus: 'ON_HOLD_FARELOCK', hoursToExpire: 40 };
  const expiredHold = { reservationStatus: 'ON_HOLD', hoursToExpire: -1 };
  const cashPayment = { payUntil: NOW, total: 900, currencyCode: 'MXN', references: [] };
  const landed = makeLegIn(-3, { from: 'GDL', to: 'TIJ' });
  const bridgePass = {
    type: '029',
    qrcode: 'ZIV',
    quantity: 1,
    legCode: landed.legCode,
    ancillaryClass: 'PaidTravelerAncillary',
  };
  const state = makeState({
    trips: [
      makeTrip({
        pnrCode: 'AT_THE_BRIDGE',
        legs: [landed],
        travelers: [{ firstName: 'Ana', ancillaries: { items: [bridgePass] } }],
      }),
      makeTrip({ pnrCode: 'MISSED_IN_CASH', legs: [30], ...expiredHold, cashPayment }),
      makeTrip({ pnrCode: 'LATER', legs: [9 * 24] }),
      makeTrip({ pnrCode: 'SOON', legs: [30, 12 * 24] }),
      makeTrip({ pnrCode: 'HELD', legs: [60 * 24, 70 * 24], ...hold }),
      makeTrip({ pnrCode: 'MISSED', legs: [50 * 24], ...expiredHold }),
      makeTrip({ pnrCode: 'ON_THE_WAY', legs: [makeLegIn(-3, { flyingHours: 5 })] }),
      makeTrip({ pnrCode: 'OLD', legs: [-60] }),
      makeTrip({ pnrCode: 'OLDER', legs: [-99] }),
      makeTrip({ pnrCode: 'NEVER_PAID', legs: [-70], ...expiredHold }),
    ],
  });
  expect(getCodes(getAllActivePNRFromTripCollection(state))).toEqual([
    'AT_THE_BRIDGE',
    'ON_THE_WAY',
    'SOON',
    'LATER',
    'HELD',
    'MISSED_IN_CASH',
    'MISSED',
  ]);
  expect(getCodes(getAllPreviousPNRFromTripCollection(state))).toEqual([
    'OLD',
    'NEVER_PAID',
    'OLDER',
  ]);
  expect(getCodes(getHomeLegs(state).map(({ pnr }) => pnr))).toEqual([
    'AT_THE_BRIDGE',
    'ON_THE_WAY',
    'MISSED_IN_CASH',
    'SOON',
    'HELD',
  ]);
});

it('renders a leg again only when its own times change', () => {
  const trips = [makeTrip({ pnrCode: 'A', legs: [0.6] }), makeTrip({ pnrCode: 'B', legs: [5.5] })];
  const [a, b] = trips.map((trip) => trip.getAllLegs()[0]!.legCode);
  const renderedLegs: string[] = [];
  const Leg = ({ pnrCode, legCode }: { pnrCode: string; legCode: string }) => {
    const times = useTimeAwareSelector((state) => getLegTimes(state, pnrCode, legCode));
    renderedLegs.push(pnrCode);
    return <Text>{`${pnrCode} ${times?.status}`}</Text>;
  };
  render(
    <Provider store={createTestStore(makeState({ trips }))}>
      <Leg pnrCode="A" legCode={a!} />
      <Leg pnrCode="B" legCode={b!} />
    </Provider>,
  );
  act(() => setClock('2026-12-22T12:10:00Z'));
  expect(renderedLegs).toEqual(['A', 'B', 'A']);
  expect(screen.getByText('A BOARDING')).toBeTruthy();
  act(() => setClock('2026-12-22T12:20:00Z'));
  expect(renderedLegs).toHaveLength(3);
});
