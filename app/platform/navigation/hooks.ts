import { createContext, useContext, useEffect, useRef, useSyncExternalStore } from 'react';

import { waitForPaint } from '#/platform/idle';
import { useEffectEvent } from '#/platform/useEffectEvent';

import type { BackPressListener, BoundScreen, ButtonPress, ScreenEvent } from './events';
import { type DismissBlocker, blockDismiss } from './dismissBlockers';
import { Navigation } from './Navigation';

/** The id of the screen that a component belongs to. */
export const ScreenIdContext = createContext('');

export const useScreenId = (): string => useContext(ScreenIdContext);

/** Whether a person can see the screen that the component belongs to. */
export const useIsScreenVisible = (): boolean => {
  const screenId = useScreenId();
  const isSeen = () => Navigation.isVisible(screenId);
  return useSyncExternalStore(Navigation.subscribe, isSeen, isSeen);
};

const isOnTop = (screenId: string): boolean =>
  !Navigation.isOpen(screenId) || Navigation.getTopScreenId() === screenId;

/**
 * Runs `start` each time that somebody comes to see the screen, or that a reason changes meanwhile, and what it
 * answers once that is over. Unlike an effect upon `useIsScreenVisible` it draws nothing anew. As with an effect, the reasons
 * are all that `start` goes by.
 */
export const useVisibleEffect = (
  start: () => (() => void) | void,
  reasons: readonly unknown[] = [],
): void => {
  const screenId = useScreenId();
  useEffect(() => {
    let isSeen = false;
    let end: (() => void) | void;
    const follow = (isThere = Navigation.isVisible(screenId)) => {
      if (isThere === isSeen) return;
      isSeen = isThere;
      if (isSeen) end = start();
      else end?.();
    };
    follow();
    const unsubscribe = Navigation.subscribe(() => follow());
    return () => {
      unsubscribe();
      follow(false);
    };
    // The caller knows the reasons.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [screenId, ...reasons]);
};

/**
 * Runs `tell` once somebody sees what the component shows, and anew each time that it is shown again. A hidden tab is
 * drawn long before that, and may be rendered again as it is opened.
 */
export const useImpression = (tell: () => void, isShown = true): void => {
  const screenId = useScreenId();
  const onSight = useEffectEvent(tell);
  const isTold = useRef(false);
  useEffect(() => {
    let isOver = false;
    const look = async () => {
      if (isTold.current === isShown || !Navigation.isVisible(screenId)) return;
      await waitForPaint();
      if (isTold.current === isShown || isOver) return;
      isTold.current = isShown;
      if (isShown) onSight();
    };
    void look();
    const unsubscribe = Navigation.subscribe(() => void look());
    return () => {
      isOver = true;
      unsubscribe();
    };
  }, [screenId, isShown]);
};

/** Whether no other screen lies over the one that the component belongs to, be it see-through. */
export const useIsOnTop = (): boolean => {
  const screenId = useScreenId();
  const read = () => isOnTop(screenId);
  return useSyncExternalStore(Navigation.subscribe, read, read);
};

/** Tells a component when its screen comes into view, leaves it, and when a button of its bar is pressed. */
export const useScreenEvents = (screen: BoundScreen): void => {
  const screenId = useScreenId();
  const onAppear = useEffectEvent((event: ScreenEvent) => screen.componentDidAppear?.(event));
  const onDisappear = useEffectEvent((event: ScreenEvent) => screen.componentDidDisappear?.(event));
  const onPress = useEffectEvent((event: ButtonPress) => screen.navigationButtonPressed?.(event));
  useEffect(() => {
    const bound = {
      componentDidAppear: onAppear,
      componentDidDisappear: onDisappear,
      navigationButtonPressed: onPress,
    };
    const subscription = Navigation.events().bindComponent(bound, screenId);
    // A screen that closes is told so right after it has gone.
    return () => queueMicrotask(() => subscription.remove());
  }, [screenId]);
};

/**
 * Hears Android's back button, the browser's and Escape before the host does, while the component is
 * mounted and no other screen lies over its own. The listener answers true when it has dealt with the press.
 */
export const useBackPress = (listener: BackPressListener): void => {
  const screenId = useScreenId();
  const onBack = useEffectEvent(() => isOnTop(screenId) && listener());
  useEffect(() => {
    const subscription = Navigation.events().registerBackPressListener(() => onBack());
    return () => subscription.remove();
  }, []);
};

/** Lets Back, and the arrow in the bar, close a dialog or a panel inside a screen, while it is open and in view. */
export const useBackToClose = (isOpen: boolean, close: () => void): void => {
  const onClose = useEffectEvent(close);
  const isInView = useIsOnTop() && isOpen;
  useEffect(() => (isInView ? Navigation.registerPanel(() => onClose()) : undefined), [isInView]);
};

/** Keeps the window that the component belongs to from being closed for something else, while there is a reason. */
export const usePreventDismiss = (hold: DismissBlocker | false): void => {
  const screenId = useScreenId();
  useEffect(() => (hold ? blockDismiss(screenId, hold) : undefined), [screenId, hold]);
};
