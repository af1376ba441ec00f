import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { colors } from '#/config/theme';

const DOTS = 17;
const HEIGHT = 22;

/** The way of an aircraft, as a dotted arc. */
export const FlightArc = () => (
  <View aria-hidden style={styles.arc}>
    {Array.from({ length: DOTS }, (_, index) => {
      const way = index / (DOTS - 1);
      const isUnderAircraft = Math.abs(way - 0.5) < 0.12;
      const bottom = HEIGHT * (1 - (2 * way - 1) ** 2);
      return (
        !isUnderAircraft && (
          <View key={index} style={[styles.dot, { left: `${way * 100}%`, bottom }]} />
        )
      );
    })}
    <View style={styles.plane}>
      <Icon name="PLANE_FILL" color="QV_BRAND_BLUE" size={18} lineHeight={18} />
    </View>
  </View>
);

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
