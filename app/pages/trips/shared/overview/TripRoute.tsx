import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { AccessibleGroup, Text, useTranslations } from '#/components/text';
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

/** Screen readers only get the days: the cities are below. */
export const TripRoute = memo(({ summary }: { summary: TripSummary }) => {
  const t = useTranslations();
  const { departureDate, returnDate } = summary;
  const returnText = returnDate && `. ${t('NATIVE_MY_TRIPS_RETURN_FLIGHT')}: ${returnDate}`;
  return (
    <AccessibleGroup label={`${departureDate}${returnText}.`} style={styles.route}>
      <RouteEndpoint code={summary.departureAirport} date={departureDate} />
      <Icon name={getRouteIcon(summary)} color="QV_BRAND_BLUE" flip size={20} lineHeight={42} />
      <RouteEndpoint code={summary.arrivalAirport} date={returnDate} />
    </AccessibleGroup>
  );
});

const styles = StyleSheet.create({
  route: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 12 },
  end: { minWidth: 68 },
});
