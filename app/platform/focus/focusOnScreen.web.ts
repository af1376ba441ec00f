import { focusOn, findAnnouncedElement } from './focusOn.web';
import { onFirstHeading } from './onFirstHeading.web';

/**
 * Moves the keyboard focus to a screen that has opened. Consecutive steps may have the same title,
 * so their topic, such as a traveler's name, is announced as well.
 */
export const focusOnScreen = (screen: HTMLElement): void => {
  const element = findAnnouncedElement(screen);
  const isTopic = (heading: HTMLElement) =>
    heading.matches('h1, [data-topic]') &&
    heading.textContent.trim() !== (element.ariaLabel ?? element.textContent.trim());
  focusOn(element);
  const stop = onFirstHeading(screen, (topic) => (element.ariaDescription = topic), isTopic);
  const removeDescription = () => {
    stop();
    element.ariaDescription = null;
  };
  element.addEventListener('blur', removeDescription, { once: true });
};
