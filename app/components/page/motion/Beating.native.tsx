/*
 * Fades all its instances with one shared animated value, so that views mounted at different times
 * stay in step. The first to mount starts the loop and the last to unmount stops it.
 */
import { useEffect } from 'react';
import { Animated, Easing } from 'react-native';

import { BEAT, type BeatingProps } from './BeatingProps';
import { motionTime } from './index';

const beat = new Animated.Value(1);
let users = 0;
let beating: Animated.CompositeAnimation | undefined;

const fadeTo = (toValue: number) =>
  Animated.timing(beat, {
    toValue,
    duration: BEAT,
    easing: Easing.inOut(Easing.ease),
    useNativeDriver: true,
    isInteraction: false,
  });

/**
 * Runs as an effect and returns its own cleanup, so each mount is counted once and uncounted once.
 * With two views, the loop starts at the first and goes on until both are gone.
 */
const joinBeat = () => {
  users += 1;
  if (users === 1 && motionTime(BEAT)) {
    beating = Animated.loop(Animated.sequence([fadeTo(0.5), fadeTo(1)]));
    beating.start();
  }
  return () => {
    users -= 1;
    if (users === 0) beating?.stop();
  };
};

/** Everything that is still coming beats together. */
export const Beating = ({ style, children }: BeatingProps) => {
  useEffect(joinBeat, []);
  return (
    <Animated.View aria-hidden style={[style, { opacity: beat }]}>
      {children}
    </Animated.View>
  );
};
