import { useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { useHasRoom } from '#/components/layout/useHasRoom';
import { hasNativeDriver, motionTime } from '#/components/page/motion';
import { Text } from '#/components/text';
import { useWhileSeen } from '#/platform/navigation';

const WAY = 96;
/** Where letters are large. */
const SHORT_WAY = 40;
const FLIGHT_TIME = 1600;
/** Before it sets out again. */
const STAY = 800;

interface Props {
  from: string;
  to: string;
}

/** Where it has arrived, or where the device asks for less motion. */
const THERE = 1;

/** Goes from 0 to 1 again and again while the screen is seen. */
const useFlight = (): Animated.Value => {
  const [way] = useState(() => new Animated.Value(THERE));
  useWhileSeen(() => {
    if (!motionTime(FLIGHT_TIME)) return undefined;
    way.setValue(0);
    const flight = Animated.timing(way, {
      toValue: THERE,
      duration: FLIGHT_TIME,
      easing: Easing.inOut(Easing.cubic),
      isInteraction: false,
      useNativeDriver: hasNativeDriver,
    });
    const flights = Animated.loop(Animated.sequence([flight, Animated.delay(STAY)]));
    flights.start();
    return () => flights.stop();
  });
  return way;
};

/** An aircraft flies from one airport to the other. */
export const PlaneToDestination = ({ from, to }: Props) => {
  const hasRoom = useHasRoom();
  const width = hasRoom ? WAY : SHORT_WAY;
  const variant = hasRoom ? 'display' : 'title';
  const way = useFlight();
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
