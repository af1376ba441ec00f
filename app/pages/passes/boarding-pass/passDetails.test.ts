import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import type { BookedTravelerRecord } from '#/models/cart/BookedTraveler';
import { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import type { BoardingPassRecord } from '#/models/trips/BoardingPassUIModel';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { createAirportsMap } from '#/reducers/airportsMap';
import { makeState } from '#/reducers/stateFixtures';

import { NoBoardingPassCodes } from './noBoardingPass';
import { getPassDetails } from './passDetails';
import { findPassIndex } from './findPassIndex';
import { PassPage } from './PassPage';

const airportList = [
  { code: 'MEX', city: 'Ciudad de México', country: 'México', mobileCheckin: true },
  { code: 'LAX', city: 'Los Ángeles', country: 'Estados Unidos', mobileCheckin: false },
];
const airports = createAirportsMap(airportList);
const ticketNumber = '901';

interface Case {
  from?: string;
  to?: string;
  pass?: BoardingPassRecord;
  traveler?: BookedTravelerRecord;
  standByReservation?: boolean;
}

const getCaseDetails = ({ from = 'MEX', to = 'LAX', pass, traveler, standByReservation }: Case) => {
  const leg = makeLegIn(5, { from, to, standByReservation });
  const pnr = makeTrip({ legs: [leg], travelers: [{ ticketNumber, ...traveler }] });
  const segment = { departureAirport: from, arrivalAirport: to };
  const item = { ticketNumber, segmentStatus: { segment }, ...pass };
  const passes = new BoardingPassCollectionUIModel({ items: [item] }, leg.legCode);
  return getPassDetails(passes.items[0]!, { passes, airports, pnr });
};

test.each<[string, Case, object]>([
  [
    'is valid at the gate and can be added to the wallet',
    {},
    { isMobilePassAccepted: true, hasCode: true, canAddToWallet: true, hasChanged: false },
  ],
  [
    'is not valid where passes on a phone are not accepted',
    { from: 'LAX' },
    { isMobilePassAccepted: false, canAddToWallet: false },
  ],
  [
    'has no code while the traveler is on standby',
    { standByReservation: true },
    { hasCode: false, canAddToWallet: false },
  ],
  [
    'has a code once a standby traveler has a seat',
    { standByReservation: true, pass: { seat: { seatCode: '20A' } } },
    { hasCode: true, canAddToWallet: true },
  ],
  [
    'for a selectee cannot be added to the wallet',
    { pass: { selectee: true } },
    { canAddToWallet: false },
  ],
  [
    'for a selectee according to the cart cannot be added to the wallet',
    { traveler: { selectee: true } },
    { canAddToWallet: false },
  ],
  [
    'shows that the documents and the health declaration are complete',
    { traveler: { ssrRemarks: { ssrCodes: ['ADOC', 'TAOK'] } } },
    { isClearedForUsa: true, hasDeclaredHealth: true },
  ],
])('a pass %s', (_name, input, expected) => {
  expect(getCaseDetails(input)).toMatchObject(expected);
});

test('on standby, an infant has a code once its adult has a seat', () => {
  const leg = makeLegIn(5, { standByReservation: true });
  const pnr = makeTrip({ legs: [leg] });
  const hasCodes = (...seats: string[]) => {
    const items = seats.map((seatCode, index) => ({
      ticketNumber: `90${index}`,
      seat: { seatCode },
    }));
    const passes = new BoardingPassCollectionUIModel({ items }, leg.legCode);
    return passes.items.map((pass) => getPassDetails(pass, { passes, airports, pnr }).hasCode);
  };
  expect(hasCodes('', 'INF', '20A', 'INF')).toEqual([false, false, true, true]);
});

test('a pass shows the current departure, gate and cancellation, not the printed ones', () => {
  const live = {
    estimatedDepartureTime: '2030-05-01T07:05:00',
    boardingGate: '60',
    boardingTerminal: '1',
  };
  const leg = makeLegIn(5, { segment: live });
  const { segmentCode } = leg.segments[0]!;
  const segmentStatus = { boardingGate: '52', segment: { segmentCode, boardingTerminal: '2' } };
  const passes = new BoardingPassCollectionUIModel(
    { items: [{ ticketNumber, segmentStatus }] },
    leg.legCode,
  );
  const pnr = makeTrip({ legs: [leg] });
  const details = getPassDetails(passes.items[0]!, { passes, airports, pnr });
  expect([details.departure?.format('HH:mm'), details.gate, details.terminal]).toEqual([
    '07:05',
    '60',
    '1',
  ]);
  expect([details.hasChanged, details.isCanceled]).toEqual([true, false]);

  const flightStatus = 'CANCELLED';
  for (const canceledLeg of [
    { segment: { ...live, flightStatus } },
    { segment: live, flightStatus },
  ]) {
    const trip = { passes, airports, pnr: makeTrip({ legs: [makeLegIn(5, canceledLeg)] }) };
    expect(getPassDetails(passes.items[0]!, trip).isCanceled).toBe(true);
  }
});

test.each([
  [NoBoardingPassCodes.CANCELLED, 1],
  [NoBoardingPassCodes.CLOSED, 0],
  [NoBoardingPassCodes.DEPARTED, 0],
])('a stored pass has the right warnings after a refresh fails with %s', async (code, count) => {
  const { legCode } = makeLegIn(1);
  const segment = { departureAirport: 'MEX', arrivalAirport: 'LAX' };
  const items = [{ ticketNumber, segmentStatus: { segment } }];
  const passes = new BoardingPassCollectionUIModel({ items }, legCode);
  const failedLeg = { pnrCode: 'ABC123', legCode };
  const boardingPass = { loading: false, errorCode: String(code), failedLeg };
  await renderPage(
    PassPage,
    { ...failedLeg, pass: passes.items[0], passes },
    makeState({ airports: airportList, boardingPass }),
  );
  expect(screen.queryAllByText(/this flight/i)).toHaveLength(count);
});

test('the visible pass is the one of the requested traveler for the next flight', () => {
  const items = ['901', '902'].flatMap((ticket) =>
    ['MTY_MEX', 'MEX_CUN'].map((segmentCode) => ({
      ticketNumber: ticket,
      segmentStatus: { segment: { segmentCode } },
    })),
  );
  const passes = new BoardingPassCollectionUIModel({ items }, 'MTY_CUN').items;
  expect([
    findPassIndex(passes, { segmentCode: 'MEX_CUN' }),
    findPassIndex(passes, { ticketNumber: '902', segmentCode: 'MEX_CUN' }),
    findPassIndex(passes, { ticketNumber: '902' }),
    findPassIndex([], {}),
  ]).toEqual([1, 3, 2, 0]);
});
