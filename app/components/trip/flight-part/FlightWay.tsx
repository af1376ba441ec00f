import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { NameAndDetail, Text, useTexts } from '#/components/text';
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
}

/** Where and when a flight begins or ends. */
export const FlightPlace = ({ code, time, newTime, day, ...place }: PlaceProps) => {
  const terminal = code === MEXICO_CITY && place.terminal;
  const t = useTexts();
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code ?? ''),
  );
  return (
    <View style={styles.place}>
      <View style={styles.time}>
        <Text variant="figure" maxFontSizeMultiplier={LARGEST_TIME}>
          {time}
        </Text>
        {newTime && (
          <>
            <Text variant="caption" tone="late">
              {t('NATIVE_FLIGHT_STATUS_ESTIMATED')}
            </Text>
            <Text variant="strong" tone="late" maxFontSizeMultiplier={LARGEST_TIME}>
              {newTime}
            </Text>
          </>
        )}
      </View>
      <NameAndDetail
        name={`${code ?? ''} ${city}`.trim()}
        detail={[day, terminal && `${t('NATIVE_HOME_CARD_TERMINAL')} ${terminal}`]
          .filter(Boolean)
          .join(' · ')}
        style={styles.words}
      />
    </View>
  );
};

interface StopProps {
  code: string;
  /** How long the aircraft stands there, where that is known. */
  minutes?: number;
}

/** Where the aircraft lands on its way, with those who fly on still on board. */
export const FlightStop = ({ code, minutes }: StopProps) => {
  const t = useTexts();
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code),
  );
  const duration = getTextHoursMinutes(minutes);
  return (
    <View style={styles.stop}>
      <Text variant="strong">{`${code} ${city}`.trim()}</Text>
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
};

/** The places of a flight, on one line. */
export const FlightWay = ({ color, children }: { color: ColorKey; children: ReactNode }) => (
  <View style={styles.way}>
    <View aria-hidden style={[styles.line, { backgroundColor: colors[color] }]} />
    <View style={styles.column}>{children}</View>
  </View>
);

const TIME_WIDTH = 84;
/** How far a time grows with the device's settings and still fits there. */
const LARGEST_TIME = 1.6;
const GAP = 12;

const styles = StyleSheet.create({
  way: { flexDirection: 'row', gap: 16 },
  line: { width: 4, marginVertical: 8, borderRadius: 2 },
  column: { flex: 1, gap: 16 },
  place: { flexDirection: 'row', gap: GAP },
  time: { width: TIME_WIDTH },
  words: { flex: 1 },
  stop: { marginLeft: TIME_WIDTH + GAP },
});
