import checkinFlow from '#/flows/checkinFlow';
import checkinSeatFlow from '#/flows/checkinSeatFlow';
import type { Flow } from '#/flows/engine/Flow';
import mybPaymentOnHoldFlow from '#/flows/mybPaymentOnHoldFlow';
import { cartRecord, readCart, travelerRecord } from '#/models/cart/cartFixtures';
import { CheckInConfirmationUIModel, ManageConfirmationUIModel } from '#/models/cart/confirmations';

import { getConfirmationSummary } from './getConfirmationSummary';

interface Person {
  /** As in the response. Missing if the airline doesn't say it. */
  isCheckedIn?: boolean;
  documentStatus?: string;
  wasCheckedIn?: boolean;
  onStandByList?: boolean;
  onUpgradeList?: boolean;
}

const ready: Person = { isCheckedIn: true, documentStatus: 'OK TO BOARD' };
const onStandBy: Person = { ...ready, onStandByList: true };
const onUpgradeList: Person = { ...ready, onUpgradeList: true };
const withoutVisa: Person = { isCheckedIn: false, documentStatus: 'CONDITIONAL' };

const describeCheckIn = (
  [ana, luis]: readonly [Person, Person],
  points = 0,
  flowObject: Flow = checkinFlow,
  chosen: readonly string[] = ['1', '2'],
  userTicketNumber?: string,
) => {
  const toRecord = (firstName: string, { documentStatus, wasCheckedIn }: Person, index: number) =>
    travelerRecord(index, [0], {
      firstName,
      lastName: 'Rivera',
      ticketNumber: `90${index}`,
      checkinStatus: wasCheckedIn,
      ...(documentStatus && {
        timaticInfo: { _meta: { class: 'TimaticInfo' }, status: documentStatus },
      }),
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
      paymentFailed: false,
    }).change({ points: { total: points, seats: {} } }),
  });
};

test.each([
  ['both', [ready, ready], 'READY', ['Ana', 'Luis'], []],
  ['on stand-by', [onStandBy, onStandBy], 'READY_STANDBY_LIST', ['Ana', 'Luis'], []],
  ['waiting for a better cabin', [onUpgradeList, onUpgradeList], 'READY', ['Ana', 'Luis'], []],
  ['one without a visa', [ready, withoutVisa], 'READY_IN_PART', ['Ana'], ['Luis']],
  [
    'one whom the airline left out',
    [ready, { isCheckedIn: false }],
    'READY_IN_PART',
    ['Ana'],
    ['Luis'],
  ],
] as const)('says which travelers are checked in: %s', (_name, travelers, title, inside, left) => {
  expect(describeCheckIn(travelers)).toMatchObject({
    title: `NATIVE_CHECKIN_CONFIRMATION_${title}`,
    isSuccessful: left.length === 0,
    checkedIn: inside.map((name) => `${name} Rivera`),
    refused: left.map((name) => `${name} Rivera`),
  });
});

test.each([
  ['with', { isCheckedIn: false }],
  ['without', withoutVisa],
])(
  'lists a companion %s travel documents who can check in later, but not as refused',
  (_, luis) => {
    expect(describeCheckIn([ready, luis], 0, checkinFlow, ['1'])).toMatchObject({
      title: 'NATIVE_CHECKIN_CONFIRMATION_READY',
      checkedIn: ['Ana Rivera'],
      notYetCheckedIn: ['Luis Rivera'],
      refused: [],
    });
  },
);

test('includes travelers who were checked in before', () => {
  const travelers = [{ isCheckedIn: true, wasCheckedIn: true }, ready] as const;
  expect(describeCheckIn(travelers, 0, checkinFlow, ['2'])).toMatchObject({
    checkedIn: ['Luis Rivera', 'Ana Rivera'],
    notYetCheckedIn: [],
    firstTicketNumber: '901',
  });
});

test("opens the user's own boarding pass first, or else that of a traveler who has just checked in", () => {
  const passFor = (travelers: readonly [Person, Person], ownTicket: string) =>
    describeCheckIn(travelers, 0, checkinFlow, undefined, ownTicket).firstTicketNumber;
  expect(passFor([ready, ready], '901')).toBe('901');
  expect(passFor([{ isCheckedIn: false }, ready], '900')).toBe('901');
});

test('does not list travelers as checked in only because something was paid', () => {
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
  // Seats can be bought before the check-in.
  expect(describeCheckIn([{}, {}], 500, checkinSeatFlow)).toMatchObject({
    title: 'NATIVE_CHECKIN_CONFIRMATION_MESSAGE',
    checkedIn: [],
    hasPasses: false,
  });
});

test('shows a purchase, not a check-in, if the travelers had checked in before', () => {
  const travelers = [ready, { isCheckedIn: false }] as const;
  expect(describeCheckIn(travelers, 500, checkinSeatFlow)).toMatchObject({
    title: 'NATIVE_CHECKIN_CONFIRMATION_MESSAGE',
    refused: [],
    hasPasses: true,
  });
});

test.each([
  ['MESSAGE', [{ cardType: 'VISA' }], 0],
  ['MESSAGE', [], 1684],
  ['PAID_BEFORE', [], 0],
])('says whether the card was charged for a held trip: %s', (title, paymentSummary, total) => {
  const confirmation = new ManageConfirmationUIModel({
    cart: { currencyTotal: { total } },
    paymentFailed: false,
    paymentSummary,
  });
  expect(getConfirmationSummary({ flowObject: mybPaymentOnHoldFlow, confirmation })).toMatchObject({
    title: `NATIVE_CHECKIN_CONFIRMATION_${title}`,
    isSuccessful: true,
  });
});
