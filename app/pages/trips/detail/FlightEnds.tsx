import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Text, useTexts } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { type ColorKey, colors } from '#/config/theme';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';
import { toWallClock, type WallClock } from '#/models/trips/dates';
import { getShownTime } from '#/models/trips/flightTimes';
import { getLegDaysDifference } from '#/models/trips/legProgress';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import type { RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

interface EndProps {
  code?: string;
  time?: WallClock;
  /** The new time of a late flight. */
  newTime?: WallClock;
  status?: string;
  terminal?: string | null;
  isNextDay?: boolean;
}

const End = ({ code = '', time, newTime, status, isNextDay = false, ...end }: EndProps) => {
  const terminal = code === MEXICO_CITY && end.terminal;
  const t = useTexts();
  const language = useSelector(getLanguage);
  const storefront = useSelector(getStorefront);
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code),
  );
  const write = (moment?: WallClock) =>
    moment ? handleFormat({ date: moment, storefront, language }) : '';
  const scheduled = write(time);
  const shown = getShownTime(status, { scheduled, estimated: write(newTime) });
  const changed = shown?.newTime === scheduled ? undefined : shown?.newTime;
  return (
    <View style={styles.end}>
      <View style={styles.time}>
        <Text variant="figure" tone={changed ? 'late' : 'ink'}>
          {changed ?? shown?.time ?? scheduled}
        </Text>
        {changed && (
          <Text variant="caption" tone="quiet" style={styles.former}>
            {scheduled}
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
          newTime={toWallClock(flight.estimatedDepartureTime)}
          status={flightStatus}
          terminal={flight.boardingTerminal}
          time={departureDateTime}
        />
        <End
          code={flight.arrivalAirport}
          isNextDay={isNextDay}
          newTime={toWallClock(flight.estimatedArrivalTime)}
          status={flightStatus}
          terminal={flight.arrivalTerminal}
          time={arrivalDateTime}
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
