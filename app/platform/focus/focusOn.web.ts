export const focusOn = (place: unknown): void => {
  if (!(place instanceof HTMLElement)) return;
  if (!place.hasAttribute('tabindex')) {
    // Only for this once: what is no control takes no press and no stop of the keyboard.
    place.tabIndex = -1;
    place.addEventListener('blur', () => place.removeAttribute('tabindex'), { once: true });
  }
  place.focus({ preventScroll: true });
};

/** What no press and no key reaches. */
export const OUT_OF_REACH = '[inert], [data-hidden]';

const isInView = (place: HTMLElement): boolean =>
  place.isConnected &&
  !place.closest(OUT_OF_REACH) &&
  place.getClientRects().length > 0 &&
  getComputedStyle(place).visibility === 'visible';

/** Notes where the keyboard is. The answer leads back there, or to what stood around it if that has gone. */
export const noteFocus = (): (() => void) => {
  const places: HTMLElement[] = [];
  let place = document.activeElement;
  while (place instanceof HTMLElement && place !== document.body) {
    places.push(place);
    place = place.parentElement;
  }
  return () => {
    const left = places.find(isInView);
    if (left) focusOn(left);
  };
};
