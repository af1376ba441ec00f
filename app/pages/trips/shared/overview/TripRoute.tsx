import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text } from '#/components/text';
import type { GlyphName } from '#/config/theme';
import type { TripSummary } from '#/models/trips/tripSummary';

const getRouteIcon = ({ isMultiCity, isRoundTrip }: TripSummary): GlyphName => {
  if (isMultiCity) return 'TRANSIT_CROSS';
  return isRoundTrip ? 'TRANSIT_RETURN' : 'TRANSIT_ONE_WAY';
};

interface RouteEndpointProps {
  code: string;
  date: string;
}

const RouteEndpoint = ({ code, date }: RouteEndpointProps) => (
  <View style={styles.end}>
    <Text variant="caption" tone="secondary">
      {date}
    </Text>
    <Text variant="display">{code}</Text>
  </View>
);

export const TripRoute = memo(({ summary }: { summary: TripSummary }) => (
  <View style={styles.route}>
    <RouteEndpoint code={summary.departureAirport} date={summary.departureDate} />
    <Icon name={getRouteIcon(summary)} color="QV_BRAND_BLUE" flip size={20} lineHeight={42} />
    <RouteEndpoint code={summary.arrivalAirport} date={summary.returnDate} />
  </View>
));

const styles = StyleSheet.create({
  route: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 12 },
  end: { minWidth: 68 },
});
