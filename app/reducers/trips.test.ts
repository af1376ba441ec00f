import { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import { makeLeg } from '#/models/trips/fixtures';
import { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';

import { rootReducer, type RootState } from './rootReducer';

type Action = { type: string; [field: string]: unknown };

const initialState = rootReducer(undefined, { type: '' });
const reduce = (state: RootState, ...actions: Action[]): RootState =>
  actions.reduce((next, action) => rootReducer(next, action), state);

const found = (pnrCode: string, fields: object = {}): Action => ({
  type: 'RETRIEVE_PNR_SUCCESS',
  operation: 'CHECKIN',
  params: { ticketNumber: pnrCode, lastName: 'Rivera' },
  result: new PNRCollectionUIModel({
    items: [{ pnrCode, lastName: 'Rivera', legs: [makeLeg()], ...fields }],
  }),
});

const getCodes = ({ tripsCollection }: RootState) =>
  tripsCollection.map((trip) => trip.getPNRByIndex(0)?.pnrCode);

it('a look-up of My Trips that ends after a reset leaves nothing to wait for', () => {
  const lookup = { fromMyTrips: true, params: { ticketNumber: 'A' } };
  const { pnr } = reduce(
    initialState,
    { type: 'RETRIEVE_PNR', ...lookup },
    { type: 'RESET_CHECK_IN' },
    { type: 'RETRIEVE_PNR_FAIL', ...lookup },
    { type: 'RETRIEVE_PNR', ...lookup },
  );
  expect(pnr.totalPNRSFromMyTripsLoading).toBe(1);
});

describe('saved trips', () => {
  const state = reduce(initialState, found('A'), found('B'));

  it('hold a reservation once, in its first place, with the last name that is known', () => {
    const next = reduce(state, found('A', { lastName: null, reservationStatus: 'OPEN' }));
    expect(getCodes(next)).toEqual(['A', 'B']);
    const trip = next.tripsCollection[0].getPNRByIndex(0);
    expect(trip).toMatchObject({ lastName: 'Rivera', reservationStatus: 'OPEN' });
    expect(state.tripsCollection[0].getPNRByIndex(0)).not.toHaveProperty(
      'reservationStatus',
      'OPEN',
    );
  });

  it('take over a manage-booking answer, and bear an empty one', () => {
    const answer = new ManagePNRCollectionUIModel({ items: [{ pnrCode: 'C', legs: [makeLeg()] }] });
    const manage = { ...found('C'), operation: 'MANAGE' };
    const next = reduce(
      state,
      { ...manage, result: answer },
      { ...manage, result: new ManagePNRCollectionUIModel({ items: [] }) },
    );
    expect(getCodes(next)).toEqual(['A', 'B', 'C']);
    expect(next.tripsCollection[2].getPNRByIndex(0)).toMatchObject({ isCalledManage: true });
  });

  it('keep what a light look-up found, ready to be written as JSON', () => {
    const segments = [{ segmentCode: 'MEX_GDL_QV_2026-12-24_0830', windowStatus: 'CKI' }];
    const data = { reservationCode: 'L', lastName: 'Rivera', bookedLegCollection: [{ segments }] };
    const next = reduce(state, { type: 'RETRIVE_PNR_LIGHT_SUCCESS', result: { data } });
    expect(getCodes(next)).toEqual(['A', 'B', 'L']);
    const [leg] = next.tripsCollection[2].getAllLegs();
    expect(leg.legCode).toBe(segments[0].segmentCode);
    expect(JSON.stringify(leg)).toContain('CKI');
    expect(next.pnrlight.tripsPNRLight.L?.createdAt).toBeGreaterThan(0);
  });

  it('follow the list of the member, but for trips that were added since it was asked for', () => {
    const memberTrips = ['B', 'M'].map((pnrCode) => new UserProfilePNRUIModel({ pnrCode }));
    const answer = {
      type: 'RETRIEVE_USER_PROFILE_MY_TRIPS_SUCCESS',
      heldPnrCodes: ['A', 'B'],
      result: { userProfile: { myTrips: { items: memberTrips, getAllPNR: () => memberTrips } } },
    };
    const synchronise = {
      type: 'RETRIEVE_USER_PROFILE_TRIPS_COLLECTION',
      payload: { myTrips: memberTrips },
    };
    const later = reduce(state, found('NEW'));
    expect(getCodes(reduce(later, answer, synchronise))).toEqual(['B', 'NEW', 'M']);
    expect(getCodes(reduce(later, { ...answer, isDuringSignIn: true }))).toEqual(['A', 'B', 'NEW']);
  });

  it('stay when a sign-out fails', () => {
    const start = { type: 'SIGN_OUT_USER_PROFILE' };
    expect(getCodes(reduce(state, start, { type: 'SIGN_OUT_USER_PROFILE_FAIL' }))).toHaveLength(2);
    expect(getCodes(reduce(state, start, { type: 'SIGN_OUT_USER_PROFILE_SUCCESS' }))).toEqual([]);
  });

  it('have one timing record for each leg', () => {
    const next = reduce(state, found('A'));
    expect(next.legTimeStatusCollection).toBe(state.legTimeStatusCollection);
    expect(next.legTimeStatusCollection.map(({ pnrCode }) => pnrCode)).toEqual(['A', 'B']);
  });
});

it('silent look-ups are counted by code, those of My Trips by number', () => {
  const lookup = (type: string, params = {}) => ({
    type,
    silently: true,
    fromMyTrips: true,
    params: { ticketNumber: 'A', silently: true, fromMyTrips: true, ...params },
  });
  const running = reduce(initialState, lookup('RETRIEVE_PNR'), lookup('RETRIEVE_PNR'));
  expect(running.pnr).toMatchObject({
    pnrsLoadingSilently: ['A'],
    totalPNRSFromMyTripsLoading: 2,
  });
  const failed = reduce(running, lookup('RETRIEVE_PNR_SILENT_FAIL'));
  expect(failed.pnr).toMatchObject({ pnrsLoadingSilently: [], totalPNRSFromMyTripsLoading: 1 });

  const error = { code: '7' };
  const shown = reduce(failed, lookup('RETRIEVE_PNR_SILENT_FAIL', { silently: false, error }));
  expect(shown.pnr).toMatchObject({ showPNRLookUpError: error, totalPNRSFromMyTripsLoading: 0 });
  expect(reduce(shown, lookup('RETRIEVE_PNR')).pnr.showPNRLookUpError).toBeNull();
});

it('a stand-by mark survives the next answer for the same reservation, in both slices', () => {
  const standBy = found('A', { legs: [makeLeg({ standByReservation: true })] });
  const next = reduce(initialState, standBy, found('A'));
  expect(next.pnr.pnrCollection.getAllLegs()[0].standByReservation).toBe(true);
  expect(next.tripsCollection[0].getAllLegs()[0].standByReservation).toBe(true);
});
