import { memo, type ReactNode, useState } from 'react';
import { Provider, useStore } from 'react-redux';

import { quietStore } from '#/config/quietStore';
import { Navigation, useIsSeen, useScreenId } from '#/platform/navigation';

interface DrawingProps {
  isSeen: boolean;
  children: ReactNode;
}

const Drawing = memo(
  ({ children }: DrawingProps) => children,
  (_former, { isSeen }) => !isSeen,
);

/**
 * Draws nothing anew while another screen covers this one, and all that has changed when it is seen
 * again. The screen's own function goes on meanwhile: what has to happen under cover stands there.
 */
export const WhileSeen = ({ children }: { children: ReactNode }) => {
  const screenId = useScreenId();
  const isSeen = useIsSeen();
  const store = useStore();
  const [ownStore] = useState(() => quietStore(store, () => !Navigation.isSeen(screenId)));
  return (
    <Provider store={ownStore}>
      <Drawing isSeen={isSeen}>{children}</Drawing>
    </Provider>
  );
};
