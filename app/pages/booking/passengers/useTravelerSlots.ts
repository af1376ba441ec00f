import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';

import type { PagerHandle } from '#/components/layout/pager';
import { findEmptySlot } from '#/models/booking/travelerSlots';
import { useScreenEvents } from '#/platform/navigation';
import { getBookingDepartingDate } from '#/store/bookingResults';
import { needsCubaTravelPurpose, getTravelerSlots } from '#/store/bookingTravelers';

import { validateRules } from './ageRules';
import { findProblems } from './problems';

/** Who takes the places of the booking, and which one is in view. After each traveller it is the next empty one. */
export const useTravelerSlots = () => {
  const slots = useSelector(getTravelerSlots);
  const departure = useSelector(getBookingDepartingDate);
  const asksPurpose = useSelector(needsCubaTravelPurpose);
  const problems = findProblems(slots, { departure, needsCubaTravelPurpose: asksPurpose });
  const empty = findEmptySlot(slots);
  const [active, setActive] = useState(0);
  const pager = useRef<PagerHandle>(null);

  const show = (index: number) => {
    pager.current?.goToAndFocus(index);
    setActive(index);
  };
  const isReady = Boolean(slots[active]?.selectedPassenger) && problems[active]?.length === 0;
  useScreenEvents({
    componentDidAppear: () => {
      if (isReady && empty >= 0) show(empty);
    },
  });
  return {
    slots,
    problems,
    active,
    pager,
    setActive,
    show,
    /** Nothing is missing of the traveller in view. */
    isReady,
    isFull: empty < 0,
    areAccompanied: validateRules(slots, departure),
    /** The first place that needs somebody; -1 where everybody can go on. */
    firstIncompleteSlot: empty >= 0 ? empty : problems.findIndex((found) => found.length > 0),
  };
};
