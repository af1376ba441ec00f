import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';

import type { PageHead } from '#/components/page/PageHead';

/** Between the head and what was opened. */
const ROOM = 12;

/** Another object for each press, so that the same one is led to again. */
interface Opened {
  view: View;
  /** Where it stood in the window when it was pressed. */
  from: number;
}

const getY = (view: View): number => view.getBoundingClientRect().top;

const getScrolled = (scroller: ScrollView | null): number =>
  scroller?.getNativeScrollRef()?.scrollTop ?? 0;

/** Brings what was opened below the head. Until then it stays under the finger, whatever closes above it. */
export const useLeadTo = (scroller: RefObject<ScrollView | null>, head: PageHead) => {
  /** Stands at the upper end of the content. */
  const top = useRef<View>(null);
  const [opened, setOpened] = useState<Opened>();
  const hidden = head.height - head.minHeight;
  useLayoutEffect(() => {
    const { current } = scroller;
    if (!opened || !top.current) return;
    const y = getY(opened.view);
    const place = y - getY(top.current);
    current?.scrollTo({ y: getScrolled(current) + y - opened.from, animated: false });
    current?.scrollTo({ y: place + hidden - ROOM });
  }, [opened, hidden, scroller]);
  return {
    top,
    to: (view: View | null) => {
      if (!view) return;
      // A press stops a page that still moves.
      const { current } = scroller;
      current?.scrollTo({ y: getScrolled(current), animated: false });
      setOpened({ view, from: getY(view) });
    },
  };
};

export type Leading = ReturnType<typeof useLeadTo>;
