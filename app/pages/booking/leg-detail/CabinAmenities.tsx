import { Image, StyleSheet } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { useTranslations } from '#/components/text';
import { AmenityList } from '#/components/trip/flight-part';
import type { KeyEnding } from '#/config/texts/translationKeys';
import type { ColorKey } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { AmenitiesModel } from '#/models/booking/amenities';
import type { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';
import { getPremiumCabin } from '#/models/trips/getPremiumCabin';

import { type Cabin, getCabinAmenities } from '../shared/amenities';

type CabinName = KeyEnding<'NATIVE_APP_BKN_MODAL_DETAILED_TITLE_AMENITIES_'>;

const getCabinKey = (flight: BookingSegmentUIModel, cabin: Cabin): CabinName =>
  cabin === 'main' ? 'MAIN' : getPremiumCabin(flight);

const cabinColors: Record<CabinName, ColorKey> = {
  MAIN: 'QV_LIGHT_BLUE',
  ALTIVA: 'FARE_ALTIVA_BLUE',
  ALTIVA_ONE: 'FARE_ALTIVA',
  ALTIVA_LIGHT: 'ALTIVA_LIGHT_BENEFIT',
};

const CabinIcon = ({ name }: { name: CabinName }) =>
  name === 'ALTIVA_LIGHT' ? (
    <Icon name="FARE_ALTIVA_LIGHT" color="FARE_CONFORT" size={13} lineHeight={20} />
  ) : (
    <Image
      accessible={false}
      source={
        name === 'ALTIVA_ONE'
          ? images.ALTIVA_ONE_FARE_ICON_WITH_COLOR
          : images.ALTIVA_FARE_ICON_WITH_COLOR
      }
      resizeMode="contain"
      style={styles.emblem}
    />
  );

interface Props {
  flight: BookingSegmentUIModel;
  cabin: Cabin;
  loadedAmenities?: readonly AmenitiesModel[];
  color?: ColorKey;
}

export const CabinAmenities = ({ flight, cabin, loadedAmenities, color }: Props) => {
  const t = useTranslations();
  const amenities = getCabinAmenities(flight, cabin, loadedAmenities);
  const hasCabin = cabin === 'main' || flight.isAltivaAvailable !== false;
  const name = getCabinKey(flight, cabin);
  return !hasCabin || (amenities.length === 0 && cabin === 'main') ? null : (
    <AmenityList
      title={t(`NATIVE_APP_BKN_MODAL_DETAILED_TITLE_AMENITIES_${name}`)}
      cabinLogo={cabin === 'premium' && <CabinIcon name={name} />}
      amenities={amenities}
      color={color ?? cabinColors[name]}
    />
  );
};

const styles = StyleSheet.create({ emblem: { width: 20, height: 20 } });
