import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Spoken, Text, useTexts } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { ShownTime } from '#/models/trips/flightTimes';
import type { RootState } from '#/store/asyncActions';

import { describeStops, describeTimes, type Market } from './describeLeg';
import { FlightArc } from './FlightArc';

interface EndProps {
  code: string;
  time: ShownTime;
  plusDays?: number;
  isArrival?: boolean;
}

const End = ({ code, time: { time, newTime }, plusDays = 0, isArrival = false }: EndProps) => {
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code),
  );
  return (
    <View style={[styles.end, isArrival && styles.arrival]}>
      <Text variant="caption" tone="quiet" style={isArrival && styles.right}>
        {city || code}
      </Text>
      <Text variant="heading" tone={newTime ? 'late' : 'ink'} style={styles.time}>
        {newTime ?? time}
        {plusDays > 0 && <Text variant="caption" tone="quiet">{` +${plusDays}`}</Text>}
      </Text>
      {newTime && (
        <Text variant="caption" tone="quiet" style={styles.former}>
          {time}
        </Text>
      )}
    </View>
  );
};

interface Props extends Market {
  leg: BookedLegUIModel;
}

/** From where to where a leg goes and when, readable at arm's length. */
export const LegRoute = ({ leg, ...market }: Props) => {
  const { departureAirportCode: from, arrivalAirportCode: to } = leg;
  const { departure, arrival, plusDays } = describeTimes(leg, market);
  const stops = describeStops(leg);
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  const t = useTexts();
  const say = (
    key: 'NATIVE_A11Y_FLIGHT_LEAVES' | 'NATIVE_A11Y_FLIGHT_ARRIVES',
    code: string,
    time: ShownTime,
  ) =>
    t(key, { city: airports.getAirportCityByCode(code) || code, time: time.newTime ?? time.time });
  const words = `${say('NATIVE_A11Y_FLIGHT_LEAVES', from, departure)}. ${say('NATIVE_A11Y_FLIGHT_ARRIVES', to, arrival)}.`;
  return (
    <Spoken words={words}>
      <View style={styles.row}>
        <Text variant="display">{from}</Text>
        <View style={styles.way}>
          <FlightArc />
        </View>
        <Text variant="display">{to}</Text>
      </View>
      <View style={styles.row}>
        <End code={from} time={departure} />
        {stops !== '' && (
          <Text variant="caption" tone="quiet">
            {stops}
          </Text>
        )}
        <End code={to} time={arrival} plusDays={plusDays} isArrival />
      </View>
    </Spoken>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  way: { flex: 1, paddingTop: 8 },
  end: { flex: 1 },
  arrival: { alignItems: 'flex-end' },
  right: { textAlign: 'right' },
  time: { marginTop: 4 },
  former: { textDecorationLine: 'line-through' },
});
