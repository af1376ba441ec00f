import { useState } from 'react';
import { type GestureResponderHandlers, PanResponder } from 'react-native';
import { useStableCallback } from '#/components/page/useStableCallback';
import { isEditingText } from './text/textInputNode';

const MIN_SPEED = 0.3;
const MAX_DRIFT = 80;
const START = 12;

/**
 * Returns the handlers for a view that can be swiped. The direction is 1 for a swipe to the right,
 * and -1 for a swipe to the left.
 */
export const useSwipe = (onSwipe: (direction: 1 | -1) => void): GestureResponderHandlers => {
  const reportSwipe = useStableCallback(onSwipe);
  const [responder] = useState(() => {
    // A gesture on the focused field selects its text instead.
    let isSelectingText = false;
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: () => (isSelectingText = false),
      onMoveShouldSetPanResponder: ({ target }, { dx, dy }) => {
        isSelectingText ||= isEditingText(target);
        return !isSelectingText && Math.abs(dx) > START && Math.abs(dx) > 2 * Math.abs(dy);
      },
      onPanResponderRelease: (_event, { vx, dx, dy }) => {
        if (Math.abs(vx) > MIN_SPEED && Math.abs(dy) < MAX_DRIFT) {
          reportSwipe(dx > 0 ? 1 : -1);
        }
      },
    });
  });
  return responder.panHandlers;
};
