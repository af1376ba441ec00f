import { hasKeysOnScreen } from '#/platform/keyboard/hasKeysOnScreen.web';

import { focusOn, OUT_OF_REACH } from './focusOn.web';
import { focusOnScreen } from './focusOnScreen.web';
import { followHeading } from './followHeading.web';

const SCREEN = '.nv-layer';

const isInView = (place: HTMLElement): boolean =>
  place.isConnected &&
  !place.closest(OUT_OF_REACH) &&
  !place.matches(':disabled') &&
  place.getClientRects().length > 0 &&
  getComputedStyle(place).visibility === 'visible';

/** The field that Enter has sent: it lets go of the keyboard before an answer opens. A press begins anew. */
let sentField: EventTarget | null = null;
let hadKeysOnScreen = false;
document.addEventListener('focusout', ({ target }) => {
  sentField = target;
  hadKeysOnScreen = hasKeysOnScreen();
});
document.addEventListener('click', () => (sentField = null), { capture: true });

/**
 * Whether the field that Enter has sent is free for another try. Keys on the screen would come back with it, and lie
 * over the answer.
 */
export const awaitsAnotherTry = (field: Element): boolean =>
  field === sentField && document.activeElement === document.body && !hadKeysOnScreen;

/** What still loads has no heading to begin at, and would be read from end to end when it comes. */
const goOnOnceLoaded = (place: HTMLElement): void => {
  if (document.activeElement !== place || !place.matches('div:not([role])')) return;
  place.addEventListener(
    'blur',
    followHeading(place, () => focusOn(place)),
    { once: true },
  );
};

/**
 * Notes where the keyboard is, or is about to be. The answer leads back there, or to what stood around it if that has gone, such as the
 * screen in view.
 */
export const noteFocus = (next?: Element): (() => void) => {
  const places: HTMLElement[] = [];
  const { activeElement, body } = document;
  let place = next ?? (activeElement === body ? (sentField ?? body) : activeElement);
  while (place instanceof HTMLElement) {
    places.push(place);
    place = place.parentElement;
  }
  return () => {
    const left = places.find(isInView);
    if (!left) return;
    // Where a whole screen has taken the place of the one before, it is told as one that has opened.
    const screens = [left, ...left.querySelectorAll<HTMLElement>(SCREEN)].filter(
      (each) => each.matches(SCREEN) && isInView(each),
    );
    const screen = screens.findLast(({ role }) => role) ?? screens.at(-1);
    if (screen) focusOnScreen(screen);
    else {
      focusOn(left);
      goOnOnceLoaded(left);
    }
  };
};
