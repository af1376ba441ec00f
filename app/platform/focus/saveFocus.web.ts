import { hasOnScreenKeyboard } from '#/platform/keyboard/hasOnScreenKeyboard.web';

import { focusOn, INERT_SELECTOR } from './focusOn.web';
import { focusOnScreen } from './focusOnScreen.web';
import { onFirstHeading } from './onFirstHeading.web';

const SCREEN_SELECTOR = '.nv-layer';

const isFocusable = (element: HTMLElement): boolean =>
  element.isConnected &&
  !element.closest(INERT_SELECTOR) &&
  !element.matches(':disabled') &&
  element.getClientRects().length > 0 &&
  getComputedStyle(element).visibility === 'visible';

/**
 * The element that lost the focus last; null after a click. A field that Enter has submitted is
 * blurred before the result opens.
 */
let lastBlurred: EventTarget | null = null;
let hadOnScreenKeyboard = false;
document.addEventListener('focusout', ({ target }) => {
  lastBlurred = target;
  hadOnScreenKeyboard = hasOnScreenKeyboard();
});
document.addEventListener('click', () => (lastBlurred = null), { capture: true });

/**
 * True if the field was submitted with Enter and should get the focus back for another try. False
 * if the on-screen keyboard was open: it would open again and cover the result.
 */
export const shouldRefocusField = (field: Element): boolean =>
  field === lastBlurred && document.activeElement === document.body && !hadOnScreenKeyboard;

/**
 * A page that is still loading has no heading yet. Without this, screen readers would read the page
 * from end to end when it appears.
 */
const focusHeadingOnceLoaded = (element: HTMLElement): void => {
  if (document.activeElement !== element || !element.matches('div:not([role])')) return;
  element.addEventListener(
    'blur',
    onFirstHeading(element, () => focusOn(element)),
    { once: true },
  );
};

/**
 * Remembers the element that has the focus, or `next`, which is about to get it. The returned
 * function restores the focus there. If the element is gone, its closest remaining ancestor gets
 * the focus, such as the visible screen.
 */
export const saveFocus = (next?: Element): (() => void) => {
  const ancestors: HTMLElement[] = [];
  const { activeElement, body } = document;
  let element = next ?? (activeElement === body ? (lastBlurred ?? body) : activeElement);
  while (element instanceof HTMLElement) {
    ancestors.push(element);
    element = element.parentElement;
  }
  return () => {
    const target = ancestors.find(isFocusable);
    if (!target) return;
    const screens = [target, ...target.querySelectorAll<HTMLElement>(SCREEN_SELECTOR)].filter(
      (each) => each.matches(SCREEN_SELECTOR) && isFocusable(each),
    );
    const screen = screens.findLast(({ role }) => role) ?? screens.at(-1);
    if (screen) focusOnScreen(screen);
    else {
      focusOn(target);
      focusHeadingOnceLoaded(target);
    }
  };
};
