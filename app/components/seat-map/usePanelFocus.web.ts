import { useLayoutEffect, useRef } from 'react';

import { saveFocus } from '#/platform/focus/saveFocus.web';

export const usePanelFocus = (subject: string) => {
  const panelRef = useRef<HTMLDivElement>(null);
  const restoreFocus = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    restoreFocus.current = saveFocus();
    panelRef.current?.focus({ preventScroll: true });
  }, [subject]);
  useLayoutEffect(() => () => restoreFocus.current?.(), []);
  return panelRef;
};
