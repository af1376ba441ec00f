import { memo } from 'react';
import { Text, View } from 'react-native';

import TranslateManager from '#/config/TranslateManager';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

import { AirportsRow } from './AirportsRow';
import { styles } from './VisualFlightInfo.styles';

interface DateRowProps {
  date: string;
  /** How many days after its departure the flight arrives. */
  plusDays?: number;
}

const DateRow = memo(({ date, plusDays = 0 }: DateRowProps) => (
  <View style={styles.dateRow}>
    <Text style={styles.date}>{date}</Text>
    {plusDays > 0 && (
      <Text style={styles.date}>
        {`+${plusDays} ${TranslateManager.get('NATIVE_FLIGHTSTATUS_DAY')}${plusDays > 1 ? 's' : ''}`}
      </Text>
    )}
  </View>
));

interface TimelineProps {
  departureTime: string;
  arrivalTime: string;
  numLegs?: number;
  isLarge: boolean;
}

const TimelineRow = memo(({ departureTime, arrivalTime, numLegs = 0, isLarge }: TimelineProps) => {
  const time = [styles.time, isLarge && styles.largeTime];
  return (
    <View style={styles.timeline}>
      <Text style={time}>{departureTime}</Text>
      <View aria-hidden style={styles.way}>
        <View style={styles.dot} />
        <View style={styles.line} />
        {numLegs > 2 && (
          <View style={styles.badge}>
            <Text style={styles.badgeText}>{numLegs - 2}</Text>
          </View>
        )}
        <View style={styles.line} />
        <View style={styles.dot} />
      </View>
      <Text style={time}>{arrivalTime}</Text>
    </View>
  );
});

export interface VisualFlightInfoProps extends Omit<TimelineProps, 'isLarge'> {
  /** As it is shown. With it the times are large. */
  date?: string;
  plusDays?: number;
  /** Its connections and terminals are told too. */
  leg?: BookedLegUIModel;
  departureAirportCode: string;
  arrivalAirportCode: string;
  flightStatus?: string;
  showTerminalInfo?: boolean;
  storefront: string;
  language: string;
}

/** When and where a flight departs and arrives. */
const VisualFlightInfo = ({
  date,
  plusDays,
  departureTime,
  arrivalTime,
  numLegs,
  ...airports
}: VisualFlightInfoProps) => (
  <View>
    {date && <DateRow date={date} plusDays={plusDays} />}
    <TimelineRow
      arrivalTime={arrivalTime}
      departureTime={departureTime}
      isLarge={Boolean(date)}
      numLegs={numLegs}
    />
    <AirportsRow {...airports} />
  </View>
);

export default VisualFlightInfo;
