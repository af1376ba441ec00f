import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Text, useTexts } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';
import { describeTime, type ShownTime } from '#/models/trips/flightTimes';
import { getLegDaysDifference } from '#/models/trips/legProgress';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

interface EndProps {
  code?: string;
  time: ShownTime;
  terminal?: string | null;
  isNextDay?: boolean;
}

const End = ({ code = '', time: { time, newTime }, isNextDay = false, ...end }: EndProps) => {
  const terminal = code === MEXICO_CITY && end.terminal;
  const t = useTexts();
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code),
  );
  return (
    <View style={styles.end}>
      <View style={styles.time}>
        <Text variant="figure" tone={newTime ? 'late' : 'ink'}>
          {newTime ?? time}
        </Text>
        {newTime && (
          <Text variant="caption" tone="quiet" style={styles.former}>
            {time}
          </Text>
        )}
      </View>
      <View style={styles.place}>
        <Text variant="strong">{`${code} ${city}`.trim()}</Text>
        {(terminal || isNextDay) && (
          <Text variant="caption" tone="quiet">
            {[
              terminal && `${t('NATIVE_HOME_CARD_TERMINAL')} ${terminal}`,
              isNextDay && t('NATIVE_FLIGHT_DETAIL_NEXT_DAY'),
            ]
              .filter(Boolean)
              .join(' · ')}
          </Text>
        )}
      </View>
    </View>
  );
};

interface Props {
  flight: SegmentUIModel;
  color: ColorKey;
}

/** Where and when a flight begins and ends, on one line. */
export const FlightEnds = ({ flight, color }: Props) => {
  const { departureDateTime, arrivalDateTime, flightStatus } = flight;
  const market = useConfig();
  const isNextDay =
    departureDateTime !== undefined &&
    arrivalDateTime !== undefined &&
    getLegDaysDifference(departureDateTime, arrivalDateTime) > 0;
  return (
    <View style={styles.ends}>
      <View aria-hidden style={[styles.line, { backgroundColor: colors[color] }]} />
      <View style={styles.column}>
        <End
          code={flight.departureAirport}
          terminal={flight.boardingTerminal}
          time={describeTime(
            flightStatus,
            { planned: departureDateTime, expected: flight.estimatedDepartureTime },
            market,
          )}
        />
        <End
          code={flight.arrivalAirport}
          isNextDay={isNextDay}
          terminal={flight.arrivalTerminal}
          time={describeTime(
            flightStatus,
            { planned: arrivalDateTime, expected: flight.estimatedArrivalTime },
            market,
          )}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  ends: { flexDirection: 'row', gap: 16 },
  line: { width: 4, marginVertical: 8, borderRadius: 2 },
  column: { flex: 1, gap: 16 },
  end: { flexDirection: 'row', gap: 12 },
  time: { width: 84 },
  former: { textDecorationLine: 'line-through' },
  place: { flex: 1 },
});
