import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { colors } from '#/config/theme';

const DOTS = 17;
const HEIGHT = 22;

const styles = StyleSheet.create({
  arc: { height: HEIGHT + 12, alignItems: 'center' },
  dot: {
    position: 'absolute',
    width: 3,
    height: 3,
    marginLeft: -1.5,
    borderRadius: 2,
    backgroundColor: colors.QV_LIGHT_BLUE,
  },
  plane: { position: 'absolute', bottom: HEIGHT - 7, transform: [{ rotate: '90deg' }] },
});

/** From 0 to 1; none lies under the aircraft. */
const ways = Array.from({ length: DOTS }, (_, index) => index / (DOTS - 1)).filter(
  (way) => Math.abs(way - 0.5) >= 0.12,
);

const places = StyleSheet.create(
  Object.fromEntries(
    ways.map((way) => [way, { left: `${way * 100}%`, bottom: HEIGHT * (1 - (2 * way - 1) ** 2) }]),
  ),
);

/** It looks the same on every card. */
const arc = (
  <View aria-hidden style={styles.arc}>
    {ways.map((way) => (
      <View key={way} style={[styles.dot, places[way]]} />
    ))}
    <View style={styles.plane}>
      <Icon name="PLANE_FILL" color="QV_BRAND_BLUE" size={18} lineHeight={18} />
    </View>
  </View>
);

/** The way of an aircraft, as a dotted arc. */
export const FlightArc = () => arc;
