import { type ComponentType, type ReactNode, useMemo, useSyncExternalStore } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoider } from '#/platform/keyboard';
import { isConnected, onConnectionChange } from '#/platform/network';

import { getRootStack } from './hostState';
import { getState, subscribe } from './store';

let OfflineBanner: ComponentType = () => null;

/** Sets what tells below the screen in view that the device is offline. */
export const setOfflineBanner = (strip: ComponentType): void => {
  OfflineBanner = strip;
};

/** Tells what stands in it that something else reaches to the device's lower edge. */
const BottomInsetConsumer = ({ isFree, children }: { isFree: boolean; children: ReactNode }) => {
  const insets = useSafeAreaInsets();
  const own = useMemo(() => (isFree ? { ...insets, bottom: 0 } : insets), [insets, isFree]);
  return <SafeAreaInsetsContext.Provider value={own}>{children}</SafeAreaInsetsContext.Provider>;
};

const isTopStack = (stackId: string): boolean => {
  const state = getState();
  return (state.modals.at(-1) ?? getRootStack(state))?.id === stackId;
};

const subscribeToConnectionAndStacks = (notify: () => void) => {
  const ends = [onConnectionChange(notify), subscribe(notify)];
  return () => ends.forEach((end) => end());
};

interface Props {
  stackId: string;
  isAboveTabs: boolean;
  children: ReactNode;
}

/** The room of one stack, with the offline strip below its screens while it is the one in view. */
export const StackFrame = ({ stackId, isAboveTabs, children }: Props) => {
  const hasStrip = useSyncExternalStore(
    subscribeToConnectionAndStacks,
    () => !isConnected() && isTopStack(stackId),
  );
  return (
    <BottomInsetConsumer isFree={isAboveTabs}>
      <BottomInsetConsumer isFree={hasStrip}>
        <KeyboardAvoider>{children}</KeyboardAvoider>
      </BottomInsetConsumer>
      {hasStrip && <OfflineBanner />}
    </BottomInsetConsumer>
  );
};
