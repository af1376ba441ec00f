import { createContext, useContext, useEffect, useRef, useSyncExternalStore } from 'react';

import { waitForPaint } from '#/platform/idle';
import { useEffectEvent } from '#/platform/useEffectEvent';

import type { BackPressListener, BoundScreen, ButtonPress, ScreenEvent } from './events';
import { type DismissBlocker, blockDismiss } from './dismissBlockers';
import { Navigation } from './Navigation';

export const ScreenIdContext = createContext('');

export const useScreenId = (): string => useContext(ScreenIdContext);

export const useIsScreenVisible = (): boolean => {
  const screenId = useScreenId();
  const isVisible = () => Navigation.isVisible(screenId);
  return useSyncExternalStore(Navigation.subscribe, isVisible, isVisible);
};

const isOnTop = (screenId: string): boolean =>
  !Navigation.isOpen(screenId) || Navigation.getTopScreenId() === screenId;

/**
 * Runs `start` whenever the screen becomes visible, or a dependency changes while it is. Runs the
 * function that `start` returned when that ends. Unlike an effect that depends on
 * `useIsScreenVisible`, it does not render the component again.
 */
export const useVisibleEffect = (
  start: () => (() => void) | void,
  dependencies: readonly unknown[] = [],
): void => {
  const screenId = useScreenId();
  useEffect(() => {
    let isRunning = false;
    let end: (() => void) | void;
    const update = (isVisible = Navigation.isVisible(screenId)) => {
      if (isVisible === isRunning) return;
      isRunning = isVisible;
      if (isRunning) end = start();
      else end?.();
    };
    update();
    const unsubscribe = Navigation.subscribe(() => update());
    return () => {
      unsubscribe();
      update(false);
    };
    // The caller lists the dependencies.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [screenId, ...dependencies]);
};

/**
 * Calls `onImpression` when the user first sees the component, and each time that `isShown` becomes
 * true again. A hidden tab is mounted long before the user opens it.
 */
export const useImpression = (onImpression: () => void, isShown = true): void => {
  const screenId = useScreenId();
  const notify = useEffectEvent(onImpression);
  const wasShown = useRef(false);
  useEffect(() => {
    let isUnmounted = false;
    const check = async () => {
      if (wasShown.current === isShown || !Navigation.isVisible(screenId)) return;
      await waitForPaint();
      if (wasShown.current === isShown || isUnmounted) return;
      wasShown.current = isShown;
      if (isShown) notify();
    };
    void check();
    const unsubscribe = Navigation.subscribe(() => void check());
    return () => {
      isUnmounted = true;
      unsubscribe();
    };
  }, [screenId, isShown]);
};

export const useIsOnTop = (): boolean => {
  const screenId = useScreenId();
  const getIsOnTop = () => isOnTop(screenId);
  return useSyncExternalStore(Navigation.subscribe, getIsOnTop, getIsOnTop);
};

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
    return () => queueMicrotask(() => subscription.remove());
  }, [screenId]);
};

/**
 * Calls `listener` for Android's back button, the browser's Back and Escape, while no other screen
 * is above this one. It returns true if it has handled the press; otherwise, the screen closes.
 */
export const useBackPress = (listener: BackPressListener): void => {
  const screenId = useScreenId();
  const onBack = useEffectEvent(() => isOnTop(screenId) && listener());
  useEffect(() => {
    const subscription = Navigation.events().registerBackPressListener(() => onBack());
    return () => subscription.remove();
  }, []);
};

/** Lets Back, and the arrow in the top bar, close a dialog or panel inside a screen. */
export const useBackToClose = (isOpen: boolean, close: () => void): void => {
  const onClose = useEffectEvent(close);
  const isActive = useIsOnTop() && isOpen;
  useEffect(() => (isActive ? Navigation.registerPanel(() => onClose()) : undefined), [isActive]);
};

export const usePreventDismiss = (reason: DismissBlocker | false): void => {
  const screenId = useScreenId();
  useEffect(() => (reason ? blockDismiss(screenId, reason) : undefined), [screenId, reason]);
};
