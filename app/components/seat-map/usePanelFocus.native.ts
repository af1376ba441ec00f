import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

import { focusOn } from '#/platform/focus';

export const usePanelFocus = (subject: string) => {
  const panelRef = useRef<View>(null);
  useEffect(() => focusOn(panelRef.current), [subject]);
  return panelRef;
};
