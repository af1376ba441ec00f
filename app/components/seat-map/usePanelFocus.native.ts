import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

import { focusOn } from '#/platform/focus';

/** Lets the screen reader go on in a panel that tells about something pressed. */
export const usePanelFocus = (subject: string) => {
  const panel = useRef<View>(null);
  useEffect(() => focusOn(panel.current), [subject]);
  return panel;
};
