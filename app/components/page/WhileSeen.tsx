import { memo, type ReactNode, useState, useSyncExternalStore } from 'react';
import { Provider, useStore } from 'react-redux';

import { quietStore } from '#/config/quietStore';
import { Navigation, useScreenId } from '#/platform/navigation';

interface DrawingProps {
  isCovered: boolean;
  children: ReactNode;
}

const Drawing = memo(
  ({ children }: DrawingProps) => children,
  (_former, { isCovered }) => isCovered,
);

/**
 * Draws nothing anew while another screen covers this one, and all that has changed when it is seen again. In a hidden
 * tab the screen's store tells of that in quiet moments. The screen's own function goes on meanwhile: what has to happen
 * under cover stands there.
 */
export const WhileSeen = ({ children }: { children: ReactNode }) => {
  const screenId = useScreenId();
  const checkIsCovered = () => Navigation.isUnderCover(screenId);
  const isCovered = useSyncExternalStore(Navigation.subscribe, checkIsCovered, checkIsCovered);
  const store = useStore();
  const [ownStore] = useState(() => quietStore(store, checkIsCovered));
  return (
    <Provider store={ownStore}>
      <Drawing isCovered={isCovered}>{children}</Drawing>
    </Provider>
  );
};
