import NetInfo from '@react-native-community/netinfo';

import type { ConnectionListener } from '.';

// Assume a connection until the first report: without one, a request fails anyway.
let connected = true;
const listeners = new Set<ConnectionListener>();

// Without this, the library requests a page from Google every minute on iOS, to check the
// connection.
NetInfo.configure({ reachabilityShouldRun: () => false });
NetInfo.addEventListener((state) => {
  const next = state.isConnected ?? true;
  if (next === connected) return;
  connected = next;
  listeners.forEach((listener) => listener(next));
});

export const isConnected = (): boolean => connected;

export const onConnectionChange = (listener: ConnectionListener): (() => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
