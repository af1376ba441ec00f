import { useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import { hasNativeDriver, getAnimationDuration } from '#/components/page/motion';
import { Text } from '#/components/text';
import { useVisibleEffect } from '#/platform/navigation';

const TRACK_WIDTH = 96;
const NARROW_TRACK_WIDTH = 40;
const FLIGHT_DURATION_MS = 1600;
const PAUSE_MS = 800;

interface Props {
  from: string;
  to: string;
}

const ARRIVED = 1;

const useFlightAnimation = (): Animated.Value => {
  const [progress] = useState(() => new Animated.Value(ARRIVED));
  useVisibleEffect(() => {
    if (!getAnimationDuration(FLIGHT_DURATION_MS)) return undefined;
    progress.setValue(0);
    const flight = Animated.timing(progress, {
      toValue: ARRIVED,
      duration: FLIGHT_DURATION_MS,
      easing: Easing.inOut(Easing.cubic),
      isInteraction: false,
      useNativeDriver: hasNativeDriver,
    });
    const flights = Animated.loop(Animated.sequence([flight, Animated.delay(PAUSE_MS)]));
    flights.start();
    return () => flights.stop();
  });
  return progress;
};

export const PlaneToDestination = ({ from, to }: Props) => {
  const hasEnoughWidth = useHasEnoughWidth();
  const width = hasEnoughWidth ? TRACK_WIDTH : NARROW_TRACK_WIDTH;
  const variant = hasEnoughWidth ? 'display' : 'title';
  const progress = useFlightAnimation();
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [0, width - 24] });
  return (
    <View style={styles.row}>
      <Text variant={variant} tone="inverse">
        {from}
      </Text>
      <View aria-hidden style={[styles.track, { width }]}>
        <View style={styles.line} />
        <Animated.View style={{ transform: [{ translateX }, { rotate: '90deg' }] }}>
          <Icon name="PLANE_FILL" color="WHITE" size={22} lineHeight={24} />
        </Animated.View>
      </View>
      <Text variant={variant} tone="inverse">
        {to}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  track: { alignItems: 'flex-start', justifyContent: 'center' },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: 'rgba(255, 255, 255, 0.6)',
  },
});
