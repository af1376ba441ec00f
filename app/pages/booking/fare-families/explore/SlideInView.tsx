import type { ReactNode } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions } from 'react-native';

import { useTransitionValue } from '#/components/page/motion/useTransitionValue';

const SLIDE_IN_DURATION_MS = 800;

export const SlideInView = ({ children }: { children: ReactNode }) => {
  const { width } = useWindowDimensions();
  const progress = useTransitionValue(1, { from: 0, duration: SLIDE_IN_DURATION_MS });
  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [Platform.OS === 'ios' ? width : -width, 0],
  });
  return (
    <Animated.View style={[styles.cards, { opacity: progress, transform: [{ translateX }] }]}>
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({ cards: { flex: 1 } });
