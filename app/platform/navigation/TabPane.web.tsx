import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Hidden tabs keep their layout, and so their scroll positions. */
export const TabPane = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <div className="nv-pane" data-hidden={!isShown || undefined}>
    {children}
  </div>
);

export { View as TabPanes };
