import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';

import { useStableCallback } from '#/components/page/useStableCallback';
import { animateNextLayout } from '#/components/page/motion/useLayoutAnimationState';
import { waitForPaint } from '#/platform/idle';
import { Navigation, useScreenId, useVisibleEffect } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { removeAncillaries } from '#/store/api/cartActions';
import { setLinkedTrip, useLinkedTrip } from '#/store/trips/linkedTrip';

const MY_TRIPS_TAB_INDEX = 1;

interface Options {
  codes: readonly string[];
  onToggle: (index: number) => void;
  onLeaveTab: () => void;
}

/** Trips are open that the user has pressed, and the one that a link leads to. */
export const useOpenTrips = ({ codes, onToggle, onLeaveTab }: Options) => {
  const [openCodes, setOpenCodes] = useState<readonly string[]>([]);
  const dispatch = useDispatch();
  const setOpen = (code: string, isOpen: boolean) => {
    // The stored ancillaries belong to another trip. Removing them changes nothing on this screen,
    // so it can wait.
    void waitForPaint().then(() => dispatch(removeAncillaries()));
    animateNextLayout();
    setOpenCodes((before) => {
      const others = before.filter((each) => each !== code);
      return isOpen ? [...others, code] : others;
    });
    onToggle(codes.indexOf(code));
  };
  const toggle = useStableCallback((code: string) => setOpen(code, !openCodes.includes(code)));

  const linkedCode = useLinkedTrip();
  const isLinkedInList = linkedCode !== '' && codes.includes(linkedCode);
  const openLinked = useStableCallback(() => {
    if (!isLinkedInList) return;
    setOpen(linkedCode, true);
    setLinkedTrip();
  });
  useVisibleEffect(() => {
    // The list knows the positions of its rows only once it has rendered trips that closed while
    // another tab was open.
    if (isLinkedInList) void waitForPaint().then(openLinked);
  }, [isLinkedInList]);

  const screenId = useScreenId();
  const reset = useEffectEvent(() => {
    setOpenCodes((before) => (before.length > 0 ? [] : before));
    onLeaveTab();
  });
  useEffect(() => {
    /**
     * Waits until the other tab is visible. If the user has already returned by then, the trips
     * stay open.
     */
    const resetWhenHidden = async () => {
      await waitForPaint();
      if (!Navigation.isVisible(screenId)) reset();
    };
    const subscription = Navigation.events().registerBottomTabSelectedListener(
      ({ unselectedTabIndex }) => {
        if (unselectedTabIndex === MY_TRIPS_TAB_INDEX) void resetWhenHidden();
      },
    );
    return () => subscription.remove();
  }, [screenId]);

  return { openCodes, toggle };
};
