import { onConnectionChange } from '.';

export const waitForConnection = (timeoutMs: number): Promise<boolean> =>
  new Promise((resolve) => {
    const finish = (isConnected: boolean) => {
      clearTimeout(timer);
      unsubscribe();
      resolve(isConnected);
    };
    const timer = setTimeout(finish, timeoutMs, false);
    const unsubscribe = onConnectionChange((isConnected) => isConnected && finish(true));
  });
