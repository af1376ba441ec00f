import { useLayoutEffect, useRef } from 'react';

import { saveFocus } from '#/platform/focus/saveFocus.web';

/** Lets the keyboard go on in a panel that tells about something pressed, and there again when the panel closes. */
export const usePanelFocus = (subject: string) => {
  const panel = useRef<HTMLDivElement>(null);
  const leadBack = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    leadBack.current = saveFocus();
    panel.current?.focus({ preventScroll: true });
  }, [subject]);
  useLayoutEffect(() => () => leadBack.current?.(), []);
  return panel;
};
