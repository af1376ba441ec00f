import { AmenitiesModel } from '#/models/booking/amenities';
import { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';

import { getCabinAmenities } from '../shared/amenities';
import { getConnection } from './getConnection';
import { getFlightParts } from './getFlightParts';

const flight = (departureAirport: string, arrivalAirport: string, data: object = {}) =>
  BookingSegmentUIModel.create({ departureAirport, arrivalAirport, ...data });

describe('between two flights', () => {
  const toMexico = { arrivalTerminal: '1', layoverToNextSegmentsInMinutes: 95 };
  it.each([
    ['another terminal', toMexico, flight('MEX', 'CUN', { departureTerminal: '2' }), 'terminals'],
    [
      'another one, before the bridge',
      toMexico,
      flight('MEX', 'TJX', { departureTerminal: '2' }),
      'terminals',
    ],
    ['the same terminal', toMexico, flight('MEX', 'CUN', { departureTerminal: '1' }), 'wait'],
    ['a terminal that nobody knows', toMexico, flight('MEX', 'CUN'), 'wait'],
    ['the bridge', toMexico, flight('MEX', 'TJX'), 'bridge'],
    ['no time', { arrivalTerminal: '1' }, flight('MEX', 'CUN'), undefined],
  ])('there is %s', (_, data, next, kind) => {
    expect(getConnection(flight('GDL', 'MEX', data), next)?.kind).toBe(kind);
  });

  it('travellers may have to change airports', () => {
    const first = flight('GDL', 'MEX', toMexico);
    expect(getConnection(first, flight('NLU', 'CUN'))).toMatchObject({ changesAirport: true });
    expect(getConnection(first, flight('MEX', 'CUN'))).toMatchObject({ changesAirport: false });
    expect(getConnection(first)).toBeUndefined();
  });
});

it('a flight that stops on its way has a part from each airport to the next', () => {
  const stops = [
    { departureAirport: 'MEX', arrivalAirport: 'GDL', arrivalDateTime: '10:30', stopDuration: 45 },
    { departureAirport: 'GDL', departureDateTime: '11:15', arrivalAirport: 'TIJ' },
  ];
  const times = { departureDateTime: '09:10', arrivalDateTime: '13:00' };
  const parts = getFlightParts(flight('MEX', 'TIJ', { ...times, thruFlightStopsSegments: stops }));
  expect(
    parts.map(({ flight: part, stopMinutes }) => [
      `${part.departureAirport} ${part.departureDateTime}`,
      `${part.arrivalAirport} ${part.arrivalDateTime}`,
      stopMinutes,
    ]),
  ).toEqual([
    ['MEX 09:10', 'GDL 10:30', 45],
    ['GDL 11:15', 'TIJ 13:00', undefined],
  ]);
  expect(getFlightParts(flight('MEX', 'CUN'))).toHaveLength(1);
});

it('tells once what a cabin has: as the airline answers, else as the search knew it', () => {
  const cabin = (...complimentaryFeatures: string[]) => ({
    complimentaryFeatures,
    paidFeatures: [],
  });
  const light = flight('MEX', 'CUN', {
    isAltivaLight: true,
    amenitiesMainCabin: cabin('SD', 'SD', 'UNHEARD_OF'),
    amenitiesPremiumCabin: cabin('USB'),
  });
  const known = [
    new AmenitiesModel({
      segmentCode: 'MEX_CUN',
      amenitiesMainCabin: null,
      amenitiesPremiumCabin: cabin('WS', 'SD'),
    }),
  ];
  const name = (...args: Parameters<typeof getCabinAmenities>) =>
    getCabinAmenities(...args).map(({ copyID }) => copyID);
  expect(name(light, 'main')).toEqual(['AMENITY_SOFT_DRINKS']);
  expect(name(light, 'premium', known)).toEqual(['AMENITY_SOFT_DRINKS']);
  expect(name(light, 'premium')).toEqual(['AMENITY_USB_POWER_OUTLET']);
});
