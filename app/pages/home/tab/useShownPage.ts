import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import type { PagerHandle } from '#/components/layout/pager';
import { Navigation, useScreenEvents } from '#/platform/navigation';

/** Which page of Home is in view. Whoever comes back finds the next trip, or the card that was left for a while. */
export const useShownPage = (componentId: string, count: number) => {
  const pager = useRef<PagerHandle>(null);
  const [shown, setShown] = useState(0);
  const isStaying = useRef(false);
  // Trips end, and promotions come and go.
  const index = Math.min(shown, count - 1);

  const show = useCallback((next: number) => {
    setShown(next);
    pager.current?.goTo(next);
  }, []);
  const goToFirst = () => {
    if (!isStaying.current && index > 0) show(0);
  };

  useScreenEvents(componentId, {
    componentDidAppear: () => {
      isStaying.current = false;
    },
    componentDidDisappear: goToFirst,
  });
  const onTab = useEffectEvent(goToFirst);
  useEffect(() => {
    const subscription = Navigation.events().registerBottomTabPressedListener(() => onTab());
    return () => subscription.remove();
  }, []);

  const stay = useCallback(() => {
    isStaying.current = true;
  }, []);
  return { pager, index, show, onPage: setShown, stay };
};
