import { useLayoutEffect, useRef } from 'react';

/** Keeps the keyboard's focus in a panel while it is open, and gives it back afterwards. */
export const useFocusWhileOpen = (isOpen: boolean) => {
  const panel = useRef<HTMLDivElement>(null);
  const formerFocus = useRef<Element>(null);
  useLayoutEffect(() => {
    if (!isOpen) return;
    formerFocus.current = document.activeElement;
    if (!panel.current?.contains(document.activeElement)) {
      panel.current?.focus({ preventScroll: true });
    }
    return () => {
      const former = formerFocus.current;
      if (former instanceof HTMLElement && former.isConnected)
        former.focus({ preventScroll: true });
    };
  }, [isOpen]);
  return panel;
};
