import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Keeps a tab's screens. Hidden ones keep their layout, and so their place in a list. */
export const TabPane = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <div className="nv-pane" data-hidden={!isShown || undefined}>
    {children}
  </div>
);

export { View as TabPanes };
