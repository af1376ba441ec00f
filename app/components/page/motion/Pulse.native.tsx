import { useEffect } from 'react';
import { Animated, Easing } from 'react-native';

import { PULSE_DURATION_MS, type PulseProps } from './PulseProps';
import { getAnimationDuration } from './index';

const pulseOpacity = new Animated.Value(1);
let pulseCount = 0;
let pulseLoop: Animated.CompositeAnimation | undefined;

const fadeTo = (toValue: number) =>
  Animated.timing(pulseOpacity, {
    toValue,
    duration: PULSE_DURATION_MS,
    easing: Easing.inOut(Easing.ease),
    useNativeDriver: true,
    isInteraction: false,
  });

const startPulse = () => {
  pulseCount += 1;
  if (pulseCount === 1 && getAnimationDuration(PULSE_DURATION_MS)) {
    pulseLoop = Animated.loop(Animated.sequence([fadeTo(0.5), fadeTo(1)]));
    pulseLoop.start();
  }
  return () => {
    pulseCount -= 1;
    if (pulseCount === 0) pulseLoop?.stop();
  };
};

/** All placeholders share one animation, so that they pulse in sync. */
export const Pulse = ({ style, children }: PulseProps) => {
  useEffect(startPulse, []);
  return (
    <Animated.View aria-hidden style={[style, { opacity: pulseOpacity }]}>
      {children}
    </Animated.View>
  );
};
