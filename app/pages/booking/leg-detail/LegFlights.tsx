import { Fragment, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { useTranslations } from '#/components/text';
import { FlightTimeline } from '#/components/trip/flight-part';
import { handleFormat } from '#/config/dates';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import type { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';
import { QV } from '#/models/cart/carriers';
import { AIRCRAFT_MODEL_BY_TYPE } from '#/models/trips/aircraftModelByType';
import { toWallClock } from '#/models/trips/dates';
import { formatDay } from '#/models/trips/flightTimes';
import { OperatingCarrierNames } from '#/models/trips/OperatingCarrierNames';
import { useConfig } from '#/store/storeHooks';

import { ConnectionNotice } from './ConnectionNotice';
import { SegmentSection } from './SegmentSection';
import { FlightEndpointInfo } from './FlightEndpointInfo';
import { getConnection } from './getConnection';
import { getFlightParts } from './getFlightParts';

const FlightTimes = ({ flight }: { flight: BookingSegmentUIModel }) => {
  const config = useConfig();
  const formatMoment = (dateTime: string | null) => ({
    time: dateTime ? handleFormat({ date: dateTime, ...config }) : '',
    day: formatDay(toWallClock(dateTime), config.language),
  });
  return (
    <FlightTimeline color="QV_LIGHT_BLUE">
      <FlightEndpointInfo
        {...formatMoment(flight.departureDateTime)}
        code={flight.departureAirport}
        terminal={flight.departureTerminal}
      />
      <FlightEndpointInfo
        {...formatMoment(flight.arrivalDateTime)}
        code={flight.arrivalAirport}
        terminal={flight.arrivalTerminal}
      />
    </FlightTimeline>
  );
};

interface FlightProps {
  flight: BookingSegmentUIModel;
  children: ReactNode;
}

const Flight = ({ flight, children }: FlightProps) => {
  const t = useTranslations();
  const isBridge = flight.isTJXSegment();
  const { operatingCarrier } = flight;
  const carrierName = isBridge
    ? t('NATIVE_CROSS_BORDER_XPRESS_TITLE_ACRONYM')
    : operatingCarrier === QV
      ? t('NATIVE_QV_CARRIER')
      : OperatingCarrierNames[operatingCarrier ?? ''];
  return (
    <SegmentSection
      background={isBridge ? 'FARE_ZIV_BG_COLOR' : 'QV_LIGHT_BLUE_ULTRA'}
      title={isBridge ? t('NATIVE_CROSS_BORDER_XPRESS_TITLE') : flight.getOperatingFlightNumber()}
      duration={getTextHoursMinutes(flight.flightDurationInMinutes ?? undefined)}
      details={[
        AIRCRAFT_MODEL_BY_TYPE[flight.aircraftType ?? ''],
        carrierName && t('NATIVE_BOOKING_FLIGHT_RESULT_ITEM_OPERATED', { carrierName }),
      ]}
      sideContent={!isBridge && children}
    >
      <FlightTimes flight={flight} />
    </SegmentSection>
  );
};

interface LegFlightsProps {
  flights: readonly BookingSegmentUIModel[];
  renderCabins: (flight: BookingSegmentUIModel) => ReactNode;
}

export const LegFlights = ({ flights, renderCabins }: LegFlightsProps) => (
  <Card padding={0} style={styles.card}>
    {flights.map((flight, index) => {
      const connection = getConnection(flight, flights[index + 1]);
      return (
        <Fragment key={index}>
          {getFlightParts(flight).map(({ flight: part, stopMinutes }, partIndex) => (
            <Fragment key={partIndex}>
              <Flight flight={part}>{renderCabins(flight)}</Flight>
              {stopMinutes !== undefined && (
                <ConnectionNotice connection={{ kind: 'stop', minutes: stopMinutes }} />
              )}
            </Fragment>
          ))}
          {connection && <ConnectionNotice connection={connection} />}
        </Fragment>
      );
    })}
  </Card>
);

const styles = StyleSheet.create({ card: { ...softShadow, overflow: 'hidden' } });
