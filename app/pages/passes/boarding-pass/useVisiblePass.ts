import { useLayoutEffect, useRef, useState } from 'react';

import type { PagerHandle } from '#/components/layout/pager';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';
import { useEffectEvent } from '#/platform/useEffectEvent';

import { findPassIndex } from './findPassIndex';

interface Options {
  passes: readonly BoardingPassUIModel[];
  firstTicketNumber?: string;
  segmentCode?: string;
}

/**
 * Returns the index of the visible pass. A pass that the user has opened stays visible when other
 * travelers check in, although their passes come before it. Once the first flight has landed, the
 * pass for the next one is shown.
 */
export const useVisiblePass = ({ passes, firstTicketNumber, segmentCode }: Options) => {
  const pager = useRef<PagerHandle>(null);
  /** The pass that the user has opened, and the flight that was next at that time. */
  const [selection, setSelection] = useState<{ pass?: BoardingPassUIModel; next?: string }>();
  const isStillNext = selection?.next === segmentCode;
  const index = findPassIndex(passes, {
    ticketNumber: selection ? selection.pass?.ticketNumber : firstTicketNumber,
    segmentCode:
      (isStillNext && selection?.pass?.segmentStatus?.segment.segmentCode) || segmentCode,
  });

  const scrollToVisiblePass = useEffectEvent(() => pager.current?.goTo(index, { animated: false }));
  useLayoutEffect(() => void scrollToVisiblePass(), [segmentCode, passes.length]);

  const setVisiblePass = (passIndex: number) =>
    setSelection({ pass: passes[passIndex], next: segmentCode });
  const scrollToPass = (passIndex: number) => {
    setVisiblePass(passIndex);
    pager.current?.goTo(passIndex);
  };
  return { pager, index, setVisiblePass, scrollToPass };
};
