import type { ConnectionListener } from '.';

export const isConnected = (): boolean => navigator.onLine !== false;

export const onConnectionChange = (listener: ConnectionListener): (() => void) => {
  const online = () => listener(true);
  const offline = () => listener(false);
  window.addEventListener('online', online);
  window.addEventListener('offline', offline);
  return () => {
    window.removeEventListener('online', online);
    window.removeEventListener('offline', offline);
  };
};
