import { type RefObject, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

import type { PageHead } from '#/components/page/PageHead';

import type { FareChoice } from './useFareChoice';

/** Between the head and what was opened. */
const ROOM = 12;

interface Pressed {
  view: View;
  /** Where it stood in the window. */
  from: number;
}

const getY = (view: View): number => view.getBoundingClientRect().top;

const getScrolled = (scroller: ScrollView | null): number =>
  scroller?.getNativeScrollRef()?.scrollTop ?? 0;

interface Options {
  scroller: RefObject<ScrollView | null>;
  head: PageHead;
  choice: Pick<FareChoice, 'openLeg' | 'picked'>;
}

/** Brings what was opened below the head. Until then it stays under the finger, whatever closes above it. */
export const useLeadTo = ({ scroller, head, choice: { openLeg, picked } }: Options) => {
  /** Stands at the upper end of the content. */
  const top = useRef<View>(null);
  const pressed = useRef<Pressed>(undefined);
  const hidden = head.height - head.minHeight;
  useLayoutEffect(() => {
    if (!pressed.current || !top.current) return;
    const { view, from } = pressed.current;
    pressed.current = undefined;
    const { current } = scroller;
    const y = getY(view);
    const place = y - getY(top.current);
    current?.scrollTo({ y: getScrolled(current) + y - from, animated: false });
    current?.scrollTo({ y: place + hidden - ROOM });
  }, [openLeg, picked, hidden, scroller]);
  const to = useCallback(
    (view: View | null) => {
      if (!view) return;
      // A press stops a page that still moves.
      const { current } = scroller;
      current?.scrollTo({ y: getScrolled(current), animated: false });
      pressed.current = { view, from: getY(view) };
    },
    [scroller],
  );
  return useMemo(() => ({ top, to }), [to]);
};

export type Leading = ReturnType<typeof useLeadTo>;
