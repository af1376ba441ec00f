/*
 * Heads the results with the number of flights and the day, and adds the route when there is not
 * exactly one flight. The route is described from the first flight, so the list must not be empty.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Text, useTranslations } from '#/components/text';
import { calculateDifferentDays } from '#/config/dates';
import type { FlightStatusGroup } from '#/reducers/flightStatus';
import type { RootState } from '#/store/asyncActions';

import { describeRoute } from '../shared/list/describeRoute';
import { useToday } from '../shared/useToday';

/**
 * The position is the difference in days: 0 is today and 1 is tomorrow.
 */
const dayKeys = ['NATIVE_FLIGHT_STATUS_TODAY', 'NATIVE_FLIGHT_STATUS_TOMORROW'] as const;

interface Props {
  flights: readonly FlightStatusGroup[];
  flightDate: string;
}

export const ResultsHeader = ({ flights, flightDate }: Props) => {
  const t = useTranslations();
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  // A flight date one day back gives -1, which is no index of dayKeys, so the lookup is undefined
  // and the text for yesterday is used.
  const dayKey =
    dayKeys[calculateDifferentDays(useToday(), flightDate)] ?? 'NATIVE_FLIGHT_STATUS_YESTERDAY';
  const isSingle = flights.length === 1;
  return (
    <View style={styles.header}>
      {!isSingle && (
        <Text level={2} variant="heading">
          {describeRoute(flights[0]!, airports)}
        </Text>
      )}
      <Text tone="secondary">
        {t(
          isSingle
            ? 'NATIVE_FLIGHT_STATUS_RESULT_SINGLE_COUNT'
            : 'NATIVE_FLIGHT_STATUS_RESULT_COUNT',
          { flightNumber: flights.length, date: t(dayKey) },
        )}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  header: { marginBottom: 16 },
});
