import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ColorKey, GlyphName } from '#/config/theme';
import type { Amenities, SegmentUIModel } from '#/models/trips/SegmentUIModel';
import type { AmenityFeature } from '#/models/trips/amenityFeatureMap';
import { FLIGHT_AMENITIES } from '#/models/trips/flightAmenities';
import { type PremiumCabin, getPremiumCabin } from '#/models/trips/getPremiumCabin';

type FareName = 'BASIC' | 'CLASSIC' | 'DAZAVI' | PremiumCabin | 'NONE';

interface FlightFareStyle {
  name?: TranslationKey;
  /**
   * True if the booking does not name the fare, so that only the booking class gives a hint. The
   * name is not shown then.
   */
  isGuessed?: boolean;
  icon: GlyphName;
  color: ColorKey;
  background: ColorKey;
  isPremium: boolean;
}

const basic = {
  icon: 'FARE_BASIC',
  color: 'FARE_BASIC_TEXT_COLOR',
  background: 'FARE_BASIC_BGCOLOR',
  isPremium: false,
} as const;
const altiva = {
  icon: 'FARE_ALTIVA',
  color: 'FARE_ALTIVA_TEXT_COLOR',
  background: 'FARE_ALTIVA_BGCOLOR',
  isPremium: true,
} as const;

const fareStyles: Record<FareName, FlightFareStyle> = {
  NONE: basic,
  BASIC: { name: 'NATIVE_FLIGHT_DETAIL_FARE_BASIC', ...basic },
  CLASSIC: {
    name: 'NATIVE_FLIGHT_DETAIL_FARE_CLASSIC',
    icon: 'FARE_CLASSIC',
    color: 'FARE_CLASSIC_TEXT_COLOR',
    background: 'FARE_CLASSIC_BGCOLOR',
    isPremium: false,
  },
  DAZAVI: {
    name: 'NATIVE_FLIGHT_DETAIL_FARE_DAZAVI',
    icon: 'FARE_QV_PLUS',
    color: 'FARE_DAZAVI_TEXT_COLOR',
    background: 'FARE_DAZAVI_BGCOLOR',
    isPremium: false,
  },
  ALTIVA: { name: 'NATIVE_FLIGHT_DETAIL_FARE_ALTIVA', ...altiva },
  ALTIVA_ONE: { name: 'NATIVE_FLIGHT_DETAIL_FARE_ALTIVAONE', ...altiva },
  ALTIVA_LIGHT: {
    name: 'NATIVE_FLIGHT_DETAIL_FARE_ALTIVALIGHT',
    icon: 'FARE_ALTIVA_LIGHT',
    color: 'FARE_ALTIVA_TEXT_COLOR',
    background: 'FARE_ALTIVA_LIGHT_BGCOLOR',
    isPremium: false,
  },
};

const ECONOMY_STYLES: readonly FlightFareStyle[] = [
  fareStyles.BASIC,
  fareStyles.CLASSIC,
  fareStyles.DAZAVI,
];

const BOOKING_CLASSES = { BASIC: 'V', CLASSIC: 'BEHKLMNQPSGXRTUY', DAZAVI: 'W', ALTIVA: 'CDFIJOZ' };

const findByClass = ({ bookingClass }: SegmentUIModel): FareName => {
  if (bookingClass?.length !== 1) return 'NONE';
  const families = Object.keys(BOOKING_CLASSES) as (keyof typeof BOOKING_CLASSES)[];
  return families.find((name) => BOOKING_CLASSES[name].includes(bookingClass)) ?? 'NONE';
};

const findByName = (fare: string, { isAltivaOne, isAltivaLight }: SegmentUIModel): FareName => {
  for (const name of ['BASIC', 'CLASSIC', 'DAZAVI'] as const) if (fare.includes(name)) return name;
  if (!fare.includes('ALTIVA')) return 'NONE';
  return getPremiumCabin({
    isAltivaOne: isAltivaOne || fare.includes('ALTIVA_ONE'),
    isAltivaLight: isAltivaLight || fare.includes('ALTIVA_LIGHT'),
  });
};

export const getFlightFareStyle = (flight: SegmentUIModel): FlightFareStyle => {
  const { fareAndCabinName } = flight;
  const family = findByClass(flight);
  if (!fareAndCabinName)
    return family === 'NONE'
      ? fareStyles.NONE
      : { ...fareStyles[family], name: undefined, isGuessed: true };
  const style = fareStyles[findByName(fareAndCabinName, flight)];
  // An upgrade changes the booking class, but not the fare.
  const isUpgraded = family === 'ALTIVA' && !flight.isAltivaLight && ECONOMY_STYLES.includes(style);
  return isUpgraded ? { ...style, isPremium: true } : style;
};

export const isFlexible = ({ fareAndCabinName = '' }: SegmentUIModel): boolean =>
  /flex/i.test(fareAndCabinName);

const readAmenities = ({ complimentaryFeatures = [] }: Amenities): AmenityFeature[] =>
  complimentaryFeatures.flatMap((code) => FLIGHT_AMENITIES[code] ?? []);

export const getAmenities = (flight: SegmentUIModel): AmenityFeature[] => {
  const fare = getFlightFareStyle(flight);
  if (fare === fareStyles.NONE) return [];
  const isPremium = fare.isPremium && !flight.isAltivaLight;
  const all = readAmenities(isPremium ? flight.amenitiesPremiumCabin : flight.amenitiesMainCabin);
  return all.filter(
    ({ copyID }, index) => all.findIndex((amenity) => amenity.copyID === copyID) === index,
  );
};
