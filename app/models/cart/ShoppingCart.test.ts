/*
 * Runs API-shaped fare choices through the transformer into a cart, then checks what the cart
 * derives from them or sends back. The sample legs come from one helper with a zero-based index,
 * while the cart numbers its legs from 1, so index 2 of the samples is leg 3 in the assertions.
 */
import { BaseModel } from '../base/BaseModel';
import { cartRecord, money, getSegmentCode } from './cartFixtures';
import { CartUpdateTransformer } from './CartUpdateTransformer';
import { ShoppingCart } from './ShoppingCart';
import { LegFareUIModel, LegUIModel } from './shoppingCartLegs';

/**
 * The index sets both the day and the fare: choice(2, ...) flies on day 12 and costs 102. The day
 * leaves room for one digit, so the index must stay between 0 and 9.
 */
const choice = (leg: number, departure: string, arrival: string) => ({
  segments: {
    legType: 'NON-STOP',
    legCode: getSegmentCode(leg),
    fieldOfTomorrow: leg,
    _collection: [
      {
        segmentCode: getSegmentCode(leg),
        departureAirport: getSegmentCode(leg).slice(0, 3),
        arrivalAirport: getSegmentCode(leg).slice(4, 7),
        departureDateTime: `2027-01-1${leg}T${departure}:00`,
        arrivalDateTime: `2027-01-1${leg}T${arrival}:00`,
        marketingFlightCode: '0123',
        operatingFlightCode: '0123',
      },
    ],
  },
  legFare: { fareType: 'COACH_CL', seatsRemaining: 3, fareTotal: { currency: money(100 + leg) } },
});

const read = (fareChoices: object[]) =>
  ShoppingCart.create(
    CartUpdateTransformer.fromAPIModel(
      new BaseModel(cartRecord([], { fareChoices: { _collection: fareChoices } })),
    ),
  );

const choices = [
  choice(0, '08:00', '09:45'),
  choice(1, '18:20', '20:00'),
  choice(2, '10:00', '11:00'),
];

describe('ShoppingCart', () => {
  it('keeps the numbers of the other legs when a leg is removed', () => {
    const cart = read(choices);
    // The records say 0123 but 123 is expected, so the leading zero is gone by the time the cart
    // inserts the flight number.
    expect(cart.getSegmentCodesWithFlightNumberForLeg(1)).toEqual([
      'MEX_GDL_QV_123_2027-01-10_0030',
    ]);
    const shortened = cart.removeFareChoice(2);
    expect(shortened.getNumberOfLegs()).toBe(2);
    // Leg 3 keeps its number after leg 2 is gone, and its fare is 100 + 2.
    expect(shortened.legFares.get(3)?.currencyTotal).toBe(102);
    expect(shortened.getSegmentCodesForAllLegs()).toEqual([getSegmentCode(0), getSegmentCode(2)]);
  });

  it('finds out when a rental car is needed between two flights', () => {
    const time = read(choices).getRentalpickUpDropOffTime();
    // 09:45 plus 30 minutes is 10:15, rounded up to 10:30. 18:20 less three hours is 15:20,
    // rounded down to 15:00.
    expect(time?.pickUpMoment.format('HH:mm')).toBe('10:30');
    expect(time?.dropOffMoment.format('HH:mm')).toBe('15:00');
    expect(read([choices[0]!]).getRentalpickUpDropOffTime()).toBeNull();
  });

  it('finds a fare with seats in a cabin, and a refundable one only as an allowed fallback', () => {
    const [leg] = read([choices[0]!]).getSelectedSegmentsAsLegUIModels();
    // The index doubles as the seat count, so COACH_EC has 0 seats and the coach search must pass
    // over it.
    const fares = ['COACH_EC', 'COACH_CL', 'FIRST_FL'].map(
      (fareType, index) => new LegFareUIModel({ fareType, seatsRemaining: index }),
    );
    const offered = new LegUIModel(leg!.segmentCollection, fares);
    expect(offered.getFareByType({ isFirst: false, isRefundable: false })?.fareType).toBe(
      'COACH_CL',
    );
    expect(
      offered.getFareByType({ isFirst: true, isRefundable: false, allowFallback: true })?.fareType,
    ).toBe('FIRST_FL');
    expect([offered.hasFirstClassAvailable, offered.hasFirstRefundableAvailable]).toEqual([
      false,
      true,
    ]);
  });

  it('updates the traveler at an index, or adds a new one', () => {
    const cart = read(choices).setTravelerInCart({ firstName: 'Ana' }, 0);
    const updated = cart.setTravelerInCart({ firstName: 'Eva' }, 0).setTravelerInCart({}, 1);
    expect(updated.travelerInfo.map(({ firstName }) => firstName).toArray()).toEqual([
      'Eva',
      undefined,
    ]);
  });

  it('sends fares and segments back as the API returned them', () => {
    const body = CartUpdateTransformer.toAPIModel(read(choices));
    // The expected object includes fieldOfTomorrow, so that field has to survive the round trip
    // too.
    expect(body.fareChoices._collection[1]).toMatchObject(choices[1]!);
    expect(body).not.toHaveProperty('travelerInfo');
  });
});
