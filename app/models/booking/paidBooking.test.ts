import { readBookedHold } from '../purchases/bookedHold';
import { BookingConfirmationUIModel } from './BookingConfirmationUIModel';
import { readPaidBooking } from './paidBooking';
import { readCashPayment } from './paymentSummary';
import type { BookingPurchase } from './PurchaseOrderTransformer';

const CODE = 'MEX_CUN_QV_2027-01-10_0830';

const createProduct = (type: string) => ({ type, currency: { total: 500 } });

const confirm = (payment: object, order = {}): BookingPurchase => ({
  pnr: 'ABCDEF',
  receivedAt: '2027-01-01T10:00:00.000Z',
  transformedWarnings: [],
  cart: {
    _meta: { total: { currency: { currencyCode: 'MXN', total: 1035, taxDetails: { PRO: 35 } } } },
    travelerInfo: {
      _collection: [
        {
          firstName: 'Ana',
          lastName: 'Rivera',
          paxType: 'ADULT',
          ticketNumber: '139',
          ancillaries: {
            _collection: [
              { ancillary: createProduct('0IA'), quantity: 1, legCode: CODE },
              { ancillary: createProduct('SVI'), quantity: 1 },
              { ancillary: createProduct('PRI'), quantity: 0 },
            ],
          },
          segmentChoices: {
            _collection: [{ segmentCode: CODE, seat: { code: '7A' }, seatSelectionFee: {} }],
          },
          freeBaggageAllowancePerLegsArray: [
            { legCode: CODE, freeBaggageAllowance: { checked: 2 } },
          ],
        },
      ],
    },
    fareChoices: {
      _collection: [
        {
          segments: {
            legCode: CODE,
            _collection: [{ marketingFlightCode: '123', operatingFlightCode: '123' }],
          },
          legFare: { fareId: 'F1', fareTotal: { currency: {} } },
        },
        { segments: { legCode: 'BACK' }, legFare: { fareId: 'F2', fareTotal: { currency: {} } } },
      ],
    },
  },
  paymentSummary: payment,
  ...order,
});

const cashPayment = {
  _collection: [
    {
      _meta: { class: 'RemotePaymentSummary' },
      referenceNumbers: [{ establishments: 'Tienda Luna', referenceNumber: ' 182 ' }],
      expirationDate: '2027-01-02T10:00:00',
    },
  ],
};
const cardPayment = { _collection: [{ _meta: { class: 'CreditCardPaymentSummary' } }] };
const declinedPayment = { _meta: { class: 'FailedPaymentSummary' }, type: 'DECLINED' };
const declinedCard = { reason: 'declined-card', until: '2027-01-01T22:00:00.000Z' };

test('a cash payment has the total of the order and a deadline in UTC', () => {
  expect(readCashPayment(confirm(cashPayment))).toEqual({
    pnrCode: 'ABCDEF',
    payUntil: '2027-01-02T10:00:00.000Z',
    total: 1035,
    currencyCode: 'MXN',
    references: [{ shops: 'Tienda Luna', number: '182' }],
  });
});

test('a cash payment can lack its deadline and its shops', () => {
  const summary = { ...cashPayment._collection[0], expirationDate: undefined };
  const payment = { _collection: [{ ...summary, referenceNumbers: [{ referenceNumber: '182' }] }] };
  const references = [{ shops: '', number: '182' }];
  expect(readCashPayment(confirm(payment))).toMatchObject({ payUntil: '', references });
});

test.each([
  ['that is paid', cardPayment, {}, undefined],
  ['to be paid in cash', cashPayment, {}, { reason: 'cash', until: '2027-01-02T10:00:00.000Z' }],
  [
    'with a locked fare',
    cardPayment,
    { fareLockDateExpired: '2027-01-03T10:00:00' },
    { reason: 'fare-lock', until: '2027-01-03T10:00:00.000Z' },
  ],
  [
    'with a locked fare, but no date',
    cardPayment,
    { cart: { isFareLockOfferSelected: true } },
    { reason: 'fare-lock' },
  ],
  ['whose card was declined', declinedPayment, {}, declinedCard],
  ['whose card was declined, in a list', { _collection: [declinedPayment] }, {}, declinedCard],
  [
    'to be paid in cash after a declined card',
    { _collection: [declinedPayment, ...cashPayment._collection] },
    {},
    { reason: 'cash', until: '2027-01-02T10:00:00.000Z' },
  ],
])('returns the hold of an order %s', (_what, payment, order, hold) => {
  expect(readBookedHold(confirm(payment, order))).toEqual(hold);
});

test('a confirmation contains its tickets, flights, seats, ancillaries and bags', () => {
  const { confirmation } = readPaidBooking(confirm(cardPayment))!;
  expect(confirmation).toMatchObject({
    pnrCode: 'ABCDEF',
    paymentFailed: false,
    primaryPayment: { class: 'CreditCardPaymentSummary' },
    primaryTraveler: { ticketNumber: '139' },
  });
  expect([1, 2, 3].map((leg) => confirmation.getLegCodeByLegNumber(leg))).toEqual([
    ...[CODE, 'BACK'],
    null,
  ]);
  expect(confirmation.getSelectedSegmentsAsLegUIModels()).toHaveLength(2);
  const getTypes = (groups: Record<string, object>) =>
    Object.fromEntries(Object.entries(groups).map(([name, kinds]) => [name, Object.keys(kinds)]));
  expect(getTypes(confirmation.getAncillariesInCartSortedByLeg())).toEqual({
    [CODE]: ['0IA'],
    all: ['SVI'],
  });
  expect(getTypes(confirmation.getSeatUpgradesInCartSortedBySegment())).toEqual({
    [CODE]: ['SEAT_SELECTION_FEE'],
  });
  expect(confirmation.getUniqueAncillaryList()).toHaveLength(2);
  expect(confirmation.getUniqueAncillaryList(false)).toHaveLength(1);
  expect(confirmation.getNumberFreeBagsAllowedForTripPerLeg(CODE)).toBe(2);
});

test.each([
  [
    'a ticket has paid, even if the summary reports a failure',
    '139',
    { paymentFailed: true },
    false,
    0,
  ],
  [
    'no ticket has not paid',
    undefined,
    { paymentFailed: false, paymentSummary: [{ PAYMENT_METHOD: 'CreditCardPaymentSummary' }] },
    true,
    1,
  ],
])('a traveler with %s', (_name, ticketNumber, payment, hasFailed, summaries) => {
  const record = { travelerInfo: [{ ticketNumber }], ...payment };
  const { paymentFailed, paymentSummary } = new BookingConfirmationUIModel(record);
  expect([paymentFailed, paymentSummary.length]).toEqual([hasFailed, summaries]);
});
