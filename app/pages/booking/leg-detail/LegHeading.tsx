import { StyleSheet, View } from 'react-native';

import { Text, useTranslations } from '#/components/text';
import { getTextHoursMinutes } from '#/config/dates/formatTimes';
import type { Leg } from '#/models/booking/Leg';

export const LegHeading = ({ leg }: { leg: Leg }) => {
  const t = useTranslations();
  const duration = getTextHoursMinutes(leg.segments?.totalFlightTimeInMinutes ?? undefined);
  return (
    <View style={styles.heading}>
      {duration ? (
        <Text variant="heading" level={2}>
          {t('NATIVE_BOOKING_FLIGHT_DETAILS_TIME_TITLE', { duration })}
        </Text>
      ) : null}
      <Text tone="secondary">
        {t(
          leg.getConnectionsQty() === 0
            ? 'NATIVE_BOOKING_FLIGHT_DETAILS_DIRECT'
            : 'NATIVE_BOOKING_FLIGHT_DETAILS_CONNECTING',
        )}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({ heading: { gap: 4 } });
