import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Modal, Pressable, StyleSheet } from 'react-native';

import { hasNativeDriver, motionTime } from '../motion';

interface OverlayFrameProps {
  visible: boolean;
  backdropColor: string;
  onBackdropPress?: () => void;
  /** Android's back button, or Escape. */
  onRequestClose: () => void;
  /** The card stands at the bottom instead of in the middle. */
  isAtBottom?: boolean;
  children: ReactNode;
}

const RISE = 40;

/** The layer that fades in while it moves up to its place. */
const RisingLayer = ({ isAtBottom, children }: { isAtBottom: boolean; children: ReactNode }) => {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(progress, {
      toValue: 1,
      duration: motionTime(200),
      easing: Easing.out(Easing.ease),
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [progress]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [RISE, 0] });
  return (
    <Animated.View
      pointerEvents="box-none"
      style={[
        styles.layer,
        isAtBottom && styles.layerAtBottom,
        { opacity: progress, transform: [{ translateY }] },
      ]}
    >
      {children}
    </Animated.View>
  );
};

/** A dimmed window over everything, with a card that rises into it. Only its owner closes it. */
export const OverlayFrame = ({
  visible,
  backdropColor,
  onBackdropPress,
  onRequestClose,
  isAtBottom = false,
  children,
}: OverlayFrameProps) => (
  <Modal
    visible={visible}
    transparent
    statusBarTranslucent
    animationType="fade"
    onRequestClose={onRequestClose}
  >
    <Pressable
      accessible={false}
      focusable={false}
      aria-hidden
      testID="overlay-backdrop"
      onPress={onBackdropPress}
      style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor }]}
    />
    <RisingLayer isAtBottom={isAtBottom}>{children}</RisingLayer>
  </Modal>
);

const styles = StyleSheet.create({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 24,
  },
  layerAtBottom: { justifyContent: 'flex-end', paddingBottom: 16 },
});
