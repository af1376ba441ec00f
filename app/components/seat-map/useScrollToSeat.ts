import { useCallback, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

import type { PlacedSeat } from './seatPlaces';

/** Room around a seat that is scrolled to. */
const MARGIN = 24;

/**
 * Keeps a seat in view: when it is another one, and when the panel that tells about it takes room from the map.
 * The sizes of rows are known; only where their sections begin is measured.
 */
export const useScrollToSeat = (seat: PlacedSeat | undefined) => {
  const scroller = useRef<ScrollView>(null);
  const measured = useRef({ offset: 0, height: 0, cabin: 0, sections: [] as number[] });

  const bringIntoView = useCallback(() => {
    const { offset, height, cabin, sections } = measured.current;
    const section = sections[seat?.section ?? -1];
    if (!seat || section === undefined || !height) return;
    const begin = cabin + section + seat.top - MARGIN;
    const end = begin + seat.height + 2 * MARGIN;
    if (begin < offset) scroller.current?.scrollTo({ y: begin });
    else if (end > offset + height) scroller.current?.scrollTo({ y: end - height });
  }, [seat]);
  useEffect(bringIntoView, [bringIntoView]);

  /** Takes over what was measured. */
  const measure = useCallback(
    (change: Partial<Omit<typeof measured.current, 'sections'>>) => {
      Object.assign(measured.current, change);
      if (!('offset' in change)) bringIntoView();
    },
    [bringIntoView],
  );
  const measureSection = (index: number, top: number) => {
    measured.current.sections[index] = top;
    bringIntoView();
  };
  return { scroller, measure, measureSection };
};
