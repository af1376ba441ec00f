import { type RefObject, useEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';

import type { PageHead } from '#/components/page/PageHead';

/** Between the head and what was opened. */
const ROOM = 12;

interface Target {
  of: RefObject<View | null>;
  /** How far down in it. */
  offset: number;
}

/** Brings what was opened below the head: something else may have closed above it. */
export const useLeadTo = (scroller: RefObject<ScrollView | null>, head: PageHead) => {
  /** Stands at the upper end of the content. */
  const top = useRef<View>(null);
  const flight = useRef<View>(null);
  const fares = useRef<View>(null);
  const [target, setTarget] = useState<Target>();
  const hidden = head.height - head.minHeight;
  useEffect(() => {
    target?.of.current?.measureInWindow((_left, y) =>
      top.current?.measureInWindow((_topLeft, topY) =>
        scroller.current?.scrollTo({ y: y - topY + target.offset + hidden - ROOM }),
      ),
    );
  }, [target, hidden, scroller]);
  return {
    top,
    flight,
    fares,
    toFlight: () => setTarget({ of: flight, offset: 0 }),
    toFare: (offset = 0) => setTarget({ of: fares, offset }),
  };
};

export type Leading = ReturnType<typeof useLeadTo>;
