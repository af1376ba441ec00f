import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import AutoFitText from '#/components/layout/auto-fit-text/AutoFitText';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { Text, useTranslations } from '#/components/text';
import { colors, fonts, metrics } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { RootState } from '#/store/asyncActions';

import { RoundDestinationImage } from '../destination/DestinationImage';

interface Props {
  leg: BookedLegUIModel;
  hasImage?: boolean;
}

const IMAGE_SIZE = 70;

export const LegTitle = ({ leg, hasImage = false }: Props) => {
  const t = useTranslations();
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const hasEnoughWidth = useHasEnoughWidth();
  const getCityName = (code: string) => airports.getAirportCityByCode(code) || code;
  return (
    <View style={styles.row}>
      {hasImage && <RoundDestinationImage airportCode={leg.arrivalAirportCode} size={IMAGE_SIZE} />}
      <View style={styles.text}>
        <Text tone="secondary">{`${getCityName(leg.departureAirportCode)} ${t('NATIVE_HOME_TO')}`}</Text>
        <AutoFitText
          defaultFontSize={metrics.scale(hasImage ? 28 : 35)}
          numberOfLines={hasEnoughWidth ? 1 : 2}
          style={styles.city}
          width="100%"
        >
          {getCityName(leg.arrivalAirportCode)}
        </AutoFitText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  city: { color: colors.QV_BRAND_BLUE, fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM },
});
