import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { colors } from '#/config/theme';

/** Both ends of the way; nothing lies under the aircraft. The dots keep their shape, however wide the place is. */
const HALVES = 'M2 24Q20.5 4.5 39 3M98 24Q79.5 4.5 61 3';

const styles = StyleSheet.create({
  arc: { height: 34, alignItems: 'center', justifyContent: 'flex-end' },
  plane: { position: 'absolute', bottom: 15, transform: [{ rotate: '90deg' }] },
});

/** It looks the same on every card. */
const arc = (
  <View aria-hidden style={styles.arc}>
    <svg
      fill="none"
      height="26"
      preserveAspectRatio="none"
      stroke={colors.QV_LIGHT_BLUE}
      strokeDasharray="0 7"
      strokeLinecap="round"
      strokeWidth="3"
      viewBox="0 0 100 26"
      width="100%"
    >
      <path d={HALVES} vectorEffect="non-scaling-stroke" />
    </svg>
    <View style={styles.plane}>
      <Icon name="PLANE_FILL" color="QV_BRAND_BLUE" size={18} lineHeight={18} />
    </View>
  </View>
);

export const FlightArc = () => arc;
