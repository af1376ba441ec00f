import { useEffect, useLayoutEffect, useRef, useState } from 'react';

import { useStableCallback } from '#/components/page/useStableCallback';
import type { PagerHandle } from '#/components/layout/pager';
import { TabIndex } from '#/config/tabs';
import { getDeviceTime, onMinute } from '#/platform/clock';
import { waitForPaint } from '#/platform/idle';
import { Navigation, useScreenId, useVisibleEffect } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';

/** Calls `leave` when the traveller goes from Home itself to another tab, or presses Home's own once more. */
const useOnLeaveHome = (leave: () => void) => {
  const screenId = useScreenId();
  const onSelect = useEffectEvent((formerTab: number) => {
    if (formerTab === TabIndex.HOME && !Navigation.isScreenCovered(screenId)) leave();
  });
  const onPress = useEffectEvent((tab: number) => {
    if (tab === TabIndex.HOME && Navigation.isVisible(screenId)) leave();
  });
  useEffect(() => {
    const events = Navigation.events();
    const subscriptions = [
      events.registerBottomTabSelectedListener(({ unselectedTabIndex }) =>
        onSelect(unselectedTabIndex),
      ),
      events.registerBottomTabPressedListener(({ tabIndex }) => onPress(tabIndex)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
};

/** So long Home stays on the page that somebody has gone to, in milliseconds: in the morning another flight is next. */
const PAGE_RESET_DELAY_MS = 3_600_000;

/**
 * Which page of Home is in view: at the start, for who comes back from another tab, and an hour after somebody has gone
 * to another page, the one with `firstKey`. Whoever comes back from what they opened on a page finds that page. Trips
 * end and new ones arrive: who has gone to another page stays there, wherever it stands then.
 */
export const useCurrentPage = (keys: readonly string[], firstKey: string) => {
  const pager = useRef<PagerHandle>(null);
  /** The page that somebody has gone to; none for the first one, whichever that is. */
  const [chosen, setChosen] = useState('');
  const first = Math.max(keys.indexOf(firstKey), 0);
  const index = keys.includes(chosen) ? keys.indexOf(chosen) : first;
  /** Where the pager stands by itself. */
  const place = useRef(0);
  const chosenAt = useRef(0);

  const onPageChange = useStableCallback((next: number) => {
    place.current = next;
    chosenAt.current = getDeviceTime();
    setChosen(next === first ? '' : (keys[next] ?? ''));
  });
  useLayoutEffect(() => {
    if (index === place.current) return;
    place.current = index;
    pager.current?.goTo(index, true);
  }, [index]);
  const settle = useStableCallback(() => pager.current?.goTo(index, true));
  // While it is hidden, it does not turn.
  useVisibleEffect(() => void waitForPaint().then(settle));

  const show = useStableCallback((next: number) => {
    // The pages between two that lie apart are not drawn.
    const isApart = Math.abs(next - index) > 1;
    onPageChange(next);
    pager.current?.goTo(next, isApart);
  });
  const turnBack = useStableCallback(() => {
    if (index !== first) show(first);
  });
  useOnLeaveHome(turnBack);
  useEffect(
    () => onMinute(() => getDeviceTime() - chosenAt.current > PAGE_RESET_DELAY_MS && turnBack()),
    [turnBack],
  );
  return { pager, index, show, onPageChange };
};
