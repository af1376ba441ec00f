import { useLayoutEffect } from 'react';

import { useFocusWhileOpen } from './focus';
import { addHostStyles } from './hostStyles';
import { Navigation } from './Navigation';
import type { SideMenuProps } from './SideMenu';

/** The menu that comes in from the right edge. A press beside it closes it. */
export const SideMenuView = ({ isOpen, width, onClose, children }: SideMenuProps) => {
  useLayoutEffect(addHostStyles, []);
  const panel = useFocusWhileOpen(isOpen);
  return (
    <div className="nv-menu" data-open={isOpen || undefined} inert={!isOpen}>
      <div className="nv-menu-ground" onClick={onClose} />
      <div
        ref={panel}
        className="nv-menu-panel"
        role="dialog"
        aria-modal
        aria-label={Navigation.getButtonLabel('sideMenu')}
        tabIndex={-1}
        style={{ width }}
      >
        {children}
      </div>
    </div>
  );
};
