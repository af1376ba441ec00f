import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { colorOfTraveler } from '#/models/booking/travelerColorList';

interface Props {
  traveler: BookingTravelerUIModel;
  /** The place in the list, which gives the colour. */
  index: number;
}

/** The initials of a traveller. The name stands beside them. */
export const TravelerBadge = ({ traveler, index }: Props) => (
  <View aria-hidden style={[styles.badge, { backgroundColor: colors[colorOfTraveler(index)] }]}>
    <Text variant="strong" tone="light" maxFontSizeMultiplier={1.2}>
      {traveler.getTravelerInitials().toUpperCase()}
    </Text>
  </View>
);

const SIZE = metrics.scale(36);

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
  },
});
