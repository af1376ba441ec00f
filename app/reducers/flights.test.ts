/*
 * Tests flight data through the whole root reducer: flight statuses, the segments for the
 * marketing service, and recent searches. The cases run plain actions over a starting state and
 * then look at the slice concerned. The clock stands at noon UTC on 22 December 2026, and the
 * dates in the time checks are chosen around that moment. Starting states are shared between
 * tests, which relies on reducers that do not alter the state they are given.
 */
import { EngagementSegment } from '#/models/engagement/EngagementSegment';
import { makeLeg } from '#/models/trips/fixtures';
import { FlightStatusCollectionUIModel } from '#/models/trips/FlightStatusCollectionUIModel';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import { setClock } from '#/platform/clock';

import { segmentHasLanded } from './engagement';
import { rootReducer, type RootState } from './rootReducer';

type Action = { type: string; [field: string]: unknown };

/**
 * Built while the file loads, before `beforeAll` sets the clock, so the default `flightDate` does
 * not follow the fixed time.
 */
const initialState = rootReducer(undefined, { type: '' });
const reduce = (state: RootState, ...actions: Action[]): RootState =>
  actions.reduce((next, action) => rootReducer(next, action), state);

beforeAll(() => setClock('2026-12-22T12:00:00Z'));
afterAll(() => setClock());

describe('flight status', () => {
  // Each argument is one group: an hour, then its segment codes. `['08', 'C', 'D']` is a
  // connection of two flights, both at 08:00, and is expected to have the `localId` C-D.
  const createResult = (...groups: [hour: string, ...codes: string[]][]) =>
    new FlightStatusCollectionUIModel({
      segments: groups.map(([hour, ...codes]) => ({
        segments: codes.map((segmentCode) => ({
          segment: { segmentCode, departureDateTime: `2026-12-22T${hour}:00:00` },
        })),
      })),
    });
  const save = (tripCentralId: string, result: FlightStatusCollectionUIModel) => ({
    type: 'RETRIEVE_FLIGHT_STATUS_AND_SAVE_IT_SUCCESS',
    tripCentralId,
    result,
  });
  // Flight A leaves at 12:00 under id 1 and flight B at 08:00 under id 2, so the order of saving
  // differs from that of departure.
  const subscribed = reduce(
    initialState,
    save('1', createResult(['12', 'A'])),
    save('2', createResult(['08', 'B'])),
  );
  const subscription = (arrivalDate: string, status = 'ACTIVE', departureDate = arrivalDate) => ({
    _id: '1',
    deviceData: { status },
    flightData: { number: 12, departureDate, arrivalDate },
  });

  it('lists subscribed flights by departure, and marks them in search results, with direct flights first', () => {
    const { savedFlightStatusCollection } = subscribed.flightStatus;
    expect(savedFlightStatusCollection.map(({ tripCentralId }) => tripCentralId)).toEqual([
      '2',
      '1',
    ]);
    // The action has no `search` and no search was started, so both sides are undefined and the
    // result counts as current.
    const { flightStatus } = reduce(subscribed, {
      type: 'RETRIEVE_FLIGHT_STATUS_SUCCESS',
      result: createResult(['08', 'C', 'D'], ['12', 'A']),
    });
    // A leaves four hours later but comes first, because it has one segment against two.
    expect(flightStatus.flightStatusCollection.segmentCollection).toMatchObject([
      { localId: 'A', notifications: true },
      { localId: 'C-D', notifications: false },
    ]);
  });

  it('marks a connection if the user has subscribed to each of its flights', () => {
    const { flightStatus } = reduce(subscribed, {
      type: 'RETRIEVE_FLIGHT_STATUS_SUCCESS',
      result: createResult(['08', 'B', 'A'], ['09', 'B', 'C']),
    });
    const marks = flightStatus.flightStatusCollection.segmentCollection;
    expect(marks.map(({ notifications }) => notifications)).toEqual([true, false]);
  });

  it('ignores responses to earlier searches', () => {
    // The reducer compares searches by identity, so the responses must carry these same objects.
    const [first, second] = [{ flightNumber: '1' }, { flightNumber: '2' }];
    const start = (search: object) => ({ type: 'RETRIEVE_FLIGHT_STATUS', search });
    const lateResponse = {
      type: 'RETRIEVE_FLIGHT_STATUS_SUCCESS',
      search: first,
      result: createResult(),
    };
    const fail = { type: 'RETRIEVE_FLIGHT_STATUS_FAIL', search: second, incident: { code: 1 } };
    const waiting = reduce(initialState, start(first), start(second), lateResponse);
    expect(waiting.flightStatus.loading).toBe(true);
    // The late response comes once more after the failure and must not count then either, as the
    // failed search is still the last one.
    const failed = reduce(waiting, fail, lateResponse);
    expect(failed.flightStatus).toMatchObject({ loading: false, searchFailure: { code: 1 } });
    expect(reduce(failed, start(first)).flightStatus.searchFailure).toBeUndefined();
  });

  // Differences to noon on the 22nd are cut to whole days: 35 hours until departure give 1 and
  // still count, 49 hours since landing give -2 and do not. The last case fails on its status
  // alone.
  it.each([
    ['lands tomorrow', subscription('2026-12-23T12:00:00Z'), true],
    [
      'leaves tomorrow and lands far away',
      subscription('2026-12-25T02:00:00Z', 'ACTIVE', '2026-12-23T23:00:00Z'),
      true,
    ],
    ['landed long ago', subscription('2026-12-20T11:00:00Z'), false],
    ['has no active subscription', subscription('2026-12-22T12:00:00Z', 'ENDED'), false],
  ])('keeps refreshing a flight that %s: %j', (_case, registration, isUpdating) => {
    const { flightStatus } = reduce(subscribed, {
      type: 'RETRIEVE_TRIP_CENTRAL_FLIGHTS_SUCCESS',
      result: { _data: [registration] },
    });
    expect(flightStatus.updatingTripCentralFlightStatus).toBe(isUpdating);
    // Flight 2 has no registration in the response and is dropped, whether or not flight 1 goes on
    // updating.
    expect(Object.keys(flightStatus.savedFlightStatusByTripCentralId)).toEqual(['1']);
  });

  it('ends the refresh when the last flight has succeeded or failed', () => {
    const start = (tripCentralId: string) => ({
      type: 'RETRIEVE_FLIGHT_STATUS_AND_SAVE_IT',
      tripCentralId,
    });
    const fail = { type: 'RETRIEVE_FLIGHT_STATUS_AND_SAVE_IT_FAIL', tripCentralId: '1' };
    // Flight 1 starts twice and fails twice, yet must be listed once as failed and no longer as
    // loading.
    const running = reduce(subscribed, start('1'), start('1'), start('2'), fail, fail);
    expect(running.flightStatus).toMatchObject({
      tripCentralFlightStatusLoading: ['2'],
      tripCentralFlightStatusFailed: ['1'],
      updatingTripCentralFlightStatus: true,
    });
    const ended = reduce(running, save('2', createResult(['08', 'B'])));
    expect(ended.flightStatus.updatingTripCentralFlightStatus).toBe(false);
  });
});

