import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, StyleSheet } from 'react-native';

import { motionTime } from '#/components/page/motion';

export const LEAVE_TIME = 300;

interface Props {
  isLeaving: boolean;
  children: ReactNode;
}

/** A row that fades out to the right when it is taken off its list, while those below move up. */
export const LeavingRow = ({ isLeaving, children }: Props) => {
  const [presence] = useState(() => new Animated.Value(1));
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!isLeaving) return;
    Animated.timing(presence, {
      toValue: 0,
      duration: motionTime(LEAVE_TIME),
      easing: Easing.out(Easing.ease),
      useNativeDriver: false,
    }).start();
  }, [isLeaving, presence]);

  const between = (start: number, end: number) =>
    presence.interpolate({ inputRange: [0, 0.5, 1], outputRange: [end, start, start] });
  return (
    <Animated.View
      onLayout={({ nativeEvent }: LayoutChangeEvent) =>
        !isLeaving && setHeight(nativeEvent.layout.height)
      }
      style={
        isLeaving && [
          styles.leaving,
          {
            height: between(height, 0),
            opacity: presence,
            transform: [
              { translateX: presence.interpolate({ inputRange: [0, 1], outputRange: [200, 0] }) },
            ],
          },
        ]
      }
    >
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({ leaving: { overflow: 'hidden' } });
