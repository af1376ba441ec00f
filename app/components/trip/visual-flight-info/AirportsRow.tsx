import { memo } from 'react';
import { View } from 'react-native';

import { Text } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

import { TerminalTag } from '../terminal-tag';
import { FlightStatusTypes } from './FlightStatusTypes';
import { getReadableHour } from './getReadableHour';
import { styles } from './VisualFlightInfo.styles';

interface Props {
  leg?: BookedLegUIModel;
  departureAirportCode: string;
  arrivalAirportCode: string;
  flightStatus?: string;
  showTerminalInfo?: boolean;
  storefront: string;
  language: string;
}

/** The places are a block of two columns: a point stands between those of one line. */
const hasPointBefore = (index: number): boolean => index > 0 && index !== 2;

const Connections = ({
  leg,
  showsTerminals,
}: {
  leg: BookedLegUIModel;
  showsTerminals: boolean;
}) => {
  const change = leg.getTerminalChangeAndLayoverTime()?.terminalChange.join(' - ');
  return (
    <View style={styles.connections}>
      {leg.getConnectionsCities().map(({ city, terminal }, index) => (
        <View key={`${index}${city}`} style={styles.connection}>
          <Text variant="caption" tone="quiet">
            {hasPointBefore(index) && ' • '}
            {city}
          </Text>
          {showsTerminals && <TerminalTag terminal={change || terminal} />}
        </View>
      ))}
    </View>
  );
};

/** The airports of a flight, with what its leg tells about them. */
const AirportsRowView = ({
  leg,
  departureAirportCode,
  arrivalAirportCode,
  flightStatus,
  showTerminalInfo = false,
  storefront,
  language,
}: Props) => {
  const showsEndTerminals = showTerminalInfo && !leg?.getTerminalChangeAndLayoverTime();
  const newTime =
    flightStatus === FlightStatusTypes.DELAYED ? leg?.estimatedDepartureTime : undefined;
  return (
    <View style={styles.airports}>
      <View style={styles.airport}>
        <Text tone="quiet">{departureAirportCode}</Text>
        {showsEndTerminals && <TerminalTag terminal={leg?.getBoardingTerminal()} />}
        {newTime && (
          <Text variant="caption" tone="late" style={styles.newTime}>
            {getReadableHour({ dateTime: newTime, language, storefront })}
          </Text>
        )}
      </View>
      {leg && leg.getConnectionsCities().length > 0 && (
        <Connections leg={leg} showsTerminals={showTerminalInfo} />
      )}
      <View style={[styles.airport, styles.lastAirport]}>
        <Text tone="quiet">{arrivalAirportCode}</Text>
        {showsEndTerminals && <TerminalTag terminal={leg?.getArrivalTerminal()} />}
      </View>
    </View>
  );
};

export const AirportsRow = memo(AirportsRowView);
