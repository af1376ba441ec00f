import { BaseModel } from '../base/BaseModel';
import { BookingSegmentUIModel } from './BookingSegmentUIModel';
import { FareChoicesCollectionUIModel } from './FareChoicesCollectionUIModel';
import { Leg } from './Leg';
import { LegFareEstimate } from './LegFareEstimate';
import { CurrencyValueTransformer } from './moneyTransformers';

const segment = (departureAirport: string, arrivalAirport: string, data: object = {}) =>
  BookingSegmentUIModel.create({
    segmentCode: `${departureAirport}_${arrivalAirport}`,
    departureAirport,
    arrivalAirport,
    operatingCarrier: 'QV',
    ...data,
  });
const segments = (...collection: BookingSegmentUIModel[]) => ({
  collection,
  legType: null,
  totalFlightTimeInMinutes: null,
  legCode: null,
  marketType: null,
  regionCode: null,
});
const fare = (fareType: string, total: number, seatsRemaining: number | null = 4) =>
  LegFareEstimate.create({
    fareType,
    seatsRemaining,
    estimate: {
      currency: CurrencyValueTransformer.fromAPIModel(new BaseModel({ total })),
      points: null,
      originalPrice: null,
      upsellDifference: null,
    },
  });

describe('the fares of a leg', () => {
  const leg = Leg.create({
    fares: {
      collection: [
        fare('COACH_EC', 900.1),
        fare('COACH_CL', 1000.3, 0),
        fare('COACH_CL', 1000.3),
        fare('COACH_CF', 1100.4),
      ],
    },
  });

  const getAvailableFareTypes = (...collection: LegFareEstimate[]) =>
    Leg.create({ fares: { collection } })
      .getAvailableFares(2)
      .map(({ fareType }) => fareType);

  it('are available if enough seats remain, or if their number is unknown', () => {
    const fares = [null, 0, 1, 2].map((seats) => fare(`${seats}`, 900, seats));
    expect(getAvailableFareTypes(...fares)).toEqual(['null', '2']);
  });

  it('are not available without a price', () => {
    const estimates = [null, {}, { currency: {} }];
    const fares = estimates.map((estimate) => LegFareEstimate.create({ estimate }));
    expect(getAvailableFareTypes(...fares)).toEqual([]);
  });

  it('have price differences that are exact to the cent', () => {
    expect(leg.getFlexUpgradePrice('COACH_CL')).toBe(100.1);
    expect(leg.getUpsellPrice('COACH_EC', 'FIRST_FL')).toBeNaN();
    expect(leg.getUpsellPriceBetweenFamilies('BASIC', 'CLASSIC')).toBe(100.2);
  });

  it('have the price difference of those with enough seats', () => {
    const flexible = [fare('COACH_CF', 1100, 1), fare('COACH_CF', 1200, 2)];
    const soldInParts = Leg.create({
      fares: { collection: [fare('COACH_CL', 1000), ...flexible] },
    });
    expect(soldInParts.getFlexUpgradePrice('COACH_CL', 2)).toBe(200);
  });
});

it('counts the stops of a leg, and 0 for a leg without segments', () => {
  const stopping = segment('MEX', 'GDL', { thruFlightStops: 1 });
  expect(
    Leg.create({ segments: segments(stopping, segment('GDL', 'TIJ')) }).getConnectionsQty(),
  ).toBe(2);
  const empty = Leg.create({});
  expect(empty.getConnectionsQty()).toBe(0);
  expect(empty.includesTJXSegment()).toBe(false);
});

it.each([
  [{ operatingCarrier: 'Q7' }, 'MEX_CUN_500_738'],
  [{ operatingCarrier: 'DL', flightDurationInMinutes: 140 }, 'MEX_CUN_500_738_DL_140'],
  [{ operatingCarrier: null }, 'MEX_CUN_500_738_null_null'],
])('requests the amenities of a flight with %j by the code %s', (data, code) => {
  const flight = { operatingFlightCode: '500', aircraftType: '738', ...data };
  expect(BookingSegmentUIModel.getAmenitiesFlightCode(segment('MEX', 'CUN', flight))).toBe(code);
});

describe('the selected legs', () => {
  const trip = (...legs: BookingSegmentUIModel[][]) =>
    FareChoicesCollectionUIModel.create({
      collection: legs.map((flights) => ({ legFare: null, segments: segments(...flights) })),
    });

  it('leave out the walk across the border bridge when the seat map counts segments', () => {
    const choices = trip([segment('TJX', 'TIJ'), segment('TIJ', 'CUN')], [segment('CUN', 'MEX')]);
    expect(choices.getSegmentBySegmentIndex(1)!.segmentCode).toBe('TIJ_CUN');
    expect(choices.getSegmentBySegmentIndexForSeatmap(1)!.segmentCode).toBe('CUN_MEX');
    expect(choices.getRelativeSegmentIndexBySegmentIndex(1, true)).toEqual({
      legIndex: 1,
      segmentIndex: 0,
    });
    expect(choices.getRelativeSegmentIndexBySegmentIndex(3)).toBeNull();
  });

  it.each([
    ['ONE_WAY', ['MEX', 'CUN']],
    ['ROUND_TRIP', ['MEX', 'CUN', 'MEX']],
    ['MULTI_DESTINATION', ['MEX', 'CUN', 'GDL']],
    ['MULTI_DESTINATION', ['MEX', 'CUN', 'GDL', 'MEX']],
  ])('have the trip type %s for %j', (type, airports) => {
    const legs = airports.slice(1).map((airport, index) => [segment(airports[index]!, airport)]);
    expect(trip(...legs).getTripType()).toBe(type);
  });
});
