import { memo, type ReactNode, useState, useSyncExternalStore } from 'react';
import { Provider, useStore } from 'react-redux';

import { createPausableStore } from '#/config/createPausableStore';
import { Navigation, useScreenId } from '#/platform/navigation';

interface FrozenContentProps {
  isCovered: boolean;
  children: ReactNode;
}

const FrozenContent = memo(
  ({ children }: FrozenContentProps) => children,
  (_previous, { isCovered }) => isCovered,
);

/**
 * Does not render its children while another screen covers this one, and updates them once when it
 * is visible again. The screen component around it keeps rendering, so effects that must run while
 * the screen is covered belong there.
 */
export const FreezeWhenCovered = ({ children }: { children: ReactNode }) => {
  const screenId = useScreenId();
  const checkIsCovered = () => Navigation.isScreenCovered(screenId);
  const isCovered = useSyncExternalStore(Navigation.subscribe, checkIsCovered, checkIsCovered);
  const store = useStore();
  const [pausableStore] = useState(() => createPausableStore(store, checkIsCovered));
  return (
    <Provider store={pausableStore}>
      <FrozenContent isCovered={isCovered}>{children}</FrozenContent>
    </Provider>
  );
};
