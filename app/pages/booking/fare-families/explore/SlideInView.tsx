import type { ReactNode } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions } from 'react-native';

import { useTransitionValue } from '#/components/page/motion/useTransitionValue';

const SLIDE_IN_DURATION_MS = 800;

/** The cards slide in from the side as the page opens. */
export const SlideInView = ({ children }: { children: ReactNode }) => {
  const { width } = useWindowDimensions();
  const arrived = useTransitionValue(1, { from: 0, duration: SLIDE_IN_DURATION_MS });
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
