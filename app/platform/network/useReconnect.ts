import { useEffect } from 'react';

import { useEffectEvent } from '#/platform/useEffectEvent';

import { onConnectionChange } from '.';

/** Calls back with each new connection while the component stands. */
export const useReconnect = (onConnected: () => unknown): void => {
  const answer = useEffectEvent(onConnected);
  useEffect(
    () =>
      onConnectionChange((isConnected) => {
        if (isConnected) answer();
      }),
    [],
  );
};
