import { findHeading, type HeadingFilter } from './focusOn.web';

/** Tells the first heading in view as soon as there is one: a screen may still load what it shows. */
export const onFirstHeading = (
  place: Element,
  onHeading: (heading: string) => void,
  isWanted?: HeadingFilter,
): (() => void) => {
  const look = () => {
    const heading = findHeading(place, isWanted)?.textContent?.trim();
    if (!heading) return;
    watcher.disconnect();
    onHeading(heading);
  };
  const watcher = new MutationObserver(look);
  watcher.observe(place, { childList: true, subtree: true, characterData: true });
  look();
  return () => watcher.disconnect();
};
