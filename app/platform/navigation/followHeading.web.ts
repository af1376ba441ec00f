import { OUT_OF_REACH } from '#/platform/focus/focusOn.web';

const HEADINGS = '[role="heading"], h1, h2';

const findHeading = (place: Element): string | undefined =>
  [...place.querySelectorAll(HEADINGS)]
    .find((heading) => !heading.closest(OUT_OF_REACH))
    ?.textContent?.trim();

/** Tells the first heading in view as soon as there is one: a screen may still load what it shows. */
export const followHeading = (
  place: Element,
  onHeading: (heading: string) => void,
): (() => void) => {
  const look = () => {
    const heading = findHeading(place);
    if (!heading) return;
    watcher.disconnect();
    onHeading(heading);
  };
  const watcher = new MutationObserver(look);
  watcher.observe(place, { childList: true, subtree: true, characterData: true });
  look();
  return () => watcher.disconnect();
};
