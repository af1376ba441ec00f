import { type RefObject, useEffect, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';

import type { PageHead } from '#/components/page/PageHead';

/** Between the head and what was opened. */
const ROOM = 12;

/** Another object for each press, so that the same one is led to again. */
interface Target {
  of: RefObject<View | null>;
}

/** Brings what was opened below the head: something else may have closed above it. */
export const useLeadTo = (scroller: RefObject<ScrollView | null>, head: PageHead) => {
  /** Stands at the upper end of the content. */
  const top = useRef<View>(null);
  const flight = useRef<View>(null);
  const fare = useRef<View>(null);
  const [target, setTarget] = useState<Target>();
  const hidden = head.height - head.minHeight;
  useEffect(() => {
    target?.of.current?.measureInWindow((_left, y) =>
      top.current?.measureInWindow((_topLeft, topY) =>
        scroller.current?.scrollTo({ y: y - topY + hidden - ROOM }),
      ),
    );
  }, [target, hidden, scroller]);
  return {
    top,
    flight,
    fare,
    toFlight: () => setTarget({ of: flight }),
    toFare: () => setTarget({ of: fare }),
  };
};

export type Leading = ReturnType<typeof useLeadTo>;
