/*
 * Draws the side menu as a modal dialog with a backdrop that asks the owner to close it. The open
 * state reaches the styles as `data-open`, while `inert` keeps the closed but still mounted menu
 * from taking focus or presses.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';

import { PressArea } from '#/platform/touch';

import { useFocusWhileOpen } from './focus.web';
import { addHostStyles } from './hostStyles';
import { Navigation } from './Navigation';
import type { SideMenuProps } from './SideMenuProps';

export const SideMenuView = ({ isOpen, width, onClose, children }: SideMenuProps) => {
  useLayoutEffect(addHostStyles, []);
  // The panel needs its `tabIndex` of -1, because a plain div cannot receive the focus.
  const panel = useFocusWhileOpen(isOpen);
  return (
    <div className="nv-menu" data-open={isOpen || undefined} inert={!isOpen}>
      <div className="nv-menu-ground">
        <PressArea
          accessible={false}
          tabIndex={-1}
          style={StyleSheet.absoluteFill}
          onPress={onClose}
        />
      </div>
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
