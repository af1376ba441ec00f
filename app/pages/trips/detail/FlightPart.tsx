import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text, useTexts } from '#/components/text';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { colors } from '#/config/theme';
import { AIRCRAFT_MODEL_BY_TYPE } from '#/models/trips/aircraftModelByType';
import { OperatingCarrierNames } from '#/models/trips/OperatingCarrierNames';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { Amenities } from './Amenities';
import { getFareLook } from './fareOfFlight';
import { FlightEnds } from './FlightEnds';

const BRIDGE_NOTES = [
  'NATIVE_FLIGHT_DETAIL_ZIV_TEXT1',
  'NATIVE_FLIGHT_DETAIL_ZIV_TEXT2',
  'NATIVE_FLIGHT_DETAIL_ZIV_TEXT3',
] as const;

/** The way over the bridge between the two terminals of a border airport. */
const Crossing = ({ flight }: { flight: SegmentUIModel }) => {
  const t = useTexts();
  return (
    <Card padding={0} style={styles.card}>
      <View style={[styles.head, { backgroundColor: colors.FARE_ZIV_BG_COLOR }]}>
        <Text variant="strong">{t('NATIVE_ZIV FLIGHT_DETAIL_ZIV_TITLE')}</Text>
        <Text variant="caption">{t('NATIVE_ZIV_FLIGHT_DETAIL_ZIV_OPBY')}</Text>
      </View>
      <View style={styles.body}>
        <FlightEnds flight={flight} color="QV_LIGHT_BLUE" />
        {BRIDGE_NOTES.map((note) => (
          <Text key={note}>{`• ${t(note)}`}</Text>
        ))}
      </View>
    </Card>
  );
};

/** One flight of a leg: who flies it, with what, and what it offers on board. */
export const FlightPart = ({ flight }: { flight: SegmentUIModel }) => {
  const t = useTexts();
  if (flight.isTJXSegment()) return <Crossing flight={flight} />;
  const { color, ground } = getFareLook(flight);
  const carrier = OperatingCarrierNames[flight.operatingCarrier ?? ''];
  const aircraft = AIRCRAFT_MODEL_BY_TYPE[flight.aircraftType ?? ''];
  return (
    <Card padding={0} style={styles.card}>
      <View style={[styles.head, { backgroundColor: colors[ground] }]}>
        <View style={styles.line}>
          <Text variant="strong">{flight.getOperatingFlightNumber()}</Text>
          <Text>{getTextHoursMinutes(flight.flightDurationInMinutes?.asMinutes())}</Text>
        </View>
        <Text variant="caption">
          {[aircraft, carrier && `${t('NATIVE_FLIGHT_DETAIL_OPERATED_BY')} ${carrier}`]
            .filter(Boolean)
            .join(' · ')}
        </Text>
      </View>
      <View style={styles.body}>
        <FlightEnds flight={flight} color={color} />
        <Amenities flight={flight} />
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { ...softShadow, overflow: 'hidden' },
  head: { gap: 2, paddingVertical: 12, paddingHorizontal: 16 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  body: { gap: 16, padding: 16 },
});
