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
  /** The codes of the trips in the list. */
  codes: readonly string[];
  /** Brings a trip that has opened or closed to the top of the list. */
  onToggle: (index: number) => void;
  /** The traveller has gone to another tab. */
  onLeaveTab: () => void;
}

/** Which trips of the list are open: those that were pressed, and the one that a link leads to. */
export const useOpenTrips = ({ codes, onToggle, onLeaveTab }: Options) => {
  const [openCodes, setOpenCodes] = useState<readonly string[]>([]);
  const dispatch = useDispatch();
  const move = (code: string, isOpen: boolean) => {
    // The extras on offer were those of another trip. Nothing of them shows here.
    void waitForPaint().then(() => dispatch(removeAncillaries()));
    animateNextLayout();
    setOpenCodes((before) => {
      const others = before.filter((each) => each !== code);
      return isOpen ? [...others, code] : others;
    });
    onToggle(codes.indexOf(code));
  };
  const toggle = useStableCallback((code: string) => move(code, !openCodes.includes(code)));

  const linked = useLinkedTrip();
  const isLinkedHere = linked !== '' && codes.includes(linked);
  const openLinked = useStableCallback(() => {
    if (!isLinkedHere) return;
    move(linked, true);
    setLinkedTrip();
  });
  useVisibleEffect(() => {
    // The list knows where trips stand that closed while another tab was open only once it has drawn them.
    if (isLinkedHere) void waitForPaint().then(openLinked);
  }, [isLinkedHere]);

  const screenId = useScreenId();
  const leave = useEffectEvent(() => {
    setOpenCodes((before) => (before.length > 0 ? [] : before));
    onLeaveTab();
  });
  useEffect(() => {
    /** The other tab is to be seen first. Who is back by then finds the trips as they were. */
    const leaveUnseen = async () => {
      await waitForPaint();
      if (!Navigation.isVisible(screenId)) leave();
    };
    const subscription = Navigation.events().registerBottomTabSelectedListener(
      ({ unselectedTabIndex }) => {
        if (unselectedTabIndex === MY_TRIPS_TAB_INDEX) void leaveUnseen();
      },
    );
    return () => subscription.remove();
  }, [screenId]);

  return { openCodes, toggle };
};
