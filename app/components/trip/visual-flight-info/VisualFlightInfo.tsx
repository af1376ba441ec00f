import { memo } from 'react';
import { View } from 'react-native';

import { Text, useTexts } from '#/components/text';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';

import { AirportsRow } from './AirportsRow';
import { styles } from './VisualFlightInfo.styles';

interface DateRowProps {
  date: string;
  /** How many days after its departure the flight arrives. */
  plusDays?: number;
}

const DateRow = memo(({ date, plusDays = 0 }: DateRowProps) => {
  const t = useTexts();
  return (
    <View style={styles.dateRow}>
      <Text variant="caption" tone="quiet">
        {date}
      </Text>
      {plusDays > 0 && (
        <Text variant="caption" tone="quiet">
          {t.count('NATIVE_DAYS_LATER', plusDays)}
        </Text>
      )}
    </View>
  );
});

interface TimelineProps {
  departureTime: string;
  arrivalTime: string;
  numLegs?: number;
  isLarge: boolean;
}

const TimelineRow = memo(({ departureTime, arrivalTime, numLegs = 0, isLarge }: TimelineProps) => {
  const variant = isLarge ? 'time' : 'figure';
  return (
    <View style={styles.timeline}>
      <Text variant={variant}>{departureTime}</Text>
      <View aria-hidden style={styles.way}>
        <View style={styles.dot} />
        <View style={styles.line} />
        {numLegs > 2 && (
          <View style={styles.badge}>
            <Text variant="caption" tone="link">
              {numLegs - 2}
            </Text>
          </View>
        )}
        <View style={styles.line} />
        <View style={styles.dot} />
      </View>
      <Text variant={variant}>{arrivalTime}</Text>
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
