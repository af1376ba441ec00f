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

/** What a cabin of a flight offers for free, each thing once. The search knows it less exactly. */
export function getCabinAmenities(
  flight: BookingSegmentUIModel,
  cabin: Cabin,
  known?: readonly AmenitiesModel[],
): AmenityFeature[] {
  const code = `${flight.departureAirport}_${flight.arrivalAirport}`;
  const found = known?.find((amenities) => amenities.getSegmentCode() === code);
  const { complimentaryFeatures: codes } =
    (cabin === 'main'
      ? (found?.getMainCabin() ?? flight.amenitiesMainCabin)
      : (found?.getPremiumCabin() ?? flight.amenitiesPremiumCabin)) ?? {};
  const lacks = cabin === 'premium' && flight.isAltivaLight ? WIDE_SEAT : undefined;
  const features = (codes ?? [])
    .filter((feature) => feature !== lacks)
    .flatMap((feature) => AMENITY_FEATURE_MAP[feature] ?? [])
    .filter(({ icon }) => isGlyphName(icon));
  return features.filter(
    ({ copyID }, index) => features.findIndex((one) => one.copyID === copyID) === index,
  );
}

/** What there is on board of the flights of a leg, once the airline has told. */
export function useAmenities(
  flights: readonly BookingSegmentUIModel[],
): readonly AmenitiesModel[] | undefined {
  const { language } = useConfig();
  const code = flights.map(BookingSegmentUIModel.getAmenitiesFlightCode).join('.');
  const known = useSelector(({ booking }: RootState) => booking.amenitiesByCode?.[code]);
  useLoad(`${language} ${code}`, async (dispatch) =>
    known || !code ? undefined : dispatch(getAmenities(language, code)),
  );
  return known;
}
