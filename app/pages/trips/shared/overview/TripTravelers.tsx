import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import type { TripSummary } from '#/models/trips/tripSummary';

interface Props {
  summary: TripSummary;
  color?: 'GREY' | 'WHITE';
}

export const TripTravelers = ({ summary, color = 'GREY' }: Props) => {
  const t = useTranslations();
  const { travelers, departureCity, arrivalCity } = summary;
  return (
    <View style={styles.row}>
      {travelers > 0 && (
        <View style={[styles.passengers, { borderRightColor: colors[color] }]}>
          <Icon
            name="PEOPLE"
            color={color}
            size={14}
            lineHeight={20}
            accessibilityLabel={t.plural('NATIVE_MY_TRIPS_TRAVELERS', travelers)}
          />
          <Text aria-hidden color={colors[color]}>
            {travelers}
          </Text>
        </View>
      )}
      <Text color={colors[color]} style={styles.cities}>
        {`${departureCity} ${t('NATIVE_HOME_TO')} ${arrivalCity}`}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  passengers: {
    flexDirection: 'row',
    gap: 4,
    paddingRight: 8,
    borderRightWidth: StyleSheet.hairlineWidth,
  },
  cities: { flex: 1 },
});
