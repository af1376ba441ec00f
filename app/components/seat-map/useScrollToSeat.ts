import { useCallback, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

import type { PositionedSeat } from './seatPositions';

/** Room around a seat that is scrolled to. */
const MARGIN = 24;

interface Measured {
  offset: number;
  height: number;
  cabin: number;
}

interface ScrollTarget {
  seat: PositionedSeat;
  /** Until the panel closes. */
  staysInView: boolean;
}

/**
 * Begins with the seat `start`, scrolls once to a seat that is shown, and keeps one that was pressed right above the
 * panel about it, whose arrow points there. The sizes of rows are known; only where their sections begin is measured.
 */
export const useScrollToSeat = (
  pressed?: PositionedSeat,
  shown?: PositionedSeat,
  start?: PositionedSeat,
  /** What floats over the top of the map takes so much of it. */
  covered = 0,
) => {
  const scrollRef = useRef<ScrollView>(null);
  const measured = useRef<Partial<Measured>>({});
  const sections = useRef<number[]>([]);
  const goal = useRef<ScrollTarget | undefined>(start && { seat: start, staysInView: false });

  const scroll = useCallback(() => {
    const { offset = 0, height, cabin } = measured.current;
    const section = sections.current[goal.current?.seat.section ?? -1];
    if (!goal.current || !height || cabin === undefined || section === undefined) return;
    const { seat, staysInView } = goal.current;
    const top = cabin + section + seat.top;
    const begin = top - MARGIN - covered;
    const end = top + seat.height + MARGIN;
    if (staysInView || end > offset + height) scrollRef.current?.scrollTo({ y: end - height });
    else if (begin < offset) scrollRef.current?.scrollTo({ y: begin });
    if (!staysInView) goal.current = undefined;
  }, [covered]);

  useEffect(() => {
    if (!shown) return;
    goal.current = { seat: shown, staysInView: false };
    scroll();
  }, [shown, scroll]);
  useEffect(() => {
    if (!pressed) return;
    goal.current = { seat: pressed, staysInView: true };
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
  return { scrollRef, measure, measureSection };
};
