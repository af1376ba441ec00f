import type { BookedTravelerRecord } from '#/models/cart/BookedTraveler';
import { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import type { BoardingPassRecord } from '#/models/trips/BoardingPassUIModel';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { createAirportsMap } from '#/reducers/airportsMap';

import { getPassDetails } from './passDetails';
import { findPassIndex } from './findPassIndex';

const airports = createAirportsMap([
  { code: 'MEX', fliesTo: [], country: 'México', mobileCheckin: true },
  { code: 'LAX', fliesTo: [], country: 'Estados Unidos', mobileCheckin: false },
]);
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
    'opens the gate',
    {},
    { isMobilePassAccepted: true, hasCode: true, canAddToWallet: true, hasChanged: false },
  ],
  [
    'is no pass where phones are not read',
    { from: 'LAX' },
    { isMobilePassAccepted: false, canAddToWallet: false },
  ],
  [
    'has no code on stand-by',
    { standByReservation: true },
    { hasCode: false, canAddToWallet: false },
  ],
  [
    'has it once there is a seat',
    { standByReservation: true, pass: { seat: { seatCode: '20A' } } },
    { hasCode: true, canAddToWallet: true },
  ],
  ['stays out of the wallet', { pass: { selectee: true } }, { canAddToWallet: false }],
  ['stays out of it by the cart too', { traveler: { selectee: true } }, { canAddToWallet: false }],
  [
    'tells of papers in order',
    { traveler: { ssrRemarks: { ssrCodes: ['ADOC', 'TAOK'] } } },
    { isClearedForUsa: true, hasDeclaredHealth: true },
  ],
])('a pass %s', (_name, situation, expected) => {
  expect(getCaseDetails(situation)).toMatchObject(expected);
});

test('on stand-by an infant has the code once its adult has a seat', () => {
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

test('a pass tells when and where its flight leaves now, or that it does not, whatever was printed on it', () => {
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
  const facts = getPassDetails(passes.items[0]!, { passes, airports, pnr });
  expect([facts.departure?.format('HH:mm'), facts.gate, facts.terminal]).toEqual([
    '07:05',
    '60',
    '1',
  ]);
  expect([facts.hasChanged, facts.isCanceled]).toEqual([true, false]);

  const flightStatus = 'CANCELLED';
  for (const gone of [{ segment: { ...live, flightStatus } }, { segment: live, flightStatus }]) {
    const trip = { passes, airports, pnr: makeTrip({ legs: [makeLegIn(5, gone)] }) };
    expect(getPassDetails(passes.items[0]!, trip).isCanceled).toBe(true);
  }
});

test('the pass in view is that of the traveller who was asked for, and of the next flight', () => {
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
