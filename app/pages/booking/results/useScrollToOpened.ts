import { type RefObject, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

import type { CollapsingHeader } from '#/components/page/CollapsingHeader';

import type { FareChoice } from './useFareSelection';

/** Space between the header and what was opened. */
const MARGIN_ABOVE = 12;

interface PressedView {
  view: View;
  /** Vertical position in the window when it was pressed. */
  pressedY: number;
}

const getY = (view: View): number => view.getBoundingClientRect().top;

const getScrollOffset = (scrollView: ScrollView | null): number =>
  scrollView?.getNativeScrollRef()?.scrollTop ?? 0;

interface Options {
  scrollRef: RefObject<ScrollView | null>;
  head: CollapsingHeader;
  choice: Pick<FareChoice, 'openLeg' | 'picked'>;
}

/**
 * Scrolls the opened flight or fare to the lower edge of the collapsed header. First it corrects
 * the scroll position, so that the pressed element does not jump when content above it closes.
 */
export const useScrollToOpened = ({ scrollRef, head, choice: { openLeg, picked } }: Options) => {
  /** Marks the upper end of the content. */
  const top = useRef<View>(null);
  const pressed = useRef<PressedView>(undefined);
  const shrinkDistance = head.height - head.minHeight;
  useLayoutEffect(() => {
    if (!pressed.current || !top.current) return;
    const { view, pressedY } = pressed.current;
    pressed.current = undefined;
    const { current } = scrollRef;
    const y = getY(view);
    const offsetInContent = y - getY(top.current);
    current?.scrollTo({ y: getScrollOffset(current) + y - pressedY, animated: false });
    current?.scrollTo({ y: offsetInContent + shrinkDistance - MARGIN_ABOVE });
  }, [openLeg, picked, shrinkDistance, scrollRef]);
  const to = useCallback(
    (view: View | null) => {
      if (!view) return;
      // Stops a scroll animation that is still running.
      const { current } = scrollRef;
      current?.scrollTo({ y: getScrollOffset(current), animated: false });
      pressed.current = { view, pressedY: getY(view) };
    },
    [scrollRef],
  );
  return useMemo(() => ({ top, to }), [to]);
};

export type ScrollToOpened = ReturnType<typeof useScrollToOpened>;
