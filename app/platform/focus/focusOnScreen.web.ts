import { focusOn, findAnnouncedElement } from './focusOn.web';
import { onFirstHeading } from './onFirstHeading.web';

/**
 * Leads the keyboard to a screen that has opened. Steps that follow each other may share a title: what each is about,
 * such as a traveller, is said with it.
 */
export const focusOnScreen = (screen: HTMLElement): void => {
  const place = findAnnouncedElement(screen);
  const isTopic = (heading: HTMLElement) =>
    heading.matches('h1, [data-topic]') &&
    heading.textContent.trim() !== (place.ariaLabel ?? place.textContent.trim());
  focusOn(place);
  const stop = onFirstHeading(screen, (topic) => (place.ariaDescription = topic), isTopic);
  const forget = () => {
    stop();
    // A browser would still tell of it once the screen is covered.
    place.ariaDescription = null;
  };
  place.addEventListener('blur', forget, { once: true });
};
