import { Fragment } from 'react';
import { Image, StyleSheet } from 'react-native';

import { Strong, Text, useTranslations } from '#/components/text';
import { FlightStatusBadge } from '#/components/trip/FlightStatusBadge';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import { images } from '#/config/theme/images';
import { AIRCRAFT_MODEL_BY_TYPE } from '#/models/trips/aircraftModelByType';
import { OperatingCarrierNames } from '#/models/trips/OperatingCarrierNames';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { Amenities } from './Amenities';
import { getFlightFareStyle } from '#/models/trips/flightFare';
import { FlightCard } from './FlightCard';
import { FlightEndpoints } from './FlightEndpoints';

const BRIDGE_NOTES = [
  'NATIVE_FLIGHT_DETAIL_ZIV_TEXT1',
  'NATIVE_FLIGHT_DETAIL_ZIV_TEXT2',
  'NATIVE_FLIGHT_DETAIL_ZIV_TEXT3',
] as const;

/** The bridge between the two terminals of a border airport. */
const BridgeCrossingCard = ({ flight }: { flight: SegmentUIModel }) => {
  const t = useTranslations();
  return (
    <FlightCard
      background="FARE_ZIV_BG_COLOR"
      headerContent={[
        <Fragment key="start">
          <Text variant="strong">{t('NATIVE_ZIV FLIGHT_DETAIL_ZIV_TITLE')}</Text>
          <Text>{t('NATIVE_ZIV_FLIGHT_DETAIL_ZIV_OPBY')}</Text>
        </Fragment>,
        <Image key="end" accessible={false} source={images.ZIV_LOGO} style={styles.image} />,
      ]}
      aside={BRIDGE_NOTES.map((note) => (
        <Text key={note} variant="caption" style={styles.note}>
          {`• ${t(note)}`}
        </Text>
      ))}
    >
      <FlightEndpoints flight={flight} color="QV_LIGHT_BLUE" />
    </FlightCard>
  );
};

export const SegmentCard = ({ flight }: { flight: SegmentUIModel }) => {
  const t = useTranslations();
  if (flight.isTJXSegment()) return <BridgeCrossingCard flight={flight} />;
  const { color, background } = getFlightFareStyle(flight);
  const carrier = OperatingCarrierNames[flight.operatingCarrier ?? ''];
  return (
    <FlightCard
      background={background}
      headerContent={[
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
        flight.isCanceled() ? (
          <FlightStatusBadge status="CANCELLED" />
        ) : (
          <Amenities flight={flight} />
        )
      }
    >
      <FlightEndpoints flight={flight} color={color} />
    </FlightCard>
  );
};

const styles = StyleSheet.create({
  note: { marginBottom: 8 },
  image: { width: 32, height: 32, resizeMode: 'contain' },
  carrier: { textAlign: 'right' },
});
