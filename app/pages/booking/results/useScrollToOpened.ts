import { type RefObject, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

import type { CollapsingHeader } from '#/components/page/CollapsingHeader';

import type { FareChoice } from './useFareSelection';

/** Between the head and what was opened. */
const MARGIN_ABOVE = 12;

interface PressedView {
  view: View;
  /** Where it stood in the window. */
  from: number;
}

const getY = (view: View): number => view.getBoundingClientRect().top;

const getScrollOffset = (scroller: ScrollView | null): number =>
  scroller?.getNativeScrollRef()?.scrollTop ?? 0;

interface Options {
  scrollRef: RefObject<ScrollView | null>;
  head: CollapsingHeader;
  choice: Pick<FareChoice, 'openLeg' | 'picked'>;
}

/** Brings what was opened below the head. Until then it stays under the finger, whatever closes above it. */
export const useScrollToOpened = ({ scrollRef, head, choice: { openLeg, picked } }: Options) => {
  /** Stands at the upper end of the content. */
  const top = useRef<View>(null);
  const pressed = useRef<PressedView>(undefined);
  const hidden = head.height - head.minHeight;
  useLayoutEffect(() => {
    if (!pressed.current || !top.current) return;
    const { view, from } = pressed.current;
    pressed.current = undefined;
    const { current } = scrollRef;
    const y = getY(view);
    const place = y - getY(top.current);
    current?.scrollTo({ y: getScrollOffset(current) + y - from, animated: false });
    current?.scrollTo({ y: place + hidden - MARGIN_ABOVE });
  }, [openLeg, picked, hidden, scrollRef]);
  const to = useCallback(
    (view: View | null) => {
      if (!view) return;
      // A press stops a page that still moves.
      const { current } = scrollRef;
      current?.scrollTo({ y: getScrollOffset(current), animated: false });
      pressed.current = { view, from: getY(view) };
    },
    [scrollRef],
  );
  return useMemo(() => ({ top, to }), [to]);
};

export type ScrollToOpened = ReturnType<typeof useScrollToOpened>;
