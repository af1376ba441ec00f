/*
 * Lets a white arrow drop past its place near the lower edge three times, fading in and out on the
 * way. One animated value sets both opacity and offset, and it runs while the arrow is seen and
 * `isCurrent` is true. The arrow ignores touches and is hidden from screen readers.
 */
import { useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { hasNativeDriver, motionTime } from '#/components/page/motion';
import { useWhileSeen } from '#/platform/navigation';

const TIME = 1500;
/** What moves longer than five seconds distracts from reading. */
const TIMES = 3;

/** Shows whoever comes to what it stands on that there is more below. */
export const FallingArrow = ({ isCurrent = true }: { isCurrent?: boolean }) => {
  const [way] = useState(() => new Animated.Value(0));
  useWhileSeen(() => {
    if (!isCurrent || motionTime(TIME) === 0) return undefined;
    const fall = Animated.timing(way, {
      toValue: 1,
      duration: TIME,
      easing: Easing.out(Easing.ease),
      isInteraction: false,
      useNativeDriver: hasNativeDriver,
    });
    // Three falls of 1500 ms take 4.5 seconds, which stays below the five seconds named above. The
    // value ends at 1, where the opacity is 0, so the arrow is gone afterwards.
    const falls = Animated.loop(fall, { iterations: TIMES });
    falls.start();
    return () => falls.reset();
  }, [isCurrent, way]);
  const opacity = way.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 1, 0] });
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [-25, 25] });
  return (
    <Animated.View aria-hidden style={[styles.arrow, { opacity, transform: [{ translateY }] }]}>
      <Icon name="ARROW_QV_DOWN" color="WHITE" size={25} lineHeight={25} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  arrow: { position: 'absolute', bottom: 20, alignSelf: 'center', pointerEvents: 'none' },
});
