import type { ReactNode } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions } from 'react-native';

import { useGliding } from '#/components/page/motion/useGliding';

const ENTRANCE_TIME = 800;

/** The cards slide in from the side as the page opens. */
export const Entrance = ({ children }: { children: ReactNode }) => {
  const { width } = useWindowDimensions();
  const arrived = useGliding(1, { from: 0, duration: ENTRANCE_TIME });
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
