import { useLayoutEffect, useRef } from 'react';

const focusOn = (place: HTMLElement): void => {
  if (!place.hasAttribute('tabindex')) {
    // Only for this once: what is no control takes no press and no stop of the keyboard.
    place.tabIndex = -1;
    place.addEventListener('blur', () => place.removeAttribute('tabindex'), { once: true });
  }
  place.focus({ preventScroll: true });
};

/** Notes where the keyboard is. The answer leads back there, or to what stood around it if that has gone. */
export const noteFocus = (): (() => void) => {
  const places: HTMLElement[] = [];
  let place = document.activeElement;
  while (place instanceof HTMLElement && place !== document.body) {
    places.push(place);
    place = place.parentElement;
  }
  return () => {
    const left = places.find(({ isConnected }) => isConnected);
    if (left) focusOn(left);
  };
};

/** Lets the keyboard go on beside a control that goes away under it, such as "Add" once something is added. */
export const keepFocus = (): (() => void) => {
  let focused: Element | null = null;
  let leadBack = (): void => undefined;
  const note = (): void => {
    focused = document.activeElement;
    leadBack = noteFocus();
  };
  const watcher = new MutationObserver(() => {
    if (document.activeElement !== document.body || !focused || focused.isConnected) return;
    focused = null;
    leadBack();
  });
  document.addEventListener('focusin', note);
  watcher.observe(document.body, { childList: true, subtree: true });
  return () => {
    document.removeEventListener('focusin', note);
    watcher.disconnect();
  };
};

/** Takes the keyboard's focus to a panel when it opens, and gives it back when it has closed. */
export const useFocusWhileOpen = (isOpen: boolean) => {
  const panel = useRef<HTMLDivElement>(null);
  const leadBack = useRef<() => void>(undefined);
  // What lies behind can take the focus again only when the closing has been drawn: no work for a clean-up.
  useLayoutEffect(() => {
    if (isOpen) {
      leadBack.current = noteFocus();
      if (!panel.current?.contains(document.activeElement)) {
        panel.current?.focus({ preventScroll: true });
      }
    } else {
      leadBack.current?.();
      leadBack.current = undefined;
    }
  }, [isOpen]);
  return panel;
};
