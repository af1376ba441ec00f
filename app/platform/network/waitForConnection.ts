import { onConnectionChange } from '.';

/** Settles with the next connection, and says so, or without one when so many milliseconds are over. */
export const waitForConnection = (longestWait: number): Promise<boolean> =>
  new Promise((resolve) => {
    const end = (isConnected: boolean) => {
      clearTimeout(timer);
      stop();
      resolve(isConnected);
    };
    const timer = setTimeout(end, longestWait, false);
    const stop = onConnectionChange((isConnected) => isConnected && end(true));
  });
