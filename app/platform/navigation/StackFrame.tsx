/*
 * Surrounds a stack with the keyboard avoider and, while the device is offline, a banner below it.
 * The two nested consumers make sure that the bottom inset is applied once: tabs take it from both
 * the content and the banner, and a banner takes it from the content alone.
 */
import { type ComponentType, type ReactNode, useMemo, useSyncExternalStore } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoider } from '#/platform/keyboard';
import { isConnected, onConnectionChange } from '#/platform/network';

import { getRootStack } from './hostState';
import { getState, subscribe } from './store';

let OfflineBanner: ComponentType = () => null;

/**
 * Replaces a plain variable and notifies no one: a frame picks up the new banner when it next
 * renders.
 */
export const setOfflineBanner = (banner: ComponentType): void => {
  OfflineBanner = banner;
};

/** Removes the bottom inset from its content while something else fills the device's lower edge. */
const BottomInsetConsumer = ({
  isFilled,
  children,
}: {
  isFilled: boolean;
  children: ReactNode;
}) => {
  const insets = useSafeAreaInsets();
  const contentInsets = useMemo(
    () => (isFilled ? { ...insets, bottom: 0 } : insets),
    [insets, isFilled],
  );
  return (
    <SafeAreaInsetsContext.Provider value={contentInsets}>
      {children}
    </SafeAreaInsetsContext.Provider>
  );
};

/**
 * The last modal comes before the root stack. With the modals a and b open, only b is on top, so
 * only its frame shows the banner.
 */
const isTopStack = (stackId: string): boolean => {
  const state = getState();
  return (state.modals.at(-1) ?? getRootStack(state))?.id === stackId;
};

/**
 * Stands outside the component to stay the same function; a new one at each render would make
 * React subscribe again.
 */
const subscribeToConnectionAndStacks = (notify: () => void) => {
  const subscriptions = [onConnectionChange(notify), subscribe(notify)];
  return () => subscriptions.forEach((end) => end());
};

interface Props {
  stackId: string;
  isAboveTabs: boolean;
  children: ReactNode;
}

export const StackFrame = ({ stackId, isAboveTabs, children }: Props) => {
  const hasBanner = useSyncExternalStore(
    subscribeToConnectionAndStacks,
    () => !isConnected() && isTopStack(stackId),
  );
  return (
    <BottomInsetConsumer isFilled={isAboveTabs}>
      <BottomInsetConsumer isFilled={hasBanner}>
        <KeyboardAvoider>{children}</KeyboardAvoider>
      </BottomInsetConsumer>
      {hasBanner && <OfflineBanner />}
    </BottomInsetConsumer>
  );
};
