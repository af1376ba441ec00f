import { makeLeg } from './fixtures';
import { getAmenities, getFlightFareStyle } from './flightFare';
import type { SegmentRecord } from './SegmentUIModel';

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
