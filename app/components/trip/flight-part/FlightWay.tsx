import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Former, keepWhole, NameAndDetail, Text, useTexts } from '#/components/text';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { type ColorKey, colors } from '#/config/theme';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';
import type { RootState } from '#/store/asyncActions';

interface PlaceProps {
  code?: string | null;
  time: string;
  /** What is expected now. */
  newTime?: string;
  /** Told in Mexico City only, where they lie far apart. */
  terminal?: string | null;
  day?: string | false;
  /** Other things stand beside the way: the words go below the time. */
  isNarrow?: boolean;
}

/** Where and when a flight begins or ends. */
export const FlightPlace = ({ code, time, newTime, day, isNarrow, ...place }: PlaceProps) => {
  const terminal = code === MEXICO_CITY && place.terminal;
  const t = useTexts();
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code ?? ''),
  );
  return (
    <View style={!isNarrow && styles.place}>
      <View style={!isNarrow && styles.time}>
        {newTime ? (
          <Former>{time}</Former>
        ) : (
          <Text variant="figure" maxFontSizeMultiplier={LARGEST_TIME}>
            {time}
          </Text>
        )}
        {newTime && (
          <>
            <Text variant="caption" tone="late">
              {t('NATIVE_FLIGHT_STATUS_ESTIMATED')}
            </Text>
            <Text variant="figure" tone="late" maxFontSizeMultiplier={LARGEST_TIME}>
              {newTime}
            </Text>
          </>
        )}
      </View>
      <NameAndDetail
        name={`${code ?? ''} ${city}`.trim()}
        detail={[day, terminal && keepWhole(`${t('NATIVE_HOME_CARD_TERMINAL')} ${terminal}`)]
          .filter(Boolean)
          .join(isNarrow ? '\n' : ' · ')}
        style={!isNarrow && styles.words}
      />
    </View>
  );
};

interface StopProps {
  code: string;
  /** How long the aircraft stands there, where that is known. */
  minutes?: number;
  isNarrow?: boolean;
}

/** Where the aircraft lands on its way, with those who fly on still on board. */
export const FlightStop = ({ code, minutes, isNarrow }: StopProps) => {
  const t = useTexts();
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code),
  );
  const duration = getTextHoursMinutes(minutes);
  return (
    <View style={!isNarrow && styles.stop}>
      <Text variant="strong">{`${code} ${city}`.trim()}</Text>
      <Text variant="caption" tone="quiet">
        {[
          duration && t('NATIVE_BOOKING_FLIGHT_DETAIL_STOP', { duration }),
          t('NATIVE_BOOKING_FLIGHT_DETAIL_TECHNICAL_STOP'),
        ]
          .filter(Boolean)
          .join(isNarrow ? '\n' : ' · ')}
      </Text>
    </View>
  );
};

/** The places of a flight, on one line. */
export const FlightWay = ({ color, children }: { color: ColorKey; children: ReactNode }) => (
  <View style={styles.way}>
    <View aria-hidden style={styles.line}>
      <View style={[styles.dot, { backgroundColor: colors[color] }]} />
      <View style={[styles.between, { backgroundColor: colors[color] }]} />
      <View style={[styles.dot, { backgroundColor: colors[color] }]} />
    </View>
    <View style={styles.column}>{children}</View>
  </View>
);

const TIME_WIDTH = 84;
/** How far a time grows with the device's settings and still fits there. */
const LARGEST_TIME = 1.6;
const GAP = 12;

const styles = StyleSheet.create({
  way: { flexDirection: 'row', gap: 12 },
  line: { alignItems: 'center', marginVertical: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  between: { flex: 1, width: 2 },
  column: { flex: 1, gap: 16 },
  place: { flexDirection: 'row', gap: GAP },
  time: { width: TIME_WIDTH },
  words: { flex: 1 },
  stop: { marginLeft: TIME_WIDTH + GAP },
});
