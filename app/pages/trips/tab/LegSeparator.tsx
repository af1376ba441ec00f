import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getTimeToLeg } from '#/models/trips/nextLeg';
import { getLanguage } from '#/store/sessionSelectors';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

interface Props {
  legs: readonly BookedLegUIModel[];
  legIndex: number;
}

const DOTS = [0, 1, 2];

export const LegSeparator = ({ legs, legIndex }: Props) => {
  const t = useTranslations();
  const language = useSelector(getLanguage);
  const leg = legs[legIndex]!;
  const timeToLeg = useTimeAwareSelector(() => getTimeToLeg(leg, language));
  const isReturn =
    legIndex === legs.length - 1 && leg.arrivalAirportCode === legs[0]!.departureAirportCode;
  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.way}>
        {DOTS.map((dot) => (
          <View key={dot} style={styles.dot} />
        ))}
        <View style={styles.station} />
        {DOTS.map((dot) => (
          <View key={dot} style={styles.dot} />
        ))}
      </View>
      <View style={styles.text}>
        <Text variant="strong" level={3}>
          {isReturn
            ? t('NATIVE_MY_TRIPS_RETURN_FLIGHT')
            : `${t('NATIVE_MY_TRIPS_FLIGHT')} ${String(legIndex + 1).padStart(2, '0')}`}
        </Text>
        <Text tone="secondary">{timeToLeg}</Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
  way: { alignItems: 'center', gap: 4, width: 70 },
  dot: { width: 3, height: 3, borderRadius: 2, backgroundColor: colors.QV_LIGHT_BLUE },
  station: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.QV_LIGHT_BLUE },
  text: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 12,
  },
});
