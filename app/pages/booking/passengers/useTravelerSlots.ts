import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import type { PagerHandle } from '#/components/layout/pager';
import { findEmptySlot } from '#/models/booking/travelerSlots';
import { useScreenEvents } from '#/platform/navigation';
import { getBookingDepartingDate } from '#/store/booking/bookingResults';
import { needsCubaTravelPurpose, getTravelerSlots } from '#/store/booking/bookingTravelers';

import { validateRules } from './ageRules';
import { findProblems } from './findProblems';

/**
 * Returns the slots and which of them is active. If the user comes back after filling one, the next
 * empty slot becomes active.
 */
export const useTravelerSlots = () => {
  const slots = useSelector(getTravelerSlots);
  const departure = useSelector(getBookingDepartingDate);
  const needsPurpose = useSelector(needsCubaTravelPurpose);
  const problems = findProblems(slots, { departure, needsCubaTravelPurpose: needsPurpose });
  const emptySlot = findEmptySlot(slots);
  const [active, setActive] = useState(0);
  const pager = useRef<PagerHandle>(null);

  const goToSlot = (index: number) => {
    pager.current?.goToAndFocus(index);
    setActive(index);
  };
  const isReady = Boolean(slots[active]?.selectedPassenger) && problems[active]?.length === 0;
  useScreenEvents({
    componentDidAppear: () => {
      if (isReady && emptySlot >= 0) goToSlot(emptySlot);
    },
  });
  return {
    slots,
    problems,
    active,
    pager,
    setActive,
    goToSlot,
    isReady,
    isFull: emptySlot < 0,
    areAccompanied: validateRules(slots, departure),
    firstIncompleteSlot:
      emptySlot >= 0 ? emptySlot : problems.findIndex((slotProblems) => slotProblems.length > 0),
  };
};
