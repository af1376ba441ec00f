import { Animated, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { useHasRoom } from '#/components/layout/useHasRoom';
import { useGliding } from '#/components/page/motion/useGliding';
import { Text } from '#/components/text';

const WAY = 96;
/** Where letters are large. */
const SHORT_WAY = 40;
const FLIGHT_TIME = 1600;

interface Props {
  from: string;
  to: string;
}

/** An aircraft flies from one airport to the other, once. */
export const PlaneToDestination = ({ from, to }: Props) => {
  const hasRoom = useHasRoom();
  const width = hasRoom ? WAY : SHORT_WAY;
  const variant = hasRoom ? 'display' : 'title';
  const way = useGliding(1, { from: 0, duration: FLIGHT_TIME });
  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [0, width - 24] });
  return (
    <View style={styles.row}>
      <Text variant={variant} tone="light">
        {from}
      </Text>
      <View aria-hidden style={[styles.way, { width }]}>
        <View style={styles.line} />
        <Animated.View style={{ transform: [{ translateX }, { rotate: '90deg' }] }}>
          <Icon name="PLANE_FILL" color="WHITE" size={22} lineHeight={24} />
        </Animated.View>
      </View>
      <Text variant={variant} tone="light">
        {to}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  way: { alignItems: 'flex-start', justifyContent: 'center' },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: 'rgba(255, 255, 255, 0.6)',
  },
});
