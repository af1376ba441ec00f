import { readBookedHold } from '../purchases/bookedHold';
import { BookingConfirmationUIModel } from './BookingConfirmationUIModel';
import { readPaidBooking } from './paidBooking';
import { readCashPayment } from './paymentSummary';
import type { BookingPurchase } from './PurchaseOrderTransformer';

const CODE = 'MEX_CUN_QV_2027-01-10_0830';

const sold = (type: string) => ({ type, currency: { total: 500 } });

/** An order as the airline confirms it: with nothing that it need not tell. */
const confirm = (payment: object, order = {}): BookingPurchase => ({
  pnr: 'ABCDEF',
  receivedAt: '2027-01-01T10:00:00.000Z',
  transformedWarnings: [],
  cart: {
    _meta: { total: { currency: { currencyCode: 'MXN', total: 1035, taxDetails: { PRO: 35 } } } },
    travelerInfo: {
      _collection: [
        {
          ...{ firstName: 'Ana', lastName: 'Rivera', paxType: 'ADULT', ticketNumber: '139' },
          ancillaries: {
            _collection: [
              { ancillary: sold('0IA'), quantity: 1, legCode: CODE },
              { ancillary: sold('SVI'), quantity: 1 },
              { ancillary: sold('PRI'), quantity: 0 },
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

const inShop = {
  _collection: [
    {
      _meta: { class: 'RemotePaymentSummary' },
      referenceNumbers: [{ establishments: 'Tienda Luna', referenceNumber: ' 182 ' }],
      expirationDate: '2027-01-02T10:00:00',
    },
  ],
};
const byCard = { _collection: [{ _meta: { class: 'CreditCardPaymentSummary' } }] };

test('a booking in cash costs what was ordered, and is to be paid until a time in UTC', () => {
  expect(readCashPayment(confirm(inShop))).toEqual({
    pnrCode: 'ABCDEF',
    payUntil: '2027-01-02T10:00:00.000Z',
    total: 1035,
    currencyCode: 'MXN',
    references: [{ shops: 'Tienda Luna', number: '182' }],
  });
});

test.each([
  ['paid', byCard, {}, undefined],
  ['in cash', inShop, {}, { reason: 'cash', until: '2027-01-02T10:00:00.000Z' }],
  [
    'of a held fare',
    byCard,
    { fareLockDateExpired: '2027-01-03T10:00:00' },
    { reason: 'fare-lock', until: '2027-01-03T10:00:00.000Z' },
  ],
  [
    'whose card was declined',
    { _meta: { class: 'FailedPaymentSummary' }, type: 'DECLINED' },
    {},
    { reason: 'declined-card', until: '2027-01-01T22:00:00.000Z' },
  ],
])('an order %s tells how its places are kept', (_what, payment, order, hold) => {
  expect(readBookedHold(confirm(payment, order))).toEqual(hold);
});

test('a confirmation knows its tickets, flights, seats, extras and bags', () => {
  const { confirmation } = readPaidBooking(confirm(byCard))!;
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
  const typesOf = (groups: Record<string, object>) =>
    Object.fromEntries(Object.entries(groups).map(([name, kinds]) => [name, Object.keys(kinds)]));
  expect(typesOf(confirmation.getAncillariesInCartSortedByLeg())).toEqual({
    [CODE]: ['0IA'],
    all: ['SVI'],
  });
  expect(typesOf(confirmation.getSeatUpgradesInCartSortedBySegment())).toEqual({
    [CODE]: ['SEAT_SELECTION_FEE'],
  });
  expect(confirmation.getUniqueAncillaryList()).toHaveLength(2);
  expect(confirmation.getUniqueAncillaryList(false)).toHaveLength(1);
  expect(confirmation.getNumberFreeBagsAllowedForTripPerLeg(CODE)).toBe(2);
});

test.each([
  ['a ticket, whatever the summary says', '139', { paymentFailed: true }, false, 0],
  [
    'no ticket',
    undefined,
    { paymentFailed: false, paymentSummary: [{ PAYMENT_METHOD: 'CreditCardPaymentSummary' }] },
    true,
    1,
  ],
])('whoever has %s', (_name, ticketNumber, payment, hasFailed, summaries) => {
  const record = { travelerInfo: [{ ticketNumber }], ...payment };
  const { paymentFailed, paymentSummary } = new BookingConfirmationUIModel(record);
  expect([paymentFailed, paymentSummary.length]).toEqual([hasFailed, summaries]);
});
