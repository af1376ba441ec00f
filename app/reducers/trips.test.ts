import { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import { makeLeg } from '#/models/trips/fixtures';
import { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import { getIsAnyUserCheckedIn } from '#/models/trips/travelerCheckin';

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

const memberTrip = (pnrCode: string, changes: object = {}) =>
  new UserProfilePNRUIModel({ pnrCode, lastName: 'RIVERA', legs: [makeLeg()], ...changes });

const memberList = (trips: UserProfilePNRUIModel[], listedPnrCodes: string[] = []): Action => ({
  type: 'RETRIEVE_USER_PROFILE_MY_TRIPS_SUCCESS',
  listedPnrCodes,
  result: { userProfile: { account: {}, myTrips: { items: trips, getAllPNR: () => trips } } },
});

const addMemberTrips = (...myTrips: UserProfilePNRUIModel[]): Action => ({
  type: 'RETRIEVE_USER_PROFILE_TRIPS_COLLECTION',
  payload: { myTrips },
});

const light = (data: object): Action => ({
  type: 'RETRIVE_PNR_LIGHT_SUCCESS',
  result: { data: { reservationCode: 'A', lastName: 'RIVERA', ...data } },
});

describe('saved trips', () => {
  const { legCode } = makeLeg();
  const checkedIn = {
    carts: [
      { legCode, travelerInfo: [{ firstName: 'Ana', lastName: 'Rivera', checkinStatus: true }] },
    ],
  };
  const state = reduce(initialState, found('A', checkedIn), found('B'));
  const isCheckedIn = ({ tripsCollection }: RootState) =>
    getIsAnyUserCheckedIn(tripsCollection[0]!.getPNRByIndex(0)!, legCode);

  it('contain a reservation once, at its first position, and keep the known last name', () => {
    const next = reduce(state, found('A', { lastName: null, reservationStatus: 'PAID' }));
    expect(getCodes(next)).toEqual(['A', 'B']);
    const trip = next.tripsCollection[0]!.getPNRByIndex(0);
    expect(trip).toMatchObject({ lastName: 'Rivera', reservationStatus: 'PAID' });
  });

  it('have the last name of the search if all travelers are checked in and the server sends no names', () => {
    const next = reduce(initialState, found('A', { lastName: null, carts: [{ legCode }] }));
    expect(next.tripsCollection[0]!.getPNRByIndex(0)?.lastName).toBe('Rivera');
  });

  it('keep the name with which the user added them when check-in loads them with the name of another traveler', () => {
    const added = { ...light({}), lastName: 'Luna' };
    const next = reduce(initialState, added, found('A'));
    expect(next.tripsCollection[0]!.getPNRByIndex(0)).toMatchObject({ addedAs: 'Luna' });
  });

  it('are added one for each reservation that a look-up finds, and can be removed one by one', () => {
    const items = ['C', 'A', 'D'].map((pnrCode) => ({ pnrCode, legs: [makeLeg()] }));
    const several = { ...found(''), result: new PNRCollectionUIModel({ items }) };
    const next = reduce(state, several);
    expect(getCodes(next)).toEqual(['A', 'B', 'C', 'D']);
    expect(getCodes(reduce(next, { type: 'REMOVE_TRIP', payload: { pnrCode: 'C' } }))).toEqual([
      'A',
      'B',
      'D',
    ]);
  });

  it.each<[string, Action[]]>([
    ["the member's list", [memberList([memberTrip('A')]), addMemberTrips(memberTrip('A'))]],
    ['a list that cannot be read', [memberList([memberTrip('A', { legs: [] })], ['A'])]],
    [
      'a light look-up',
      [light({ bookedLegCollection: [{ legCode, segments: [{ segmentCode: legCode }] }] })],
    ],
    ['a check-in response without travelers', [found('A', { carts: [{ legCode }] })]],
    [
      'manage booking',
      [
        {
          ...found('A'),
          operation: 'MANAGE',
          result: new ManagePNRCollectionUIModel({
            items: [{ pnrCode: 'A', legs: [makeLeg()], cart: { travelerInfo: [{ id: '1' }] } }],
          }),
        },
      ],
    ],
  ])('keep the check-in status when %s has less data', (_source, actions) => {
    const next = reduce(state, ...actions);
    expect(getCodes(next)).toEqual(['A', 'B']);
    expect(isCheckedIn(next)).toBe(true);
    const leg = next.tripsCollection[0]!.getAllLegs()[0]!;
    expect(leg.departureDateTime?.format('HH:mm')).toBe('08:30');
  });

  it('count a traveler with a boarding pass as checked in once the server no longer sends the travelers', () => {
    const travelerInfo = [
      { ticketNumber: '1', checkinStatus: true },
      { ticketNumber: '2' },
      { ticketNumber: '3' },
    ];
    const items = [{ ticketNumber: '1' }, { ticketNumber: '2' }];
    const passes = {
      type: 'RETRIEVE_BOARDING_PASSES_SUCCESS',
      result: new BoardingPassCollectionUIModel({ pnr: 'A', items }, legCode),
    };
    const getStatuses = (...actions: Action[]) =>
      reduce(initialState, found('A', { carts: [{ legCode, travelerInfo }] }), ...actions)
        .tripsCollection[0]!.getPNRByIndex(0)!
        .getTravelers()
        .map(({ checkinStatus }) => Boolean(checkinStatus));
    expect(getStatuses(found('A', { carts: [{ legCode }] }), passes)).toEqual([true, true, false]);
    // As long as the server sends the travelers, it knows best.
    expect(getStatuses(passes)).toEqual([true, false, false]);
  });

  it('update the gate and the payment status from any source, and stay the same objects without changes', () => {
    const listed = reduce(state, memberList([memberTrip('A')]));
    expect(reduce(listed, memberList([memberTrip('A')])).tripsCollection).toBe(
      listed.tripsCollection,
    );
    const legs = [makeLeg({ boardingGate: '61' })];
    const next = reduce(listed, memberList([memberTrip('A', { legs, pnrStatus: 'ON_HOLD' })]));
    const trip = next.tripsCollection[0]!;
    expect(trip.getAllLegs()[0]!.boardingGate).toBe('61');
    expect(trip.getPNRByIndex(0)).toMatchObject({ reservationStatus: 'ON_HOLD' });
    const paid = {
      type: 'SET_RESERVATION_STATUS_MY_TRIPS',
      reservationCode: 'A',
      pnrStatus: 'PAID',
    };
    expect(reduce(next, paid).tripsCollection[0]!.getPNRByIndex(0)?.reservationStatus).toBe('PAID');
  });

  it('accept a manage-booking response with one cart for all legs, and an empty one', () => {
    const response = new ManagePNRCollectionUIModel({
      items: [{ pnrCode: 'C', legs: [makeLeg()] }],
    });
    const manage = { ...found('C'), operation: 'MANAGE' };
    const next = reduce(
      state,
      { ...manage, result: response },
      { ...manage, result: new ManagePNRCollectionUIModel({ items: [] }) },
    );
    expect(getCodes(next)).toEqual(['A', 'B', 'C']);
    const trip = next.tripsCollection[2]!.getPNRByIndex(0);
    expect(trip).toMatchObject({ isCalledManage: true, isCalledCheckin: false });
    expect(trip?.getCartForLeg(legCode)).toBeDefined();
  });

  it('store what a light look-up found, so that it can be written as JSON', () => {
    const segments = [{ segmentCode: 'MEX_GDL_QV_2026-12-24_0830', windowStatus: 'CKI' }];
    const next = reduce(
      state,
      light({ reservationCode: 'L', bookedLegCollection: [{ segments }] }),
    );
    expect(getCodes(next)).toEqual(['A', 'B', 'L']);
    const leg = next.tripsCollection[2]!.getAllLegs()[0]!;
    expect(leg.legCode).toBe(segments[0]!.segmentCode);
    expect(JSON.stringify(leg)).toContain('CKI');
    expect(next.pnrlight.tripsPNRLight.L?.createdAt).toBeGreaterThan(0);
  });

  it('disappear with the member list only if they were on it', () => {
    const member = reduce(state, memberList([memberTrip('B')]), addMemberTrips(memberTrip('M')));
    expect(getCodes(member)).toEqual(['A', 'B', 'M']);
    expect(getCodes(reduce(member, memberList([memberTrip('M')], ['B', 'M'])))).toEqual(['A', 'M']);
    // B was added to the list while a response without it was pending.
    expect(getCodes(reduce(member, memberList([memberTrip('M')], ['M'])))).toEqual(['A', 'B', 'M']);
  });

  it('stay when a sign-out fails, or when the session ends by itself', () => {
    const member = reduce(state, memberList([memberTrip('B')]), addMemberTrips(memberTrip('M')));
    const end = (type: string) => reduce(member, { type: 'SIGN_OUT_USER_PROFILE' }, { type });
    expect(getCodes(end('SIGN_OUT_USER_PROFILE_FAIL'))).toHaveLength(3);
    expect(getCodes(end('SESSION_ENDED'))).toHaveLength(3);
  });
});

it("adding and removing a trip updates the member's list", () => {
  const response = (type: string, ...codes: string[]) => ({
    ...memberList(codes.map((code) => memberTrip(code))),
    type,
  });
  const added = reduce(initialState, response('ADD_MY_TRIPS_FLIGHT_SUCCESS', 'A', 'B'));
  expect(added.profile.myTrips).toHaveLength(2);
  const removed = reduce(added, response('REMOVE_MY_TRIPS_FLIGHT_SUCCESS', 'B'));
  expect(removed.profile.myTrips.map(({ pnrCode }) => pnrCode)).toEqual(['B']);
});

it.each([
  ['stays one after a response that does not say', undefined, true],
  ['ends when a seat was assigned', false, false],
])('a standby reservation %s, in both slices', (_case, standByReservation, isStandBy) => {
  const standBy = found('A', { legs: [makeLeg({ standByReservation: true })] });
  const fresh = found('A', { legs: [makeLeg({ standByReservation })] });
  const next = reduce(initialState, standBy, fresh);
  expect(next.pnr.pnrCollection.getAllLegs()[0]!.standByReservation).toBe(isStandBy);
  expect(next.tripsCollection[0]!.getAllLegs()[0]!.standByReservation).toBe(isStandBy);
});
