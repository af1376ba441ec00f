import { useLayoutEffect, useRef } from 'react';

/** Lets the keyboard go on in a panel that tells about something pressed, and there again when the panel closes. */
export const usePanelFocus = (subject: string) => {
  const panel = useRef<HTMLDivElement>(null);
  const pressed = useRef<Element>(null);
  useLayoutEffect(() => {
    pressed.current = document.activeElement;
    panel.current?.focus({ preventScroll: true });
  }, [subject]);
  useLayoutEffect(
    () => () => {
      if (pressed.current instanceof HTMLElement) pressed.current.focus({ preventScroll: true });
    },
    [],
  );
  return panel;
};
