import { AmenitiesModel } from '#/models/booking/amenities';
import { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';

import { getCabinAmenities } from '../shared/amenities';
import { getConnection } from './getConnection';
import { getFlightParts } from './getFlightParts';

const createFlight = (departureAirport: string, arrivalAirport: string, data: object = {}) =>
  BookingSegmentUIModel.create({ departureAirport, arrivalAirport, ...data });

describe('the connection between two flights', () => {
  const toMexico = { arrivalTerminal: '1', layoverToNextSegmentsInMinutes: 95 };
  it.each([
    [
      'another terminal',
      toMexico,
      createFlight('MEX', 'CUN', { departureTerminal: '2' }),
      'terminalChange',
    ],
    [
      'another terminal before the border bridge',
      toMexico,
      createFlight('MEX', 'TJX', { departureTerminal: '2' }),
      'terminalChange',
    ],
    [
      'the same terminal',
      toMexico,
      createFlight('MEX', 'CUN', { departureTerminal: '1' }),
      'layover',
    ],
    ['an unknown terminal', toMexico, createFlight('MEX', 'CUN'), 'layover'],
    ['the border bridge', toMexico, createFlight('MEX', 'TJX'), 'bridge'],
    ['no layover time', { arrivalTerminal: '1' }, createFlight('MEX', 'CUN'), undefined],
  ])('has the right kind with %s', (_, data, next, kind) => {
    expect(getConnection(createFlight('GDL', 'MEX', data), next)?.kind).toBe(kind);
  });

  it('says whether the travelers have to change airports', () => {
    const first = createFlight('GDL', 'MEX', toMexico);
    expect(getConnection(first, createFlight('NLU', 'CUN'))).toMatchObject({
      changesAirport: true,
    });
    expect(getConnection(first, createFlight('MEX', 'CUN'))).toMatchObject({
      changesAirport: false,
    });
    expect(getConnection(first)).toBeUndefined();
  });
});

it('a flight with a technical stop has one part for each section', () => {
  const stops = [
    { departureAirport: 'MEX', arrivalAirport: 'GDL', arrivalDateTime: '10:30', stopDuration: 45 },
    { departureAirport: 'GDL', departureDateTime: '11:15', arrivalAirport: 'TIJ' },
  ];
  const times = { departureDateTime: '09:10', arrivalDateTime: '13:00' };
  const parts = getFlightParts(
    createFlight('MEX', 'TIJ', { ...times, thruFlightStopsSegments: stops }),
  );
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
  expect(getFlightParts(createFlight('MEX', 'CUN'))).toHaveLength(1);
  const withLaterDuration = { thruFlightStopsSegments: [{}, { stopDuration: 45 }] };
  const [first, second] = getFlightParts(createFlight('MEX', 'TIJ', withLaterDuration));
  expect([first?.stopMinutes, second?.stopMinutes]).toEqual([45, undefined]);
});

it('lists the amenities of a cabin once, from the server or else from the search result', () => {
  const createCabin = (...complimentaryFeatures: string[]) => ({
    complimentaryFeatures,
    paidFeatures: [],
  });
  const light = createFlight('MEX', 'CUN', {
    isAltivaLight: true,
    amenitiesMainCabin: createCabin('SD', 'SD', 'UNHEARD_OF'),
    amenitiesPremiumCabin: createCabin('USB'),
  });
  const loadedAmenities = [
    new AmenitiesModel({
      segmentCode: 'MEX_CUN',
      amenitiesMainCabin: null,
      amenitiesPremiumCabin: createCabin('WS', 'SD'),
    }),
  ];
  const listAmenities = (...args: Parameters<typeof getCabinAmenities>) =>
    getCabinAmenities(...args).map(({ copyID }) => copyID);
  expect(listAmenities(light, 'main')).toEqual(['AMENITY_SOFT_DRINKS']);
  expect(listAmenities(light, 'premium', loadedAmenities)).toEqual(['AMENITY_SOFT_DRINKS']);
  expect(listAmenities(light, 'premium')).toEqual(['AMENITY_USB_POWER_OUTLET']);
});
