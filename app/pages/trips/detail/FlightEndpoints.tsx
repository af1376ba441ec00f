import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { removeBoldMarkup, Text, useTranslations } from '#/components/text';
import { FlightTimeline } from '#/components/trip/flight-part';
import { TerminalTag } from '#/components/trip/TerminalTag';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import type { ColorKey } from '#/config/theme';
import { MEXICO_CITY } from '#/models/trips/BookedLegUIModel';
import { getDepartureTerminal } from '#/models/trips/boardingTexts';
import type { WallClock } from '#/models/trips/dates';
import { getShownTimes } from '#/models/trips/flightTimes';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';
import type { RootState } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

const useCity = (code: string) =>
  useSelector(({ airport }: RootState) => airport.airportsMapModel.getAirportCityByCode(code));

interface RouteEndpointProps {
  code?: string | null;
  time: string;
  estimatedTime?: string;
  /** Shown only for Mexico City, where the terminals are far apart. */
  terminal?: string | null;
  isNextDay?: boolean;
}

const RouteEndpoint = ({
  code,
  time,
  estimatedTime,
  terminal,
  isNextDay = false,
}: RouteEndpointProps) => {
  const t = useTranslations();
  const city = useCity(code ?? '');
  return (
    <View style={styles.end}>
      {isNextDay && (
        <Text variant="caption" tone="secondary">
          {t('NATIVE_FLIGHT_DETAIL_NEXT_DAY')}
        </Text>
      )}
      <Text variant="time">{time}</Text>
      <Text variant="strong">{code}</Text>
      <Text>{city}</Text>
      {code === MEXICO_CITY && <TerminalTag terminal={terminal} showFullText />}
      {estimatedTime && (
        <Text variant="strong" tone="warning">
          {`${t('NATIVE_FLIGHT_STATUS_ESTIMATED')} ${estimatedTime}`}
        </Text>
      )}
    </View>
  );
};

/** A stop on the way of the same flight. Passengers who fly on stay on board. */
const Stop = ({ code, minutes }: { code: string; minutes?: number }) => {
  const t = useTranslations();
  const city = useCity(code);
  const duration = getTextHoursMinutes(minutes);
  return (
    <View>
      <Text variant="strong">{`${code} ${city}`.trim()}</Text>
      <Text variant="caption" tone="secondary">
        {[
          duration && removeBoldMarkup(t('NATIVE_BOOKING_FLIGHT_DETAIL_STOP', { duration })),
          t('NATIVE_BOOKING_FLIGHT_DETAIL_TECHNICAL_STOP'),
        ]
          .filter(Boolean)
          .join('\n')}
      </Text>
    </View>
  );
};

interface Props {
  flight: SegmentUIModel;
  color: ColorKey;
}

const countMinutes = (from?: WallClock, to?: WallClock) =>
  from && to ? to.diff(from, 'minute') : undefined;

export const FlightEndpoints = ({ flight, color }: Props) => {
  const { departureDateTime, arrivalDateTime, flightStatus: status } = flight;
  const { thruFlightStopsSegments: stops = [] } = flight;
  const { departure, arrival, plusDays } = getShownTimes(
    { status, planned: departureDateTime, expected: flight.estimatedDepartureTime },
    { status, planned: arrivalDateTime, expected: flight.estimatedArrivalTime },
    useConfig(),
  );
  return (
    <FlightTimeline color={color}>
      <RouteEndpoint
        {...departure}
        code={flight.departureAirport}
        terminal={getDepartureTerminal(flight)}
      />
      {stops
        .slice(1)
        .map(({ departureAirportCode: code = '', departureDateTime: nextDeparture }, index) => (
          <Stop
            key={code}
            code={code}
            minutes={countMinutes(stops[index]?.arrivalDateTime, nextDeparture)}
          />
        ))}
      <RouteEndpoint
        {...arrival}
        code={flight.arrivalAirport}
        isNextDay={plusDays > 0}
        terminal={flight.arrivalTerminal}
      />
    </FlightTimeline>
  );
};

const styles = StyleSheet.create({ end: { alignItems: 'flex-start', gap: 1 } });
