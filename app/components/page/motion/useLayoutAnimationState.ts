import { type Dispatch, type SetStateAction, useCallback, useState } from 'react';
import { LayoutAnimation } from 'react-native';

import { getAnimationDuration } from './index';

const DURATION_MS = 300;
const { Types, Properties } = LayoutAnimation;

/** Lets what the next change of the page moves glide to its place. Browsers put it there at once. */
export const animateNextLayout = (): void =>
  LayoutAnimation.configureNext({
    duration: getAnimationDuration(DURATION_MS),
    create: { type: Types.easeInEaseOut, property: Properties.opacity },
    update: { type: Types.easeInEaseOut },
  });

/** `useState` for what opens, closes or makes room on a page: its changes are animated. */
export const useLayoutAnimationState = <Value>(
  initial: Value | (() => Value),
): [Value, Dispatch<SetStateAction<Value>>] => {
  const [value, setValue] = useState(initial);
  const animate = useCallback((next: SetStateAction<Value>) => {
    animateNextLayout();
    setValue(next);
  }, []);
  return [value, animate];
};
