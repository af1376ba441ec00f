import { useEffect } from 'react';

import { useEffectEvent } from '#/platform/useEffectEvent';

import { onConnectionChange } from '.';

export const useReconnect = (onConnected: () => unknown): void => {
  const handleConnected = useEffectEvent(onConnected);
  useEffect(
    () =>
      onConnectionChange((isConnected) => {
        if (isConnected) handleConnected();
      }),
    [],
  );
};
