import { type Dispatch, type SetStateAction, useCallback, useState } from 'react';
import { LayoutAnimation } from 'react-native';

import { getAnimationDuration } from './index';

const DURATION_MS = 300;
const { Types, Properties } = LayoutAnimation;

/** Animates the next change of the layout on phones. Has no effect in browsers. */
export const animateNextLayout = (): void =>
  LayoutAnimation.configureNext({
    duration: getAnimationDuration(DURATION_MS),
    create: { type: Types.easeInEaseOut, property: Properties.opacity },
    update: { type: Types.easeInEaseOut },
  });

export const useLayoutAnimationState = <Value>(
  initial: Value | (() => Value),
): [Value, Dispatch<SetStateAction<Value>>] => {
  const [value, setValue] = useState(initial);
  const setValueAnimated = useCallback((next: SetStateAction<Value>) => {
    animateNextLayout();
    setValue(next);
  }, []);
  return [value, setValueAnimated];
};
