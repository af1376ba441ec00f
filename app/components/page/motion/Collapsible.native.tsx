import { Activity } from 'react';

import type { CollapsibleProps } from './CollapsibleProps';

/** Does not animate by itself: call `animateNextLayout` before `isCollapsed` changes. */
export const Collapsible = ({ isCollapsed, children }: CollapsibleProps) => (
  <Activity mode={isCollapsed ? 'hidden' : 'visible'}>{children}</Activity>
);
