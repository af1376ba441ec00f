import { useEffect, useRef } from 'react';
import { AccessibilityInfo, findNodeHandle, type View } from 'react-native';

/** Lets the screen reader go on in a panel that tells about something pressed. */
export const usePanelFocus = (subject: string) => {
  const panel = useRef<View>(null);
  useEffect(() => {
    const tag = findNodeHandle(panel.current);
    if (tag !== null) AccessibilityInfo.setAccessibilityFocus(tag);
  }, [subject]);
  return panel;
};
