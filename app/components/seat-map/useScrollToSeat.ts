import { useCallback, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

import type { PositionedSeat } from './seatPositions';

const MARGIN = 24;

interface Measured {
  offset: number;
  height: number;
  cabin: number;
}

interface ScrollTarget {
  seat: PositionedSeat;
  /** Keeps the seat directly above its panel until that closes. */
  staysInView: boolean;
}

/**
 * Scrolls the map to the seat `start` at first, and later once to each new `shown` seat. A pressed
 * seat stays directly above its panel, whose arrow points to it. The heights of rows are known, so
 * only the positions of the sections are measured.
 */
export const useScrollToSeat = (
  pressed?: PositionedSeat,
  shown?: PositionedSeat,
  start?: PositionedSeat,
  covered = 0,
) => {
  const scrollRef = useRef<ScrollView>(null);
  const measured = useRef<Partial<Measured>>({});
  const sections = useRef<number[]>([]);
  const target = useRef<ScrollTarget | undefined>(start && { seat: start, staysInView: false });

  const scroll = useCallback(() => {
    const { offset = 0, height, cabin } = measured.current;
    const section = sections.current[target.current?.seat.section ?? -1];
    if (!target.current || !height || cabin === undefined || section === undefined) return;
    const { seat, staysInView } = target.current;
    const top = cabin + section + seat.top;
    const begin = top - MARGIN - covered;
    const end = top + seat.height + MARGIN;
    if (staysInView || end > offset + height) scrollRef.current?.scrollTo({ y: end - height });
    else if (begin < offset) scrollRef.current?.scrollTo({ y: begin });
    if (!staysInView) target.current = undefined;
  }, [covered]);

  useEffect(() => {
    if (!shown) return;
    target.current = { seat: shown, staysInView: false };
    scroll();
  }, [shown, scroll]);
  useEffect(() => {
    if (!pressed) return;
    target.current = { seat: pressed, staysInView: true };
    // Wait a frame: the last scroll event before the press may not have arrived yet.
    const frame = requestAnimationFrame(scroll);
    return () => {
      cancelAnimationFrame(frame);
      target.current = undefined;
    };
  }, [pressed, scroll]);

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
