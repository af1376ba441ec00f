import { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import { makeLegIn, makeTrip } from '#/models/trips/fixtures';
import { mergeReservation } from '#/models/trips/mergeReservation';
import { makeState } from '#/reducers/stateFixtures';
import { getIncidentFromAPI } from '#/services/incidents';
import { type AppStore, Failure } from '#/store/asyncActions';
import { fetchBoardingPasses } from '#/store/trips/fetchBoardingPasses';

import { watchMissingPasses } from './watchMissingPasses';

jest.mock('#/store/trips/fetchBoardingPasses', () => ({ fetchBoardingPasses: jest.fn() }));

const leg = makeLegIn(5);
const { segmentCode = '' } = leg.segments[0]!;

const pass = {
  ticketNumber: '901',
  seat: { seatCode: '9A' },
  segmentStatus: { segment: { segmentCode } },
};

const makeTraveler = (ticketNumber: string, code: string) => ({
  ticketNumber,
  checkinStatus: true,
  segmentChoices: [
    { segmentClass: 'SegmentChoice', seatChoiceClass: 'SeatChoice', segmentCode, seat: { code } },
  ],
});

test.each<[string, ReturnType<typeof makeTraveler>[], number]>([
  ['contain the seat of every traveler', [makeTraveler('901', '9A')], 0],
  ['contain another seat', [makeTraveler('901', '12C')], 1],
  ['lack a traveler', [makeTraveler('901', '9A'), makeTraveler('902', '9B')], 1],
])(
  'requests stored passes again only if they are outdated: passes that %s',
  async (_case, travelers, reads) => {
    jest.mocked(fetchBoardingPasses).mockClear();
    const trip = makeTrip({ legs: [leg], travelers });
    const storedPasses = { pnr: trip.pnrCode, items: [pass] };
    const state = makeState({
      trips: [trip],
      boardingPasses: [new BoardingPassCollectionUIModel(storedPasses, leg.legCode)],
    });
    const store: Partial<AppStore> = {
      getState: () => state,
      dispatch: jest.fn(),
      subscribe: jest.fn(),
    };
    watchMissingPasses(store as AppStore);
    await new Promise(setImmediate);
    expect(fetchBoardingPasses).toHaveBeenCalledTimes(reads);
  },
);

test.each([
  ['no pass', [{ ticketNumber: '901' }], []],
  ['only the pass of a companion', [makeTraveler('901', '9A'), { ticketNumber: '902' }], [pass]],
])(
  'requests the passes of a leg whose travelers the server no longer sends, because all may be checked in, if the device has %s',
  async (_case, travelers, items) => {
    jest.mocked(fetchBoardingPasses).mockClear();
    const stored = makeTrip({ legs: [leg], travelers });
    const received = makeTrip({ legs: [leg], carts: [{ legCode: leg.legCode }] });
    const trip = mergeReservation(stored, received, 'checkin');
    const passes = new BoardingPassCollectionUIModel({ pnr: trip.pnrCode, items }, leg.legCode);
    const store: Partial<AppStore> = {
      getState: () => makeState({ trips: [trip], boardingPasses: [passes] }),
      dispatch: jest.fn(),
      subscribe: jest.fn(),
    };
    watchMissingPasses(store as AppStore);
    await new Promise(setImmediate);
    expect(fetchBoardingPasses).toHaveBeenCalledTimes(1);
  },
);

test('requests passes again after the server was unavailable', async () => {
  jest.mocked(fetchBoardingPasses).mockClear();
  jest.useFakeTimers();
  const trip = makeTrip({ legs: [leg], travelers: [makeTraveler('901', '9A')] });
  const store: Partial<AppStore> = {
    getState: () => makeState({ trips: [trip] }),
    dispatch: jest.fn().mockResolvedValue(new Failure(getIncidentFromAPI({ responseStatus: 503 }))),
    subscribe: jest.fn(),
  };
  watchMissingPasses(store as AppStore);
  await jest.advanceTimersByTimeAsync(50_000);
  expect(fetchBoardingPasses).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(50_000);
  expect(fetchBoardingPasses).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

test('passes that a sign-out has removed are requested again with their trip, but only once while there are none', async () => {
  jest.mocked(fetchBoardingPasses).mockClear();
  const trips = () => [makeTrip({ legs: [leg], travelers: [makeTraveler('901', '9A')] })];
  let state = makeState({ trips: trips() });
  let notifyStore = () => {};
  const store: Partial<AppStore> = {
    getState: () => state,
    dispatch: jest.fn(),
    subscribe: (listener) => {
      notifyStore = listener;
      return () => {};
    },
  };
  watchMissingPasses(store as AppStore);
  for (const nextTrips of [trips(), [], trips(), trips()]) {
    await new Promise(setImmediate);
    state = makeState({ trips: nextTrips });
    notifyStore();
  }
  await new Promise(setImmediate);
  expect(fetchBoardingPasses).toHaveBeenCalledTimes(2);
});
