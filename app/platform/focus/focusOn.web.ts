export const INERT_SELECTOR = '[inert], [data-hidden], [data-press-blocked]';

const HEADINGS = '[role="heading"], h1, h2';

export type HeadingFilter = (heading: HTMLElement) => boolean;

export const findHeading = (
  container: Element,
  filter: HeadingFilter = () => true,
): HTMLElement | undefined =>
  [...container.querySelectorAll<HTMLElement>(HEADINGS)].find(
    (heading) => filter(heading) && !heading.closest(INERT_SELECTOR),
  );

const NAMED_GROUP_SELECTOR = '[role=group][aria-label]:not(.nv-layer)';

/**
 * Returns the element that gets the focus for `element`. Screen readers would read an element
 * without a name, such as a card, from end to end. So its heading gets the focus, or the button in
 * that, or the named group around the element.
 */
export const findAnnouncedElement = (element: HTMLElement): HTMLElement => {
  if (element.matches('[role], button, a, input, textarea')) return element;
  const heading = findHeading(element);
  return (
    heading?.querySelector('button') ??
    heading ??
    element.closest<HTMLElement>(NAMED_GROUP_SELECTOR) ??
    element
  );
};

export const focusOn = (target: unknown): void => {
  if (!(target instanceof HTMLElement)) return;
  const element = findAnnouncedElement(target);
  if (!element.hasAttribute('tabindex')) {
    // The element is focusable only until it loses the focus: it is no control, so a click must not
    // focus it later.
    element.tabIndex = -1;
    element.addEventListener('blur', () => element.removeAttribute('tabindex'), { once: true });
  }
  element.focus({ preventScroll: true });
};
