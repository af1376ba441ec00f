/** What no press and no key reaches: it is covered, or about to be. */
export const INERT_SELECTOR = '[inert], [data-hidden], [data-shielded]';

const HEADINGS = '[role="heading"], h1, h2';

export type HeadingFilter = (heading: HTMLElement) => boolean;

/** The first heading in view that is wanted. */
export const findHeading = (
  place: Element,
  isWanted: HeadingFilter = () => true,
): HTMLElement | undefined =>
  [...place.querySelectorAll<HTMLElement>(HEADINGS)].find(
    (heading) => isWanted(heading) && !heading.closest(INERT_SELECTOR),
  );

const NAMED_GROUP_SELECTOR = '[role=group][aria-label]:not(.nv-layer)';

/**
 * What has no name of its own, such as a card, would be read from end to end: its heading stands for it, or the button
 * in that, or else the named part of the page that it is in.
 */
export const findAnnouncedElement = (place: HTMLElement): HTMLElement => {
  if (place.matches('[role], button, a, input, textarea')) return place;
  const heading = findHeading(place);
  return (
    heading?.querySelector('button') ??
    heading ??
    place.closest<HTMLElement>(NAMED_GROUP_SELECTOR) ??
    place
  );
};

export const focusOn = (target: unknown): void => {
  if (!(target instanceof HTMLElement)) return;
  const place = findAnnouncedElement(target);
  if (!place.hasAttribute('tabindex')) {
    // Only for this once: what is no control takes no press and no stop of the keyboard.
    place.tabIndex = -1;
    place.addEventListener('blur', () => place.removeAttribute('tabindex'), { once: true });
  }
  place.focus({ preventScroll: true });
};
