import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Text, useTexts } from '#/components/text';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { type ColorKey, colors } from '#/config/theme';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';
import { describeDay, describeWay, type ShownTime } from '#/models/trips/flightTimes';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

interface EndProps {
  code?: string;
  time: ShownTime;
  terminal?: string | null;
  day?: string | false;
}

const End = ({ code = '', time: { time, newTime }, day, ...end }: EndProps) => {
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
        {(terminal || day) && (
          <Text variant="caption" tone="quiet">
            {[day, terminal && `${t('NATIVE_HOME_CARD_TERMINAL')} ${terminal}`]
              .filter(Boolean)
              .join(' · ')}
          </Text>
        )}
      </View>
    </View>
  );
};

/** Where the aircraft lands on its way, with those who fly on still on board. */
const Stops = ({ flight: { thruFlightStopsSegments: parts = [] } }: { flight: SegmentUIModel }) => {
  const t = useTexts();
  const airports = useSelector(({ airport }: RootState) => airport.airportsMapModel);
  return parts.slice(1).map(({ departureAirportCode: code = '', departureDateTime }, index) => {
    const landedAt = parts[index]?.arrivalDateTime;
    const duration = landedAt && getTextHoursMinutes(departureDateTime?.diff(landedAt, 'minute'));
    return (
      <View key={code} style={styles.stop}>
        <Text variant="strong">{`${code} ${airports.getAirportCityByCode(code)}`.trim()}</Text>
        <Text variant="caption" tone="quiet">
          {[
            duration && t('NATIVE_BOOKING_FLIGHT_DETAIL_STOP', { duration }),
            t('NATIVE_BOOKING_FLIGHT_DETAIL_TECHNICAL_STOP'),
          ]
            .filter(Boolean)
            .join(' · ')}
        </Text>
      </View>
    );
  });
};

interface Props {
  flight: SegmentUIModel;
  color: ColorKey;
}

/** Where and when a flight begins and ends, on one line. */
export const FlightEnds = ({ flight, color }: Props) => {
  const t = useTexts();
  const market = useConfig();
  const { departureDateTime, arrivalDateTime, flightStatus: status } = flight;
  const { departure, arrival, leavesAt, plusDays } = describeWay(
    { status, planned: departureDateTime, expected: flight.estimatedDepartureTime },
    { status, planned: arrivalDateTime, expected: flight.estimatedArrivalTime },
    market,
  );
  return (
    <View style={styles.ends}>
      <View aria-hidden style={[styles.line, { backgroundColor: colors[color] }]} />
      <View style={styles.column}>
        <End
          code={flight.departureAirport}
          day={describeDay(leavesAt, market.language)}
          terminal={flight.boardingTerminal}
          time={departure}
        />
        <Stops flight={flight} />
        <End
          code={flight.arrivalAirport}
          day={plusDays > 0 && t('NATIVE_FLIGHT_DETAIL_NEXT_DAY')}
          terminal={flight.arrivalTerminal}
          time={arrival}
        />
      </View>
    </View>
  );
};

const TIME_WIDTH = 84;
const GAP = 12;

const styles = StyleSheet.create({
  ends: { flexDirection: 'row', gap: 16 },
  line: { width: 4, marginVertical: 8, borderRadius: 2 },
  column: { flex: 1, gap: 16 },
  end: { flexDirection: 'row', gap: GAP },
  stop: { marginLeft: TIME_WIDTH + GAP },
  time: { width: TIME_WIDTH },
  former: { textDecorationLine: 'line-through' },
  place: { flex: 1 },
});
