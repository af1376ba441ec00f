import { useSelector } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import { isGlyphName } from '#/config/theme';
import type { AmenitiesModel } from '#/models/booking/amenities';
import { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';
import { AMENITY_FEATURE_MAP, type AmenityFeature } from '#/models/trips/amenityFeatureMap';
import { getAmenities } from '#/store/api/bookingActions';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

export type Cabin = 'main' | 'premium';

const WIDE_SEAT = 'WS';

/**
 * Returns the free amenities of a cabin, each once. Without loaded amenities it uses the search
 * result, which is less precise.
 */
export function getCabinAmenities(
  flight: BookingSegmentUIModel,
  cabin: Cabin,
  loadedAmenities?: readonly AmenitiesModel[],
): AmenityFeature[] {
  const code = `${flight.departureAirport}_${flight.arrivalAirport}`;
  const flightAmenities = loadedAmenities?.find((amenities) => amenities.getSegmentCode() === code);
  const { complimentaryFeatures: codes } =
    (cabin === 'main'
      ? (flightAmenities?.getMainCabin() ?? flight.amenitiesMainCabin)
      : (flightAmenities?.getPremiumCabin() ?? flight.amenitiesPremiumCabin)) ?? {};
  const missingFeature = cabin === 'premium' && flight.isAltivaLight ? WIDE_SEAT : undefined;
  const features = (codes ?? [])
    .filter((feature) => feature !== missingFeature)
    .flatMap((feature) => AMENITY_FEATURE_MAP[feature] ?? [])
    .filter(({ icon }) => isGlyphName(icon));
  return features.filter(
    ({ copyID }, index) => features.findIndex((feature) => feature.copyID === copyID) === index,
  );
}

export function useAmenities(
  flights: readonly BookingSegmentUIModel[],
): readonly AmenitiesModel[] | undefined {
  const { language } = useConfig();
  const code = flights.map(BookingSegmentUIModel.getAmenitiesFlightCode).join('.');
  const cachedAmenities = useSelector(({ booking }: RootState) => booking.amenitiesByCode?.[code]);
  useLoad(`${language} ${code}`, async (dispatch) =>
    cachedAmenities || !code ? undefined : dispatch(getAmenities(language, code)),
  );
  return cachedAmenities;
}
