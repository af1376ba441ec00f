import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { keepWhole, NameAndDetail, Text, useTexts } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';
import type { RootState } from '#/store/asyncActions';

interface PlaceProps {
  code?: string | null;
  time: string;
  /** Told in Mexico City only, where they lie far apart. */
  terminal?: string | null;
  day?: string;
}

/** Where and when a flight begins or ends. */
export const FlightPlace = ({ code, time, day, ...place }: PlaceProps) => {
  const terminal = code === MEXICO_CITY && place.terminal;
  const t = useTexts();
  const city = useSelector(({ airport }: RootState) =>
    airport.airportsMapModel.getAirportCityByCode(code ?? ''),
  );
  return (
    <View style={styles.place}>
      <Text variant="figure" maxFontSizeMultiplier={LARGEST_TIME} style={styles.time}>
        {time}
      </Text>
      <NameAndDetail
        name={`${code ?? ''} ${city}`.trim()}
        detail={[day, terminal && keepWhole(`${t('NATIVE_HOME_CARD_TERMINAL')} ${terminal}`)]
          .filter(Boolean)
          .join(' · ')}
        style={styles.words}
      />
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

/** How far a time grows with the device's settings and still fits there. */
const LARGEST_TIME = 1.6;

const styles = StyleSheet.create({
  way: { flexDirection: 'row', gap: 12 },
  line: { alignItems: 'center', marginVertical: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  between: { flex: 1, width: 2 },
  column: { flex: 1, gap: 16 },
  place: { flexDirection: 'row', gap: 12 },
  time: { width: 84 },
  words: { flex: 1 },
});
