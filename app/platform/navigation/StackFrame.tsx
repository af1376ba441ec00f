import { type ComponentType, type ReactNode, useMemo, useSyncExternalStore } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardRoom } from '#/platform/keyboard';
import { isConnected, onConnectionChange } from '#/platform/network';

import { rootStackOf } from './hostState';
import { getState, subscribe } from './store';

let OfflineStrip: ComponentType = () => null;

/** Sets what tells below the screen in view that the device is offline. */
export const setOfflineStrip = (strip: ComponentType): void => {
  OfflineStrip = strip;
};

/** Tells what stands in it that something else reaches to the device's lower edge. */
const FreeOfEdge = ({ isFree, children }: { isFree: boolean; children: ReactNode }) => {
  const insets = useSafeAreaInsets();
  const own = useMemo(() => (isFree ? { ...insets, bottom: 0 } : insets), [insets, isFree]);
  return <SafeAreaInsetsContext.Provider value={own}>{children}</SafeAreaInsetsContext.Provider>;
};

const isInView = (stackId: string): boolean => {
  const state = getState();
  return (state.modals.at(-1) ?? rootStackOf(state))?.id === stackId;
};

const follow = (notify: () => void) => {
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
  const hasStrip = useSyncExternalStore(follow, () => !isConnected() && isInView(stackId));
  return (
    <FreeOfEdge isFree={isAboveTabs}>
      <FreeOfEdge isFree={hasStrip}>
        <KeyboardRoom>{children}</KeyboardRoom>
      </FreeOfEdge>
      {hasStrip && <OfflineStrip />}
    </FreeOfEdge>
  );
};
