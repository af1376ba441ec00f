import { StyleSheet } from 'react-native';

import { Text, useTexts } from '#/components/text';
import { FlightPartCard } from '#/components/trip/flight-part';
import { FlightStatusBadge } from '#/components/trip/FlightStatusBadge';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { images } from '#/config/theme/images';
import { AIRCRAFT_MODEL_BY_TYPE } from '#/models/trips/aircraftModelByType';
import { OperatingCarrierNames } from '#/models/trips/OperatingCarrierNames';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { Amenities } from './Amenities';
import { getFareLook } from '#/models/trips/fareOfFlight';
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
    <FlightPartCard
      ground="FARE_ZIV_BG_COLOR"
      title={t('NATIVE_ZIV FLIGHT_DETAIL_ZIV_TITLE')}
      about={[t('NATIVE_ZIV_FLIGHT_DETAIL_ZIV_OPBY')]}
      picture={images.ZIV_LOGO}
      aside={BRIDGE_NOTES.map((note) => (
        <Text key={note} variant="caption" style={styles.note}>
          {`• ${t(note)}`}
        </Text>
      ))}
    >
      <FlightEnds flight={flight} color="QV_LIGHT_BLUE" />
    </FlightPartCard>
  );
};

/** One flight of a leg: who flies it, with what, and what it offers on board. */
export const FlightPart = ({ flight }: { flight: SegmentUIModel }) => {
  const t = useTexts();
  if (flight.isTJXSegment()) return <Crossing flight={flight} />;
  const { color, ground } = getFareLook(flight);
  const carrier = OperatingCarrierNames[flight.operatingCarrier ?? ''];
  return (
    <FlightPartCard
      ground={ground}
      title={flight.getOperatingFlightNumber()}
      duration={getTextHoursMinutes(flight.flightDurationInMinutes?.asMinutes())}
      about={[
        AIRCRAFT_MODEL_BY_TYPE[flight.aircraftType ?? ''],
        carrier && `${t('NATIVE_FLIGHT_DETAIL_OPERATED_BY')} ${carrier}`,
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
    </FlightPartCard>
  );
};

const styles = StyleSheet.create({ note: { marginBottom: 8 } });
