/** What no press and no key reaches: it is covered, or about to be. */
export const OUT_OF_REACH = '[inert], [data-hidden], [data-shielded]';

const HEADINGS = '[role="heading"], h1, h2';

export type IsWanted = (heading: HTMLElement) => boolean;

/** The first heading in view that is wanted. */
export const findHeading = (
  place: Element,
  isWanted: IsWanted = () => true,
): HTMLElement | undefined =>
  [...place.querySelectorAll<HTMLElement>(HEADINGS)].find(
    (heading) => isWanted(heading) && !heading.closest(OUT_OF_REACH),
  );

const isNamelessScreen = (place: HTMLElement): boolean =>
  place.matches('.nv-layer') || place.querySelector('.nv-layer') !== null;

const isForm = (place: HTMLElement): boolean => place.querySelector('input, textarea') !== null;

const hasSeveralParts = (place: HTMLElement): boolean =>
  place.querySelectorAll(HEADINGS).length > 1;

/** What is long and has no name of its own would be read from end to end: its heading stands for it. */
export const toSpeakable = (place: HTMLElement): HTMLElement =>
  !place.hasAttribute('role') &&
  (isNamelessScreen(place) || isForm(place) || hasSeveralParts(place))
    ? (findHeading(place) ?? place)
    : place;

export const focusOn = (target: unknown): void => {
  if (!(target instanceof HTMLElement)) return;
  const place = toSpeakable(target);
  if (!place.hasAttribute('tabindex')) {
    // Only for this once: what is no control takes no press and no stop of the keyboard.
    place.tabIndex = -1;
    place.addEventListener('blur', () => place.removeAttribute('tabindex'), { once: true });
  }
  place.focus({ preventScroll: true });
};

const isInView = (place: HTMLElement): boolean =>
  place.isConnected &&
  !place.closest(OUT_OF_REACH) &&
  !place.matches(':disabled') &&
  place.getClientRects().length > 0 &&
  getComputedStyle(place).visibility === 'visible';

/** The field that Enter has sent: it lets go of the keyboard before an answer opens. A press begins anew. */
let sentField: EventTarget | null = null;
document.addEventListener('focusout', ({ target }) => (sentField = target));
document.addEventListener('click', () => (sentField = null), { capture: true });

/** Notes where the keyboard is. The answer leads back there, or to what stood around it if that has gone. */
export const noteFocus = (): (() => void) => {
  const places: HTMLElement[] = [];
  const { activeElement, body } = document;
  let place = activeElement === body ? sentField : activeElement;
  while (place instanceof HTMLElement && place !== document.body) {
    places.push(place);
    place = place.parentElement;
  }
  return () => {
    const left = places.find(isInView);
    if (left) focusOn(left);
  };
};
