import { StyleSheet, View } from 'react-native';

import { Text, useTexts } from '#/components/text';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import type { Leg } from '#/models/booking/Leg';

/** Where a leg goes, how long it takes, and whether it is direct. */
export const LegHeading = ({ leg }: { leg: Leg }) => {
  const t = useTexts();
  const { collection = [], totalFlightTimeInMinutes } = leg.segments ?? {};
  const duration = getTextHoursMinutes(totalFlightTimeInMinutes ?? undefined);
  return (
    <View style={styles.heading}>
      <Text variant="heading" level={2}>
        {`${collection[0]?.departureAirport ?? ''} → ${collection.at(-1)?.arrivalAirport ?? ''}`}
      </Text>
      <Text tone="quiet">
        {[
          duration && t('NATIVE_BOOKING_FLIGHT_DETAILS_TIME_TITLE', { duration }),
          t(
            leg.getConnectionsQty() === 0
              ? 'NATIVE_BOOKING_FLIGHT_DETAILS_DIRECT'
              : 'NATIVE_BOOKING_FLIGHT_DETAILS_CONNECTING',
          ),
        ]
          .filter(Boolean)
          .join(' · ')}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({ heading: { gap: 4 } });
