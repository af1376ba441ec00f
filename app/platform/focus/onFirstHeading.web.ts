/*
 * Reports the first matching heading with text once, now or after a later DOM change, unless the
 * returned function stops it before.
 */
import { findHeading, type HeadingFilter } from './focusOn.web';

export const onFirstHeading = (
  container: Element,
  onHeading: (heading: string) => void,
  filter?: HeadingFilter,
): (() => void) => {
  const check = () => {
    const heading = findHeading(container, filter)?.textContent?.trim();
    if (!heading) return;
    observer.disconnect();
    onHeading(heading);
  };
  const observer = new MutationObserver(check);
  observer.observe(container, { childList: true, subtree: true, characterData: true });
  // Must follow the creation of `observer`, which `check` disconnects if a heading already exists.
  check();
  return () => observer.disconnect();
};
