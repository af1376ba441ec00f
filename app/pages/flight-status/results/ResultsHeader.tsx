import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { calculateDifferentDays } from '#/config/dates';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { FlightStatusGroup } from '#/reducers/flightStatus';
import type { RootState } from '#/store/asyncActions';

import { describeRoute } from '../shared/list/describeRoute';
import { useToday } from '../shared/useToday';

const dayKeys = ['NATIVE_FLIGHT_STATUS_TODAY', 'NATIVE_FLIGHT_STATUS_TOMORROW'] as const;

interface Props {
  flights: readonly FlightStatusGroup[];
  /** "YYYY-MM-DD" */
  flightDate: string;
}

/** Says how many flights there are, between which cities and on which day. */
export const ResultsHeader = ({ flights, flightDate }: Props) => {
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const dayKey =
    dayKeys[calculateDifferentDays(useToday(), flightDate)] ?? 'NATIVE_FLIGHT_STATUS_YESTERDAY';
  const isSingle = flights.length === 1;
  return (
    <View style={styles.header}>
      {!isSingle && (
        <Text role="heading" aria-level={2} style={styles.route}>
          {describeRoute(flights[0]!, airports)}
        </Text>
      )}
      <Text style={styles.count}>
        {TranslateManager.get(
          isSingle
            ? 'NATIVE_FLIGHT_STATUS_RESULT_SINGLE_COUNT'
            : 'NATIVE_FLIGHT_STATUS_RESULT_COUNT',
          { flightNumber: flights.length, date: TranslateManager.get(dayKey) },
        )}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  header: { marginBottom: 16 },
  route: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT,
    fontSize: metrics.getScaledRoundedValue(22),
  },
  count: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontSmall,
  },
});
