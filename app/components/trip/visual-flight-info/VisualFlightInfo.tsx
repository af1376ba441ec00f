import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Former, keepWhole, Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { ShownTime } from '#/models/trips/flightTimes';
import type { RootState } from '#/store/asyncActions';

import { TerminalTag } from '../TerminalTag';
import { Connections } from './Connections';
import { FlightArc } from './FlightArc';

interface CityProps {
  code: string;
  terminal?: string;
  isArrival?: boolean;
}

/** "Tijuana, puente a San Diego" goes on with the bridge on a line of its own. */
const breakAtCommas = (city: string): string => city.replace(', ', ',\n');

const City = ({ code, terminal, isArrival = false }: CityProps) => {
  const city = useSelector(
    ({ airport }: RootState) => airport.airportsMapModel.getAirportByCode(code)?.city,
  );
  return (
    <View style={[styles.end, styles.city, isArrival && styles.arrivalCity]}>
      <Text variant="caption" tone="quiet" style={isArrival && styles.right}>
        {breakAtCommas(city || code)}
      </Text>
      {terminal && (
        <View style={styles.terminal}>
          <TerminalTag terminal={terminal} />
        </View>
      )}
    </View>
  );
};

interface TimeProps {
  time: ShownTime;
  /** A new time may have changed since. */
  isOutdated?: boolean;
  plusDays?: number;
  isArrival?: boolean;
}

const Time = ({ time: { time, newTime }, isArrival = false, ...others }: TimeProps) => {
  const { isOutdated = false, plusDays = 0 } = others;
  const t = useTexts();
  const newTone = isOutdated ? 'quiet' : 'late';
  return (
    <View style={[styles.end, isArrival && styles.arrival]}>
      <Text
        variant="heading"
        tone={newTime ? newTone : 'ink'}
        style={[styles.time, isArrival && styles.right]}
      >
        {keepWhole(newTime ?? time)}
        {plusDays > 0 && (
          <Text variant="caption" tone="quiet">
            {` ${keepWhole(t.count('NATIVE_DAYS_LATER', plusDays))}`}
          </Text>
        )}
      </Text>
      {newTime && <Former>{time}</Former>}
    </View>
  );
};

interface Props {
  departureAirportCode: string;
  arrivalAirportCode: string;
  departureTime: ShownTime;
  arrivalTime: ShownTime;
  arrivalTerminal?: string;
  isOutdated?: boolean;
  /** How many days after its departure the flight arrives. */
  plusDays?: number;
  /** Its connections are told too. */
  leg?: BookedLegUIModel;
  /** The flight and those after it. Beyond the next one they are counted. */
  numLegs?: number;
}

/** From where to where a flight goes and when, readable at arm's length. */
export const VisualFlightInfo = ({
  departureAirportCode: from,
  arrivalAirportCode: to,
  departureTime,
  arrivalTime,
  arrivalTerminal,
  isOutdated,
  plusDays,
  leg,
  numLegs = 0,
}: Props) => (
  <View>
    <View style={styles.row}>
      <Text variant="display">{from}</Text>
      <View style={styles.way}>
        <FlightArc />
        {leg && <Connections leg={leg} />}
        {numLegs > 2 && (
          <View aria-hidden style={styles.badge}>
            <Text variant="caption" tone="link">
              {numLegs - 2}
            </Text>
          </View>
        )}
      </View>
      <Text variant="display">{to}</Text>
    </View>
    <View style={styles.row}>
      <City code={from} />
      <City code={to} terminal={arrivalTerminal} isArrival />
    </View>
    {/* The times stand on one line, however long the names of the cities are. */}
    <View style={[styles.row, styles.times]}>
      <Time time={departureTime} isOutdated={isOutdated} />
      <Time time={arrivalTime} isOutdated={isOutdated} plusDays={plusDays} isArrival />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  way: { flex: 1, paddingTop: 2 },
  end: { flex: 1 },
  arrival: { alignItems: 'flex-end' },
  city: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  arrivalCity: { justifyContent: 'flex-end' },
  /** Ends where the times do, and leaves its line as high as that of the other city. */
  terminal: { marginRight: -5, marginVertical: -1 },
  /** Those of several flights line up. */
  time: { fontVariant: ['tabular-nums'] },
  right: { textAlign: 'right' },
  times: { marginTop: 4 },
  badge: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
});
