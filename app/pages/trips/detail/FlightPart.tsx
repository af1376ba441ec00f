import { Fragment } from 'react';
import { Image, StyleSheet } from 'react-native';

import { Strong, Text, useTexts } from '#/components/text';
import { FlightStatusBadge } from '#/components/trip/FlightStatusBadge';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { images } from '#/config/theme/images';
import { AIRCRAFT_MODEL_BY_TYPE } from '#/models/trips/aircraftModelByType';
import { OperatingCarrierNames } from '#/models/trips/OperatingCarrierNames';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { Amenities } from './Amenities';
import { getFareLook } from '#/models/trips/fareOfFlight';
import { FlightCard } from './FlightCard';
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
    <FlightCard
      ground="FARE_ZIV_BG_COLOR"
      head={[
        <Fragment key="start">
          <Text variant="strong">{t('NATIVE_ZIV FLIGHT_DETAIL_ZIV_TITLE')}</Text>
          <Text>{t('NATIVE_ZIV_FLIGHT_DETAIL_ZIV_OPBY')}</Text>
        </Fragment>,
        <Image key="end" accessible={false} source={images.ZIV_LOGO} style={styles.picture} />,
      ]}
      aside={BRIDGE_NOTES.map((note) => (
        <Text key={note} variant="caption" style={styles.note}>
          {`• ${t(note)}`}
        </Text>
      ))}
    >
      <FlightEnds flight={flight} color="QV_LIGHT_BLUE" />
    </FlightCard>
  );
};

/** One flight of a leg: who flies it, with what, and what it offers on board. */
export const FlightPart = ({ flight }: { flight: SegmentUIModel }) => {
  const t = useTexts();
  if (flight.isTJXSegment()) return <Crossing flight={flight} />;
  const { color, ground } = getFareLook(flight);
  const carrier = OperatingCarrierNames[flight.operatingCarrier ?? ''];
  return (
    <FlightCard
      ground={ground}
      head={[
        <Fragment key="start">
          <Text variant="strong">{flight.getOperatingFlightNumber()}</Text>
          <Text>{getTextHoursMinutes(flight.flightDurationInMinutes?.asMinutes())}</Text>
        </Fragment>,
        <Fragment key="end">
          <Text variant="caption">{AIRCRAFT_MODEL_BY_TYPE[flight.aircraftType ?? '']}</Text>
          {carrier && (
            <Text variant="caption" style={styles.carrier}>
              {`${t('NATIVE_FLIGHT_DETAIL_OPERATED_BY')} `}
              <Strong>{carrier}</Strong>
            </Text>
          )}
        </Fragment>,
      ]}
      aside={
        flight.isCancelled() ? (
          <FlightStatusBadge status="CANCELLED" />
        ) : (
          <Amenities flight={flight} />
        )
      }
    >
      <FlightEnds flight={flight} color={color} />
    </FlightCard>
  );
};

const styles = StyleSheet.create({
  note: { marginBottom: 8 },
  picture: { width: 32, height: 32, resizeMode: 'contain' },
  carrier: { textAlign: 'right' },
});
