import checkinFlow from '#/flows/checkinFlow';
import checkinSeatFlow from '#/flows/checkinSeatFlow';
import type { Flow } from '#/flows/engine/Flow';
import mybPaymentOnHoldFlow from '#/flows/mybPaymentOnHoldFlow';
import { cartRecord, readCart, travelerRecord } from '#/models/cart/cart.fixture';
import { CheckInConfirmationUIModel, ManageConfirmationUIModel } from '#/models/cart/confirmations';

import { getConfirmationSummary } from './getConfirmationSummary';

interface Person {
  isCheckedIn: boolean;
  /** What the check of the travel documents says. */
  papers?: string;
  /** Since an earlier day: the confirmation is not about them. */
  wasCheckedIn?: boolean;
  /** Their seat is yet to be given. */
  onStandByList?: boolean;
  /** They have a seat, and wait for one in the cabin in front. */
  onUpgradeList?: boolean;
}

const good: Person = { isCheckedIn: true, papers: 'OK TO BOARD' };
const waiting: Person = { ...good, onStandByList: true };
const hoping: Person = { ...good, onUpgradeList: true };
const withoutVisa: Person = { isCheckedIn: false, papers: 'CONDITIONAL' };

const describeCheckIn = (
  [ana, luis]: readonly [Person, Person],
  points = 0,
  flowObject: Flow = checkinFlow,
  chosen: readonly string[] = ['1', '2'],
  userTicketNumber?: string,
) => {
  const toRecord = (firstName: string, { papers, wasCheckedIn }: Person, index: number) =>
    travelerRecord(index, [0], {
      firstName,
      lastName: 'Rivera',
      ticketNumber: `90${index}`,
      checkinStatus: wasCheckedIn,
      ...(papers && { timaticInfo: { _meta: { class: 'TimaticInfo' }, status: papers } }),
    });
  return getConfirmationSummary({
    flowObject,
    userTicketNumber,
    cart: readCart(
      cartRecord([toRecord('Ana', ana, 0), toRecord('Luis', luis, 1)]),
    ).updateCartTravelers(['1', '2'].map((id) => ({ id, status: chosen.includes(id) }))),
    confirmation: new CheckInConfirmationUIModel({
      cart: {
        travelerInfo: [ana, luis].flatMap(({ isCheckedIn, wasCheckedIn, ...lists }, index) =>
          wasCheckedIn ? [] : { id: String(index + 1), checkinStatus: isCheckedIn, ...lists },
        ),
      },
      leg: {},
    }).change({ points: { total: points, seats: {} } }),
  });
};

test.each([
  ['both', [good, good], 'READY', ['Ana', 'Luis'], []],
  ['on stand-by', [waiting, waiting], 'READY_STANDBY_LIST', ['Ana', 'Luis'], []],
  ['waiting for a better cabin', [hoping, hoping], 'READY', ['Ana', 'Luis'], []],
  ['one without a visa', [good, withoutVisa], 'READY_IN_PART', ['Ana'], ['Luis']],
  [
    'one whom the airline left out',
    [good, { isCheckedIn: false }],
    'READY_IN_PART',
    ['Ana'],
    ['Luis'],
  ],
] as const)(
  'tells of each person whether they are checked in: %s',
  (_name, people, title, inside, left) => {
    expect(describeCheckIn(people)).toMatchObject({
      title: `NATIVE_CHECKIN_CONFIRMATION_${title}`,
      isSuccessful: left.length === 0,
      checkedIn: inside.map((name) => `${name} Rivera`),
      refused: left.map((name) => `${name} Rivera`),
    });
  },
);

test('names who has yet to check in, and calls them not refused', () => {
  const people = [good, { isCheckedIn: false }] as const;
  expect(describeCheckIn(people, 0, checkinFlow, ['1'])).toMatchObject({
    title: 'NATIVE_CHECKIN_CONFIRMATION_READY',
    checkedIn: ['Ana Rivera'],
    notYetCheckedIn: ['Luis Rivera'],
    refused: [],
  });
});

test('knows who was checked in before', () => {
  const people = [{ isCheckedIn: true, wasCheckedIn: true }, good] as const;
  expect(describeCheckIn(people, 0, checkinFlow, ['2'])).toMatchObject({
    checkedIn: ['Luis Rivera', 'Ana Rivera'],
    notYetCheckedIn: [],
    firstTicketNumber: '901',
  });
});

test('leads to the own pass, or else to that of who has just checked in', () => {
  const passFor = (people: readonly [Person, Person], ownTicket: string) =>
    describeCheckIn(people, 0, checkinFlow, undefined, ownTicket).firstTicketNumber;
  expect(passFor([good, good], '901')).toBe('901');
  expect(passFor([{ isCheckedIn: false }, good], '900')).toBe('901');
});

test('calls nobody checked in who is not, also where something was paid', () => {
  const nobody = [withoutVisa, withoutVisa] as const;
  expect(describeCheckIn(nobody)).toMatchObject({
    title: 'NATIVE_TIMATIC_UNSUCCESSFUL_CHECK_IN',
    isSuccessful: false,
    hasPasses: false,
  });
  expect(describeCheckIn(nobody, 500)).toMatchObject({
    title: 'NATIVE_CHECKIN_CONFIRMATION_MESSAGE',
    refused: ['Ana Rivera', 'Luis Rivera'],
    hasPasses: false,
  });
});

test('tells of a purchase, and not of a check-in, when somebody has checked in before', () => {
  const people = [good, { isCheckedIn: false }] as const;
  expect(describeCheckIn(people, 500, checkinSeatFlow)).toMatchObject({
    title: 'NATIVE_CHECKIN_CONFIRMATION_MESSAGE',
    refused: [],
    hasPasses: true,
  });
});

test.each([
  ['MESSAGE', [{ cardType: 'VISA' }]],
  ['PAID_BEFORE', []],
])('tells who pays a held trip whether the card was charged: %s', (title, paymentSummary) => {
  const confirmation = new ManageConfirmationUIModel({
    cart: {},
    paymentFailed: false,
    paymentSummary,
  });
  expect(getConfirmationSummary({ flowObject: mybPaymentOnHoldFlow, confirmation })).toMatchObject({
    title: `NATIVE_CHECKIN_CONFIRMATION_${title}`,
    isSuccessful: true,
  });
});
