import { StyleSheet, View } from 'react-native';

import { StrikethroughText, preventLineBreaks, Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { ShownTime } from '#/models/trips/flightTimes';

import { TerminalTag } from '../TerminalTag';
import { Connections } from './Connections';

const RouteLine = ({ stops }: { stops: number }) => (
  <View aria-hidden style={styles.route}>
    <View style={styles.dot} />
    <View style={styles.line} />
    {stops > 0 && (
      <>
        <View style={styles.badge}>
          <Text variant="caption" tone="inverse">
            {stops}
          </Text>
        </View>
        <View style={styles.line} />
      </>
    )}
    <View style={styles.dot} />
  </View>
);

interface AirportProps {
  code: string;
  terminal?: string | null;
  isArrival?: boolean;
}

const Airport = ({ code, terminal, isArrival = false }: AirportProps) => (
  <View style={[styles.airport, isArrival && styles.lastAirport]}>
    <Text variant="title">{code}</Text>
    <TerminalTag terminal={terminal} />
  </View>
);

const PlannedTime = ({
  time: { time, estimatedTime },
  isArrival,
}: Omit<TimeProps, 'isOutdated'>) => (
  <View style={isArrival && styles.lastTime}>
    {estimatedTime ? (
      <StrikethroughText>{preventLineBreaks(time)}</StrikethroughText>
    ) : (
      <Text variant="heading" style={styles.time}>
        {preventLineBreaks(time || '–')}
      </Text>
    )}
  </View>
);

interface TimeProps {
  time: ShownTime;
  isOutdated: boolean;
  isArrival?: boolean;
}

const ExpectedTime = ({ time: { estimatedTime }, isOutdated, isArrival = false }: TimeProps) => {
  const t = useTranslations();
  const tone = isOutdated ? 'secondary' : 'warning';
  return (
    <View style={[styles.end, isArrival && styles.atEnd]}>
      {estimatedTime && (
        <>
          <Text variant="caption" tone={tone}>
            {t('NATIVE_FLIGHT_STATUS_ESTIMATED')}
          </Text>
          <Text variant="heading" tone={tone} style={[styles.time, isArrival && styles.toEnd]}>
            {estimatedTime}
          </Text>
        </>
      )}
    </View>
  );
};

interface Props {
  date?: string;
  departureAirportCode: string;
  arrivalAirportCode: string;
  departureTime: ShownTime;
  arrivalTime: ShownTime;
  departureTerminal?: string | null;
  arrivalTerminal?: string | null;
  isOutdated?: boolean;
  plusDays?: number;
  leg?: BookedLegUIModel;
  /** Number of remaining flights plus one. From 3 on, the line shows the number of stops. */
  numLegs?: number;
}

export const VisualFlightInfo = ({
  date,
  departureAirportCode,
  arrivalAirportCode,
  departureTime,
  arrivalTime,
  departureTerminal,
  arrivalTerminal,
  isOutdated = false,
  plusDays = 0,
  leg,
  numLegs = 0,
}: Props) => {
  const t = useTranslations();
  return (
    <View>
      {(date || plusDays > 0) && (
        <View style={styles.row}>
          <Text tone="secondary">{date}</Text>
          {plusDays > 0 && (
            <Text tone="secondary">
              {preventLineBreaks(t.plural('NATIVE_DAYS_LATER', plusDays))}
            </Text>
          )}
        </View>
      )}
      <View style={[styles.row, styles.times]}>
        <PlannedTime time={departureTime} />
        <RouteLine stops={numLegs - 2} />
        <PlannedTime time={arrivalTime} isArrival />
      </View>
      <View style={[styles.row, styles.airports]}>
        <Airport code={departureAirportCode} terminal={departureTerminal} />
        {leg && <Connections leg={leg} />}
        <Airport code={arrivalAirportCode} terminal={arrivalTerminal} isArrival />
      </View>
      {(departureTime.estimatedTime || arrivalTime.estimatedTime) && (
        <View style={[styles.row, styles.estimates]}>
          <ExpectedTime time={departureTime} isOutdated={isOutdated} />
          <ExpectedTime time={arrivalTime} isOutdated={isOutdated} isArrival />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  times: { flexWrap: 'wrap', alignItems: 'center', rowGap: 0 },
  time: { fontVariant: ['tabular-nums'] },
  lastTime: { marginLeft: 'auto' },
  route: { flex: 1, minWidth: 32, flexDirection: 'row', alignItems: 'center' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.QV_MEDIUM_BLUE },
  line: { flex: 1, height: 1, backgroundColor: colors.QV_MEDIUM_BLUE },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 20,
    minHeight: 20,
    borderRadius: 10,
    backgroundColor: colors.QV_MEDIUM_BLUE,
  },
  airports: { flexWrap: 'wrap', rowGap: 0 },
  airport: { flexDirection: 'row', alignItems: 'center', gap: 4, minWidth: 56 },
  lastAirport: { justifyContent: 'flex-end', marginLeft: 'auto' },
  estimates: { marginTop: 8 },
  end: { flex: 1 },
  atEnd: { alignItems: 'flex-end' },
  toEnd: { textAlign: 'right' },
});
