import NetInfo from '@react-native-community/netinfo';

import type { ConnectionListener } from '.';

// Before the first report the device counts as connected: a request then tells the truth.
let connected = true;
const listeners = new Set<ConnectionListener>();

// Else an iPhone asks Google every minute whether the internet is there.
NetInfo.configure({ reachabilityShouldRun: () => false });
NetInfo.addEventListener((state) => {
  const next = state.isConnected ?? true;
  if (next === connected) return;
  connected = next;
  listeners.forEach((listener) => listener(next));
});

export const isConnected = (): boolean => connected;

/** Calls `listener` on every change; the answer ends it. */
export const onConnectionChange = (listener: ConnectionListener): (() => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
