import { INERT_SELECTOR } from '#/platform/focus/focusOn.web';
import { isMotionReduced } from '#/platform/motion';

const LINE_HEIGHT = 40;

const distances: Readonly<Record<string, ((height: number) => number) | undefined>> = {
  ArrowDown: () => LINE_HEIGHT,
  ArrowUp: () => -LINE_HEIGHT,
  PageDown: (height) => 0.9 * height,
  PageUp: (height) => -0.9 * height,
  ' ': (height) => 0.9 * height,
  Home: () => -Infinity,
  End: () => Infinity,
};

const isScrollable = (element: Element): boolean =>
  element.scrollHeight > element.clientHeight &&
  ['auto', 'scroll'].includes(getComputedStyle(element).overflowY);

export const isInsideScrollable = (element: Element | null): boolean =>
  element !== null && (isScrollable(element) || isInsideScrollable(element.parentElement));

/**
 * Browsers scroll only the element that contains the focus. If the focus is on the title or the
 * frame of a screen, this scrolls the largest scrollable part instead. Returns false if there is
 * none.
 */
export const scrollPage = (target: Element, key: string): boolean => {
  const distance = distances[key];
  if (!distance || isInsideScrollable(target)) return false;
  const screen = target.closest('.nv-layer') ?? document.body;
  const [page] = [...screen.querySelectorAll(`:not(:is(${INERT_SELECTOR}) *)`)]
    .filter(isScrollable)
    .sort((a, b) => b.clientHeight - a.clientHeight);
  if (!page) return false;
  const top = Math.max(
    -page.scrollHeight,
    Math.min(distance(page.clientHeight), page.scrollHeight),
  );
  page.scrollBy({ top, behavior: isMotionReduced() ? 'auto' : 'smooth' });
  return true;
};
