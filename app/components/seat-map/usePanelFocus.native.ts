import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

import { focusOn } from '#/platform/focus';

/** Moves the screen reader's focus to a panel when it opens, or when its subject changes. */
export const usePanelFocus = (subject: string) => {
  const panelRef = useRef<View>(null);
  useEffect(() => focusOn(panelRef.current), [subject]);
  return panelRef;
};
