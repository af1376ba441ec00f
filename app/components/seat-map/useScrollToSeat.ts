import { useCallback, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

import type { PlacedSeat } from './seatPlaces';

/** Room around a seat that is scrolled to. */
const MARGIN = 24;

interface Measured {
  offset: number;
  height: number;
  cabin: number;
}

interface Goal {
  seat: PlacedSeat;
  /** Until the panel closes. */
  isLasting: boolean;
}

/**
 * Begins with the seat `start`, scrolls once to a seat that is shown, and keeps one that was pressed right above the
 * panel about it, whose arrow points there. The sizes of rows are known; only where their sections begin is measured.
 */
export const useScrollToSeat = (
  pressed?: PlacedSeat,
  shown?: PlacedSeat,
  start?: PlacedSeat,
  /** What floats over the top of the map takes so much of it. */
  covered = 0,
) => {
  const scroller = useRef<ScrollView>(null);
  const measured = useRef<Partial<Measured>>({});
  const sections = useRef<number[]>([]);
  const goal = useRef<Goal | undefined>(start && { seat: start, isLasting: false });

  const scroll = useCallback(() => {
    const { offset = 0, height, cabin } = measured.current;
    const section = sections.current[goal.current?.seat.section ?? -1];
    if (!goal.current || !height || cabin === undefined || section === undefined) return;
    const { seat, isLasting } = goal.current;
    const top = cabin + section + seat.top;
    const begin = top - MARGIN - covered;
    const end = top + seat.height + MARGIN;
    if (isLasting || end > offset + height) scroller.current?.scrollTo({ y: end - height });
    else if (begin < offset) scroller.current?.scrollTo({ y: begin });
    if (!isLasting) goal.current = undefined;
  }, [covered]);

  useEffect(() => {
    if (!shown) return;
    goal.current = { seat: shown, isLasting: false };
    scroll();
  }, [shown, scroll]);
  useEffect(() => {
    if (!pressed) return;
    goal.current = { seat: pressed, isLasting: true };
    // By then the map has told how far it was scrolled right before the press.
    const frame = requestAnimationFrame(scroll);
    return () => {
      cancelAnimationFrame(frame);
      goal.current = undefined;
    };
  }, [pressed, scroll]);

  /** Takes over what was measured. */
  const measure = useCallback(
    (change: Partial<Measured>) => {
      Object.assign(measured.current, change);
      if (!('offset' in change)) scroll();
    },
    [scroll],
  );
  const measureSection = useCallback(
    (index: number, top: number) => {
      sections.current[index] = top;
      scroll();
    },
    [scroll],
  );
  return { scroller, measure, measureSection };
};
