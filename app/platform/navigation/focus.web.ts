import { useInsertionEffect, useLayoutEffect, useRef } from 'react';

import { OUT_OF_REACH } from '#/platform/focus/focusOn.web';
import { awaitsAnotherTry, noteFocus } from '#/platform/focus/noteFocus.web';
import { whenDrawn } from '#/platform/idle';

/** Also out of reach is what stands on a page that was turned, and a button that has done all it can. */
const isOutOfReach = (place: Element): boolean =>
  !place.isConnected || place.matches(':disabled') || place.closest(OUT_OF_REACH) !== null;

const ANSWER = '[role=alert], [role=status]';

const hasAnswer = ({ addedNodes }: MutationRecord): boolean =>
  [...addedNodes].some(
    (node) => node instanceof Element && (node.matches(ANSWER) || node.querySelector(ANSWER)),
  );

/**
 * Lets the keyboard go on beside a control that goes away under it, such as "Add" once something is added. While a
 * screen comes in, it stays there. A field that was sent has it again when the page itself answers.
 */
export const keepFocus = (): (() => void) => {
  let focused: Element | null = null;
  let leadBack = (): void => undefined;
  const note = ({ target, relatedTarget }: FocusEvent): void => {
    const isBelow = target instanceof Element && target.closest('[data-shielded]');
    if (isBelow && relatedTarget instanceof HTMLElement && !isOutOfReach(relatedTarget)) {
      relatedTarget.focus({ preventScroll: true });
      return;
    }
    focused = document.activeElement;
    leadBack = noteFocus();
  };
  // What is left may take away what Tab leads to, such as a hint at what was missing.
  const noteNext = ({ relatedTarget }: FocusEvent): void => {
    if (!(relatedTarget instanceof Element)) return;
    focused = relatedTarget;
    leadBack = noteFocus(relatedTarget);
  };
  const watcher = new MutationObserver((changes) => {
    const { activeElement, body } = document;
    // The focus may have gone on by itself, as into a window that has opened.
    if (activeElement !== body && activeElement !== focused) return;
    if (!focused) return;
    if (!isOutOfReach(focused) && !(awaitsAnotherTry(focused) && changes.some(hasAnswer))) return;
    focused = null;
    // What opens or comes back into view meanwhile takes the focus itself.
    void whenDrawn().then(() => {
      if (document.activeElement === document.body) leadBack();
    });
  });
  document.addEventListener('focusin', note);
  document.addEventListener('focusout', noteNext, { capture: true });
  watcher.observe(document.body, {
    childList: true,
    subtree: true,
    attributes: true,
    attributeFilter: ['inert', 'data-hidden', 'disabled'],
  });
  return () => {
    document.removeEventListener('focusin', note);
    document.removeEventListener('focusout', noteNext, { capture: true });
    watcher.disconnect();
  };
};

/** Takes the keyboard's focus to a panel when it opens, and gives it back when it has closed. */
export const useFocusWhileOpen = (isOpen: boolean) => {
  const panel = useRef<HTMLDivElement>(null);
  const leadBack = useRef<() => void>(undefined);
  // What opens may take the focus by itself, before the effect below.
  useInsertionEffect(() => {
    if (isOpen) leadBack.current = noteFocus();
  }, [isOpen]);
  // What lies behind can take the focus again only when the closing has been drawn: no work for a clean-up.
  useLayoutEffect(() => {
    if (isOpen) {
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
