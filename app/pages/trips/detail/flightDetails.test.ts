import { makeLeg } from '#/models/trips/fixtures';
import type { SegmentRecord } from '#/models/trips/SegmentUIModel';

import { getTerminalChange } from './Connection';
import { getAmenities, getFlightFareStyle } from '#/models/trips/flightFare';
import { toShortName } from './Passengers';

const createFlight = (record: SegmentRecord) => makeLeg({}, [record]).segments[0]!;

it.each<[SegmentRecord, string | undefined, string]>([
  [{ fareAndCabinName: 'CLASSIC_FLEX', bookingClass: 'V' }, 'CLASSIC', 'FARE_CLASSIC'],
  [
    { fareAndCabinName: 'ALTIVA', isAltivaOne: true, isAltivaLight: true },
    'ALTIVAONE',
    'FARE_ALTIVA',
  ],
  [{ fareAndCabinName: 'ALTIVA', isAltivaLight: true }, 'ALTIVALIGHT', 'FARE_ALTIVA_LIGHT'],
  [{ fareAndCabinName: 'COACH', bookingClass: 'W' }, undefined, 'FARE_BASIC'],
  // A guessed fare family shows no name.
  [{ bookingClass: 'W' }, undefined, 'FARE_QV_PLUS'],
  [{}, undefined, 'FARE_BASIC'],
])('returns the fare name and icon for %j', (record, name, icon) => {
  const fare = getFlightFareStyle(createFlight(record));
  expect([fare.name, fare.icon]).toEqual([name && `NATIVE_FLIGHT_DETAIL_FARE_${name}`, icon]);
});

it('lists the amenities of the cabin in which the traveler sits, without duplicates', () => {
  const cabins = {
    amenitiesMainCabin: { complimentaryFeatures: ['WF', 'PS16', 'XYZ'] },
    amenitiesPremiumCabin: { complimentaryFeatures: ['FB', 'WF', 'WF', 'RC'] },
  };
  const list = (fareAndCabinName: string, isAltivaLight = false, bookingClass = '') =>
    getAmenities(createFlight({ ...cabins, fareAndCabinName, isAltivaLight, bookingClass })).map(
      ({ copyID }) => copyID,
    );
  const inPremiumCabin = ['AMENITY_FLAT_BED', 'AMENITY_WIFI', 'AMENITY_PREMIUM_SNACK'];
  const inMainCabin = ['AMENITY_WIFI', 'AMENITY_PERSONAL_ENTERTAINMENT_16'];
  expect(list('CLASSIC')).toEqual(inMainCabin);
  expect(list('')).toEqual([]);
  expect(list('ALTIVA')).toEqual(inPremiumCabin);
  // After an upgrade, the fare keeps its name.
  expect(list('CLASSIC', false, 'F')).toEqual(inPremiumCabin);
  expect(list('ALTIVA', true)).toEqual(inMainCabin);
});

it('returns a terminal change only in Mexico City, and only if both terminals are known', () => {
  const change = (arrivalTerminal: string | null, boardingTerminal: string | null, via = 'MEX') => {
    const [flight, next] = makeLeg({}, [
      { departureAirport: 'BJX', arrivalAirport: via, arrivalTerminal },
      { departureAirport: via, arrivalAirport: 'CUN', boardingTerminal },
    ]).segments;
    return getTerminalChange({ flight: flight!, next: next! });
  };
  expect(change('1', '2')).toEqual({ arrivalTerminal: '1', departureTerminal: '2' });
  for (const result of [change('2', '2'), change(null, '2'), change('1', '2', 'GDL')])
    expect(result).toBeUndefined();
});

it('shortens the last name of a traveler to its initial', () => {
  expect(toShortName({ firstName: 'JUAN PABLO Mr', lastName: 'rivera' })).toBe('Juan Pablo R.');
  expect(toShortName({})).toBe('');
});
