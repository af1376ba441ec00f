import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { useStableCallback } from '#/components/page/useStableCallback';
import type { PagerHandle } from '#/components/layout/pager';
import { Navigation, useScreenEvents } from '#/platform/navigation';

const FIRST = { index: 0, key: '' };

/**
 * Which page of Home is in view. Whoever comes back finds the next trip, or the card that was left for a while.
 * Trips end and new ones arrive: who looks at a later page stays there, wherever it stands then.
 */
export const useShownPage = (keys: readonly string[]) => {
  const pager = useRef<PagerHandle>(null);
  const [shown, setShown] = useState(FIRST);
  const isStaying = useRef(false);
  const index = shown.index === 0 ? 0 : Math.max(keys.indexOf(shown.key), 0);

  const onPage = useStableCallback((next: number) =>
    setShown({ index: next, key: keys[next] ?? '' }),
  );
  const follow = useEffectEvent(() => {
    if (index === shown.index) return;
    onPage(index);
    pager.current?.goTo(index, true);
  });
  useLayoutEffect(() => follow(), [index]);

  const show = useStableCallback((next: number) => {
    // The pages between two that lie apart are not drawn.
    const isApart = Math.abs(next - index) > 1;
    onPage(next);
    pager.current?.goTo(next, isApart);
  });
  const goToFirst = () => {
    if (!isStaying.current && index > 0) show(0);
  };

  useScreenEvents({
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

  const stay = useStableCallback(() => {
    isStaying.current = true;
  });
  return { pager, index, show, onPage, stay };
};
