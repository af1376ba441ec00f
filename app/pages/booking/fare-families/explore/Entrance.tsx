import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, useWindowDimensions } from 'react-native';

import { hasNativeDriver, motionTime } from '#/components/page/motion';

const ENTRANCE_TIME = 800;

/** The cards slide in from the side as the page opens. */
export const Entrance = ({ children }: { children: ReactNode }) => {
  const { width } = useWindowDimensions();
  const [arrived] = useState(() => new Animated.Value(motionTime(ENTRANCE_TIME) ? 0 : 1));
  useEffect(() => {
    const movement = Animated.timing(arrived, {
      toValue: 1,
      duration: motionTime(ENTRANCE_TIME),
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    });
    movement.start();
    return () => movement.stop();
  }, [arrived]);
  const translateX = arrived.interpolate({
    inputRange: [0, 1],
    outputRange: [Platform.OS === 'ios' ? width : -width, 0],
  });
  return (
    <Animated.View style={[styles.cards, { opacity: arrived, transform: [{ translateX }] }]}>
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({ cards: { flex: 1 } });
