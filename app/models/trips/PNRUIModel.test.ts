import { setClock } from '#/platform/clock';

import { makeLeg } from './fixtures';
import { isPaidPNR } from './onHold';
import { PNRCollectionUIModel } from './PNRCollectionUIModel';
import { PNRUIModel, type PNRRecord } from './PNRUIModel';
import { isExpiredManageCartId } from './reservationRefresh';
import {
  getIsAnyUserCheckedIn,
  getIsLegCheckinAvailable,
  haveAllUsersCheckedInByLegCode,
} from './travelerCheckin';
import { getDocumentCheck, getSingleTravelerName } from './legTravelers';

const leg = makeLeg();
const { legCode } = leg;

const ana = {
  id: '1',
  firstName: 'Ana',
  lastName: 'Pérez',
  isSelectedToCheckin: true,
  hasInfant: true,
};
const luis = { id: '2', firstName: 'Luis', lastName: 'Pérez', isSelectedToCheckin: true };
const makePNR = (travelerInfo: object[] = [ana, luis], changes: PNRRecord = {}) =>
  new PNRUIModel({
    pnrCode: 'ABC123',
    legs: [leg],
    carts: [{ legCode, travelerInfo }],
    ...changes,
  });
const makeList = (...items: PNRUIModel[]) => new PNRCollectionUIModel({ items });

beforeEach(() => setClock('2026-12-22T12:00:00Z'));
afterAll(() => setClock());

test('takes its last name from the primary traveler, and counts infants', () => {
  const pnr = makePNR(undefined, { lastName: 'OTHER' });
  expect(pnr.lastName).toBe('Perez');
  expect(pnr.getNumberOfPassengers()).toBe(3);
  expect(makePNR([], { lastName: 'OTHER' }).lastName).toBe('OTHER');
  expect(new PNRUIModel({ lastName: 'MUÑOZ' }).lastName).toBe('MUNOZ');
  expect(new PNRUIModel()).toMatchObject({ pnrCode: '', lastName: null, isCalledCheckin: true });
});

test('every reservation is paid unless it is on hold', () => {
  const paid = ['OPEN', 'CLOSED', 'REDIRECT_TO_CHECKIN', 'PAID', 'TICKETED', '', undefined];
  expect(paid.filter(isPaidPNR)).toEqual(paid);
  expect(['ON_HOLD', 'ON_HOLD_FARELOCK'].filter(isPaidPNR)).toEqual([]);
});

test('changes a copy and leaves the reservation as it was', () => {
  const pnr = makePNR();
  const stale = pnr.change({ updatedTime: undefined, isCalledManage: true });
  expect([stale.updatedTime, stale.isCalledManage]).toEqual([undefined, true]);
  expect(stale.getAllLegs()).toEqual(pnr.getAllLegs());
  expect(pnr.updatedTime?.toISOString()).toBe('2026-12-22T12:00:00.000Z');
});

test('keeps the last name when a reservation is replaced by one without it, and changes only a copy of the list', () => {
  const list = makeList(makePNR());
  const copy = list.withPNRByIndex(0, new PNRUIModel({ pnrCode: 'NEW' }));
  expect([copy.getPNRByIndex(0)?.pnrCode, copy.getPNRByIndex(0)?.lastName]).toEqual([
    'NEW',
    'Perez',
  ]);
  expect(list.getByPNRCode('ABC123')).toBeDefined();
  expect(copy).toBeInstanceOf(PNRCollectionUIModel);
});

test('a manage-booking cart expires after the number of seconds that the server has set', () => {
  const entry = (cartExpirationTimeInSeconds: number) => [
    {
      pnrCode: 'ABC123',
      lastUpdateDateCart: Date.parse('2026-12-22T11:50:00Z'),
      cart: { cartExpirationTimeInSeconds },
    },
  ];
  expect([600, 599].map((seconds) => isExpiredManageCartId('ABC123', entry(seconds)))).toEqual([
    false,
    true,
  ]);
  expect(isExpiredManageCartId('ABC123', [])).toBe(true);
});

test('returns whether some or all travelers are checked in', () => {
  const partlyCheckedIn = makePNR([{ ...ana, checkinStatus: true }, luis]);
  expect([
    getIsAnyUserCheckedIn(partlyCheckedIn, legCode),
    haveAllUsersCheckedInByLegCode(partlyCheckedIn, legCode),
  ]).toEqual([true, false]);

  const checkinStatusPerLegs = [
    { segmentCode: leg.getSegmentCodes()[0], checkinStatus: 'CHECKIN' },
  ];
  const light = new PNRUIModel({ legs: [leg], passengers: [{ checkinStatusPerLegs }] });
  expect(haveAllUsersCheckedInByLegCode(light, legCode)).toBe(true);
  expect(
    [partlyCheckedIn, light, makePNR([])].map((pnr) => getIsLegCheckinAvailable(pnr, leg)),
  ).toEqual([true, true, false]);
});

test('returns the name of a single traveler, and the result of the document check', () => {
  const segmentCode = 'MEX_GDL_QV_2026-12-24_0830';
  const seat = {
    segmentClass: 'SegmentChoice',
    seatChoiceClass: 'SeatChoice',
    segmentCode,
    seat: { code: '12A' },
  };
  const singleTraveler = makePNR([{ ...ana, segmentChoices: [seat] }]);
  expect(getSingleTravelerName(singleTraveler, legCode)).toBe('Ana Pérez');
  expect(getSingleTravelerName(makePNR(), legCode)).toBe('');

  const toUSA = (ssrCodes: string[]) =>
    makePNR(undefined, {
      carts: [
        {
          legCode,
          isContactTracingUSA: true,
          travelerInfo: [{ ...ana, ssrRemarks: { ssrCodes } }],
        },
      ],
    });
  const checks = [toUSA([]), toUSA(['ADOC']), singleTraveler].map((pnr) =>
    getDocumentCheck(pnr, legCode, true),
  );
  expect(checks).toEqual(['missing', 'verified', undefined]);
});
