import { useState } from 'react';
import { type GestureResponderHandlers, PanResponder } from 'react-native';
import { useStableCallback } from '#/components/page/useStableCallback';
import { isEditingText } from './text/textNode';

const MIN_SPEED = 0.3;
const MAX_DRIFT = 80;
const START = 12;

/** Handlers for a view that is swiped sideways: tells 1 for a swipe to the right and -1 for one to the left. */
export const useSwipe = (onSwipe: (direction: 1 | -1) => void): GestureResponderHandlers => {
  const tell = useStableCallback(onSwipe);
  const [responder] = useState(() => {
    // Who moves along the field in focus selects its text, and turns no page.
    let isInText = false;
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: () => (isInText = false),
      onMoveShouldSetPanResponder: ({ target }, { dx, dy }) => {
        isInText ||= isEditingText(target);
        return !isInText && Math.abs(dx) > START && Math.abs(dx) > 2 * Math.abs(dy);
      },
      onPanResponderRelease: (_event, { vx, dx, dy }) => {
        if (Math.abs(vx) > MIN_SPEED && Math.abs(dy) < MAX_DRIFT) {
          tell(dx > 0 ? 1 : -1);
        }
      },
    });
  });
  return responder.panHandlers;
};
