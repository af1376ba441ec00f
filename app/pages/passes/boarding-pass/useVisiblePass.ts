import { useLayoutEffect, useRef, useState } from 'react';

import type { PagerHandle } from '#/components/layout/pager';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import { useEffectEvent } from '#/platform/useEffectEvent';

import { findPassIndex } from './findPassIndex';

interface Options {
  passes: readonly BoardingPassUIModel[];
  /** Whose pass is in view until somebody goes to another one. */
  firstTicketNumber?: string;
  /** The flight that is boarded next. */
  segmentCode?: string;
}

/**
 * Which of the passes is in view. Whoever looks at one keeps it when others of the party check in, whose passes come
 * before it. Who has landed halfway, with the last pass still open, needs the next one.
 */
export const useVisiblePass = ({ passes, firstTicketNumber, segmentCode }: Options) => {
  const pager = useRef<PagerHandle>(null);
  /** The pass that somebody has gone to, and the flight that was next at that time. */
  const [chosen, setChosen] = useState<{ pass?: BoardingPassUIModel; next?: string }>();
  const isStillNext = chosen?.next === segmentCode;
  const index = findPassIndex(passes, {
    ticketNumber: chosen ? chosen.pass?.ticketNumber : firstTicketNumber,
    segmentCode: (isStillNext && chosen?.pass?.segmentStatus?.segment.segmentCode) || segmentCode,
  });

  const bringIntoView = useEffectEvent(() => pager.current?.goTo(index, true));
  useLayoutEffect(() => void bringIntoView(), [segmentCode, passes.length]);

  const setVisiblePass = (place: number) => setChosen({ pass: passes[place], next: segmentCode });
  const show = (place: number) => {
    setVisiblePass(place);
    pager.current?.goTo(place);
  };
  return { pager, index, setVisiblePass, show };
};
