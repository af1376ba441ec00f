import { hasOnScreenKeyboard } from '#/platform/keyboard/hasOnScreenKeyboard.web';

import { focusOn, INERT_SELECTOR } from './focusOn.web';
import { focusOnScreen } from './focusOnScreen.web';
import { onFirstHeading } from './onFirstHeading.web';

const SCREEN = '.nv-layer';

const isFocusable = (place: HTMLElement): boolean =>
  place.isConnected &&
  !place.closest(INERT_SELECTOR) &&
  !place.matches(':disabled') &&
  place.getClientRects().length > 0 &&
  getComputedStyle(place).visibility === 'visible';

/** The field that Enter has sent: it lets go of the keyboard before an answer opens. A press begins anew. */
let lastBlurred: EventTarget | null = null;
let hadOnScreenKeyboard = false;
document.addEventListener('focusout', ({ target }) => {
  lastBlurred = target;
  hadOnScreenKeyboard = hasOnScreenKeyboard();
});
document.addEventListener('click', () => (lastBlurred = null), { capture: true });

/**
 * Whether the field that Enter has sent is free for another try. Keys on the screen would come back with it, and lie
 * over the answer.
 */
export const shouldRefocusField = (field: Element): boolean =>
  field === lastBlurred && document.activeElement === document.body && !hadOnScreenKeyboard;

/** What still loads has no heading to begin at, and would be read from end to end when it comes. */
const focusHeadingOnceLoaded = (place: HTMLElement): void => {
  if (document.activeElement !== place || !place.matches('div:not([role])')) return;
  place.addEventListener(
    'blur',
    onFirstHeading(place, () => focusOn(place)),
    { once: true },
  );
};

/**
 * Notes where the keyboard is, or is about to be. The answer leads back there, or to what stood around it if that has gone, such as the
 * screen in view.
 */
export const saveFocus = (next?: Element): (() => void) => {
  const places: HTMLElement[] = [];
  const { activeElement, body } = document;
  let place = next ?? (activeElement === body ? (lastBlurred ?? body) : activeElement);
  while (place instanceof HTMLElement) {
    places.push(place);
    place = place.parentElement;
  }
  return () => {
    const left = places.find(isFocusable);
    if (!left) return;
    // Where a whole screen has taken the place of the one before, it is told as one that has opened.
    const screens = [left, ...left.querySelectorAll<HTMLElement>(SCREEN)].filter(
      (each) => each.matches(SCREEN) && isFocusable(each),
    );
    const screen = screens.findLast(({ role }) => role) ?? screens.at(-1);
    if (screen) focusOnScreen(screen);
    else {
      focusOn(left);
      focusHeadingOnceLoaded(left);
    }
  };
};
