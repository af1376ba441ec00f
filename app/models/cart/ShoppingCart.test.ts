import { BaseModel } from '../base/BaseModel';
import { cartRecord, money, segmentCodeOf } from './cart.fixture';
import { CartUpdateTransformer } from './CartUpdateTransformer';
import { ShoppingCart } from './ShoppingCart';

const choice = (leg: number, departure: string, arrival: string) => ({
  segments: {
    legType: 'NON-STOP',
    legCode: segmentCodeOf(leg),
    fieldOfTomorrow: leg,
    _collection: [
      {
        segmentCode: segmentCodeOf(leg),
        departureAirport: segmentCodeOf(leg).slice(0, 3),
        arrivalAirport: segmentCodeOf(leg).slice(4, 7),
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
  it('sends fares and segments back as they came', () => {
    const body = CartUpdateTransformer.toAPIModel(read(choices));
    expect(body.fareChoices._collection[1]).toMatchObject(choices[1]);
    expect(body).not.toHaveProperty('travelerInfo');
  });
});
