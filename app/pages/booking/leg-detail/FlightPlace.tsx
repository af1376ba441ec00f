import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { keepWhole, NameAndDetail, Text, useTexts } from '#/components/text';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';
import type { RootState } from '#/store/asyncActions';

/** How far a time grows with the device's settings and still fits there. */
const LARGEST_TIME = 1.6;

interface Props {
  code?: string | null;
  time: string;
  /** Told in Mexico City only, where they lie far apart. */
  terminal?: string | null;
  day?: string;
}

/** Where and when a flight begins or ends. */
export const FlightPlace = ({ code, time, day, ...place }: Props) => {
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

const styles = StyleSheet.create({
  place: { flexDirection: 'row', gap: 12 },
  time: { width: 84 },
  words: { flex: 1 },
});
