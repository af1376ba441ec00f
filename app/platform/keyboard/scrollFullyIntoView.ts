import { isInsideScrollable } from './scrollPage';

/** From the upper edge of a control to its lower one. */
const SAMPLE_POSITIONS = [0.02, 0.25, 0.5, 0.75, 0.98];

/** Whether something lies over a part of it, such as a round button or an offer over the end of the page. */
const isCovered = (control: Element): boolean => {
  const { left, width, top, height } = control.getBoundingClientRect();
  return SAMPLE_POSITIONS.some((part) => {
    const above = document.elementFromPoint(left + width / 2, top + part * height);
    return above !== null && !control.contains(above) && !above.contains(control);
  });
};

/** Browsers are content with the edge of what Tab comes to, and leave it below what lies over the page. */
export const scrollFullyIntoView = (control: Element): void => {
  control.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  if (isInsideScrollable(control) && isCovered(control))
    control.scrollIntoView({ block: 'center', inline: 'nearest' });
};