describe('flights for the marketing service', () => {
  const segment = (segmentCode: string, arrivalDateTime: string, arrivalRawOffset = 0) =>
    new EngagementSegment({ bookedSegment: { segmentCode, arrivalDateTime, arrivalRawOffset } });

  // Offsets are in seconds. 04:59 at six hours behind UTC is 10:59 UTC, 61 minutes before the
  // fixed noon, while 11:01 is 59 minutes before it.
  it.each([
    ['2026-12-22T11:01:00', 0, false],
    ['2026-12-22T10:59:00', 0, true],
    ['2026-12-22T04:59:00', -6 * 3600, true],
  ])('have landed an hour after %s with offset %i: %s', (arrival, offset, hasLanded) => {
    expect(segmentHasLanded(segment('A', arrival, offset))).toBe(hasLanded);
  });

  it('are listed once each by departure, and the last landed one is remembered', () => {
    const pnr = new PNRUIModel({
      pnrCode: 'A',
      legs: [
        makeLeg({}, [{ segmentCode: 'LATE', departureDateTime: '2026-12-30T08:00:00' }]),
        makeLeg({}, [{ segmentCode: 'EARLY', departureDateTime: '2026-12-24T08:00:00' }]),
      ],
    });
    const landed = ['OLD1', 'OLD2'].map((code) => segment(code, '2026-12-20T08:00:00'));
    const state = {
      ...initialState,
      engagement: { ...initialState.engagement, engagementSegments: landed },
    };
    const add = { type: 'ENGAGEMENT_UPDATE_SEGMENTS_CHECKIN', pnr };
    // Adding twice checks that nothing is duplicated and that the landed segment is still
    // remembered after a second pass, when the list no longer has it.
    const { engagement } = reduce(state, add, add);
    expect(engagement.engagementSegments.map(({ segmentCode }) => segmentCode)).toEqual([
      'EARLY',
      'LATE',
    ]);
    expect(engagement.lastLandedSegment.segmentCode).toBe('OLD2');
    expect(engagement.engagementSegments[0]).toMatchObject({
      hasPaidSeats: false,
      isFinalSegmentInLeg: true,
    });
  });
});

it('a repeated search comes first and is listed once', () => {
  const search = (code: string, fares?: object) => ({
    type: 'SAVE_FLIGHT_SEARCH',
    recentSearch: {
      origin: { code: 'MEX' },
      destination: { code },
      passengers: { ADULT: 1, CHILD: 0, INFANT: 0 },
      departing: '2027-01-10',
      flightType: 'ONE_WAY',
      fares,
    },
  });
  // The same trip with fares added: it must replace the earlier entry, so a difference in fares
  // does not make it another search.
  const repeated = search('CUN', { code: 'CLASSIC' });
  const { booking } = reduce(initialState, search('CUN'), search('GDL'), repeated);
  expect(booking.recentSearches).toEqual([repeated.recentSearch, search('GDL').recentSearch]);
});
