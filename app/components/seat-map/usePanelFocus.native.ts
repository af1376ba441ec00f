import { useEffect, useRef } from 'react';
import { AccessibilityInfo, findNodeHandle, type View } from 'react-native';

/** Lets the screen reader go on in a panel that has opened. */
export const usePanelFocus = (isOpen: boolean) => {
  const panel = useRef<View>(null);
  useEffect(() => {
    const tag = isOpen ? findNodeHandle(panel.current) : null;
    if (tag !== null) AccessibilityInfo.setAccessibilityFocus(tag);
  }, [isOpen]);
  return panel;
};
