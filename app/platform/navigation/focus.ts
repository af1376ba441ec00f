import { useLayoutEffect, useRef } from 'react';

/** Takes the keyboard's focus to a panel when it opens, and gives it back when it has closed. */
export const useFocusWhileOpen = (isOpen: boolean) => {
  const panel = useRef<HTMLDivElement>(null);
  const formerFocus = useRef<Element>(null);
  // What lies behind can take the focus again only when the closing has been drawn: no work for a clean-up.
  useLayoutEffect(() => {
    if (isOpen) {
      formerFocus.current = document.activeElement;
      if (!panel.current?.contains(document.activeElement)) {
        panel.current?.focus({ preventScroll: true });
      }
    } else if (formerFocus.current instanceof HTMLElement) {
      formerFocus.current.focus({ preventScroll: true });
      formerFocus.current = null;
    }
  }, [isOpen]);
  return panel;
};
