import { useInsertionEffect, useLayoutEffect, useRef } from 'react';

import { INERT_SELECTOR } from '#/platform/focus/focusOn.web';
import { shouldRefocusField, saveFocus } from '#/platform/focus/saveFocus.web';
import { waitForPaint } from '#/platform/idle';

/** Also out of reach is what stands on a page that was turned, and a button that has done all it can. */
const isInert = (place: Element): boolean =>
  !place.isConnected || place.matches(':disabled') || place.closest(INERT_SELECTOR) !== null;

const LIVE_REGION_SELECTOR = '[role=alert], [role=status]';

const hasLiveRegion = ({ addedNodes }: MutationRecord): boolean =>
  [...addedNodes].some(
    (node) =>
      node instanceof Element &&
      (node.matches(LIVE_REGION_SELECTOR) || node.querySelector(LIVE_REGION_SELECTOR)),
  );

/**
 * Lets the keyboard go on beside a control that goes away under it, such as "Add" once something is added. While a
 * screen comes in, it stays there. A field that was sent has it again when the page itself answers.
 */
export const restoreLostFocus = (): (() => void) => {
  let focused: Element | null = null;
  let leadBack = (): void => undefined;
  const note = ({ target, relatedTarget }: FocusEvent): void => {
    const isBelow = target instanceof Element && target.closest('[data-shielded]');
    if (isBelow && relatedTarget instanceof HTMLElement && !isInert(relatedTarget)) {
      relatedTarget.focus({ preventScroll: true });
      return;
    }
    focused = document.activeElement;
    leadBack = saveFocus();
  };
  // What is left may take away what Tab leads to, such as a hint at what was missing.
  const noteNext = ({ relatedTarget }: FocusEvent): void => {
    if (!(relatedTarget instanceof Element)) return;
    focused = relatedTarget;
    leadBack = saveFocus(relatedTarget);
  };
  const watcher = new MutationObserver((changes) => {
    const { activeElement, body } = document;
    // The focus may have gone on by itself, as into a window that has opened.
    if (activeElement !== body && activeElement !== focused) return;
    if (!focused) return;
    if (!isInert(focused) && !(shouldRefocusField(focused) && changes.some(hasLiveRegion))) return;
    focused = null;
    // What opens or comes back into view meanwhile takes the focus itself.
    void waitForPaint().then(() => {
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
    if (isOpen) leadBack.current = saveFocus();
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
