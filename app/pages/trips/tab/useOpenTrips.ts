import { useEffect, useEffectEvent, useState } from 'react';

import { useStableCallback } from '#/components/page/useStableCallback';
import { animateNextLayout } from '#/components/page/motion/useLayoutAnimationState';
import { Navigation, useWhileSeen } from '#/platform/navigation';
import { linkTrip, useLinkedTrip } from '#/store/trips/linkedTrip';

const OWN_TAB = 1;

interface Options {
  /** The codes of the trips in the list. */
  codes: readonly string[];
  /** Brings an opened trip to the top of the list. */
  onOpen: (index: number) => void;
  /** The traveller has gone to another tab. */
  onLeave: () => void;
}

/** Which trips of the list are open: those that were pressed, and the one that a link leads to. */
export const useOpenTrips = ({ codes, onOpen, onLeave }: Options) => {
  const [openCodes, setOpenCodes] = useState<readonly string[]>([]);
  const open = (code: string) => {
    animateNextLayout();
    setOpenCodes((before) => [...before.filter((each) => each !== code), code]);
    onOpen(codes.indexOf(code));
  };
  const toggle = useStableCallback((code: string) => {
    if (!openCodes.includes(code)) {
      open(code);
      return;
    }
    animateNextLayout();
    setOpenCodes((before) => before.filter((each) => each !== code));
  });

  const linked = useLinkedTrip();
  const isLinkedHere = linked !== '' && codes.includes(linked);
  const openLinked = useStableCallback(() => {
    open(linked);
    linkTrip();
  });
  useWhileSeen(() => {
    if (isLinkedHere) openLinked();
  }, [isLinkedHere]);

  const leave = useEffectEvent(() => {
    setOpenCodes((before) => (before.length > 0 ? [] : before));
    onLeave();
  });
  useEffect(() => {
    const subscription = Navigation.events().registerBottomTabSelectedListener(
      ({ unselectedTabIndex }) => {
        if (unselectedTabIndex === OWN_TAB) leave();
      },
    );
    return () => subscription.remove();
  }, []);

  return { openCodes, toggle };
};
