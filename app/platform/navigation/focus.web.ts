import { useInsertionEffect, useLayoutEffect, useRef } from 'react';

import { INERT_SELECTOR } from '#/platform/focus/focusOn.web';
import { shouldRefocusField, saveFocus } from '#/platform/focus/saveFocus.web';
import { waitForPaint } from '#/platform/idle';

/** Disabled buttons lose the focus as well, and so do elements on a hidden page of a pager. */
const isInert = (element: Element): boolean =>
  !element.isConnected || element.matches(':disabled') || element.closest(INERT_SELECTOR) !== null;

const LIVE_REGION_SELECTOR = '[role=alert], [role=status]';

const hasLiveRegion = ({ addedNodes }: MutationRecord): boolean =>
  [...addedNodes].some(
    (node) =>
      node instanceof Element &&
      (node.matches(LIVE_REGION_SELECTOR) || node.querySelector(LIVE_REGION_SELECTOR)),
  );

/**
 * When the focused control disappears, such as "Add" after something was added, moves the focus to
 * the closest remaining element. During a screen transition, the focus stays on the new screen. A
 * submitted form field gets the focus back when a message appears on the page.
 */
export const restoreLostFocus = (): (() => void) => {
  let focused: Element | null = null;
  let restoreFocus = (): void => undefined;
  const handleFocusIn = ({ target, relatedTarget }: FocusEvent): void => {
    const isBelow = target instanceof Element && target.closest('[data-press-blocked]');
    if (isBelow && relatedTarget instanceof HTMLElement && !isInert(relatedTarget)) {
      relatedTarget.focus({ preventScroll: true });
      return;
    }
    focused = document.activeElement;
    restoreFocus = saveFocus();
  };
  // Leaving a field may remove the element that Tab moves to, such as a hint about a missing value.
  const handleFocusOut = ({ relatedTarget }: FocusEvent): void => {
    if (!(relatedTarget instanceof Element)) return;
    focused = relatedTarget;
    restoreFocus = saveFocus(relatedTarget);
  };
  const observer = new MutationObserver((changes) => {
    const { activeElement, body } = document;
    if (activeElement !== body && activeElement !== focused) return;
    if (!focused) return;
    if (!isInert(focused) && !(shouldRefocusField(focused) && changes.some(hasLiveRegion))) return;
    focused = null;
    // A screen or window that opens or becomes visible meanwhile takes the focus itself.
    void waitForPaint().then(() => {
      if (document.activeElement === document.body) restoreFocus();
    });
  });
  document.addEventListener('focusin', handleFocusIn);
  document.addEventListener('focusout', handleFocusOut, { capture: true });
  observer.observe(document.body, {
    childList: true,
    subtree: true,
    attributes: true,
    attributeFilter: ['inert', 'data-hidden', 'disabled'],
  });
  return () => {
    document.removeEventListener('focusin', handleFocusIn);
    document.removeEventListener('focusout', handleFocusOut, { capture: true });
    observer.disconnect();
  };
};

export const useFocusWhileOpen = (isOpen: boolean) => {
  const panel = useRef<HTMLDivElement>(null);
  const restoreFocus = useRef<() => void>(undefined);
  // The panel's content may take the focus before the layout effect below runs, so save it here.
  useInsertionEffect(() => {
    if (isOpen) restoreFocus.current = saveFocus();
  }, [isOpen]);
  // Restore the focus here rather than in a cleanup: the content behind the panel is inert until
  // the closed panel has been rendered.
  useLayoutEffect(() => {
    if (isOpen) {
      if (!panel.current?.contains(document.activeElement)) {
        panel.current?.focus({ preventScroll: true });
      }
    } else {
      restoreFocus.current?.();
      restoreFocus.current = undefined;
    }
  }, [isOpen]);
  return panel;
};
