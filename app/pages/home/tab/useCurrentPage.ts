import { useEffect, useLayoutEffect, useRef, useState } from 'react';

import { useStableCallback } from '#/components/page/useStableCallback';
import type { PagerHandle } from '#/components/layout/pager';
import { TabIndex } from '#/config/tabs';
import { getDeviceTime, onMinute } from '#/platform/clock';
import { waitForPaint } from '#/platform/idle';
import { Navigation, useScreenId, useVisibleEffect } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';

/**
 * Calls `onLeave` when the user switches from Home to another tab, or presses the Home tab again.
 * Does nothing while another screen covers Home.
 */
const useOnLeaveHome = (onLeave: () => void) => {
  const screenId = useScreenId();
  const onSelect = useEffectEvent((formerTab: number) => {
    if (formerTab === TabIndex.HOME && !Navigation.isScreenCovered(screenId)) onLeave();
  });
  const onPress = useEffectEvent((tab: number) => {
    if (tab === TabIndex.HOME && Navigation.isVisible(screenId)) onLeave();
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

const PAGE_RESET_DELAY_MS = 3_600_000;

/**
 * Returns the current page of Home and moves the pager to it. This is the page with `firstKey`
 * until the user opens another one. Home goes back to it when the user switches to another tab or
 * presses the Home tab, and one hour after the last page change. A page that the user has opened
 * stays current while other pages are added or removed.
 */
export const useCurrentPage = (keys: readonly string[], firstKey: string) => {
  const pager = useRef<PagerHandle>(null);
  /**
   * Key of the page that the user has opened. Empty for the first page, so that Home follows when
   * `firstKey` changes.
   */
  const [selectedKey, setSelectedKey] = useState('');
  const firstIndex = Math.max(keys.indexOf(firstKey), 0);
  const index = keys.includes(selectedKey) ? keys.indexOf(selectedKey) : firstIndex;
  const pagerIndex = useRef(0);
  const selectedAt = useRef(0);

  const onPageChange = useStableCallback((next: number) => {
    pagerIndex.current = next;
    selectedAt.current = getDeviceTime();
    setSelectedKey(next === firstIndex ? '' : (keys[next] ?? ''));
  });
  useLayoutEffect(() => {
    if (index === pagerIndex.current) return;
    pagerIndex.current = index;
    pager.current?.goTo(index, { animated: false });
  }, [index]);
  const syncPager = useStableCallback(() => pager.current?.goTo(index, { animated: false }));
  // A hidden pager does not move, so it catches up when Home becomes visible.
  useVisibleEffect(() => void waitForPaint().then(syncPager));

  const goToPage = useStableCallback((next: number) => {
    // The pages in between are not rendered, so the pager jumps without animation.
    const isApart = Math.abs(next - index) > 1;
    onPageChange(next);
    pager.current?.goTo(next, { animated: !isApart });
  });
  const returnToFirst = useStableCallback(() => {
    if (index !== firstIndex) goToPage(firstIndex);
  });
  useOnLeaveHome(returnToFirst);
  useEffect(
    () =>
      onMinute(() => getDeviceTime() - selectedAt.current > PAGE_RESET_DELAY_MS && returnToFirst()),
    [returnToFirst],
  );
  return { pager, index, goToPage, onPageChange };
};
