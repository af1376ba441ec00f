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
  (_former, { isCovered }) => isCovered,
);

/**
 * Draws nothing anew while another screen covers this one, and all that has changed when it is seen again. In a hidden
 * tab the screen's store tells of that in quiet moments. The screen's own function goes on meanwhile: what has to happen
 * under cover stands there.
 */
export const FreezeWhenCovered = ({ children }: { children: ReactNode }) => {
  const screenId = useScreenId();
  const checkIsCovered = () => Navigation.isScreenCovered(screenId);
  const isCovered = useSyncExternalStore(Navigation.subscribe, checkIsCovered, checkIsCovered);
  const store = useStore();
  const [ownStore] = useState(() => createPausableStore(store, checkIsCovered));
  return (
    <Provider store={ownStore}>
      <FrozenContent isCovered={isCovered}>{children}</FrozenContent>
    </Provider>
  );
};
