/*
 * Slides a panel in from the right edge over a dimmed backdrop. One animated value drives both the
 * backdrop's opacity and the panel's offset. The menu stays mounted while closed, so its props
 * have to shut out touches and screen readers. A press on the backdrop only calls `onClose`;
 * nothing moves until the owner changes `isOpen`.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { isMotionReduced } from '#/platform/motion';
import { PressArea } from '#/platform/touch';

import type { SideMenuProps } from './SideMenuProps';

const DURATION = 280;

export const SideMenuView = ({ isOpen, width, onClose, children }: SideMenuProps) => {
  // Starts at 0 even if the menu mounts open, so it slides in then, too.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: isMotionReduced() ? 0 : DURATION,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    }).start();
  }, [isOpen, progress]);

  // With a width of 300, a progress of 0 moves the panel 300 to the right, 0.5 moves it 150, and 1
  // puts it in place.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [width, 0] });
  return (
    <View
      style={StyleSheet.absoluteFill}
      pointerEvents={isOpen ? 'auto' : 'none'}
      accessibilityViewIsModal={isOpen}
      accessibilityElementsHidden={!isOpen}
      importantForAccessibility={isOpen ? 'yes' : 'no-hide-descendants'}
    >
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: progress }]}>
        <PressArea style={StyleSheet.absoluteFill} onPress={onClose} accessible={false} />
      </Animated.View>
      <Animated.View style={[styles.panel, { width, transform: [{ translateX }] }]}>
        {children}
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(8, 23, 48, 0.5)' },
  panel: { position: 'absolute', top: 0, bottom: 0, right: 0 },
});
