import { isInsideScrollable } from './scrollPage';

const SAMPLE_POSITIONS = [0.02, 0.25, 0.5, 0.75, 0.98];

const isCovered = (control: Element): boolean => {
  const { left, width, top, height } = control.getBoundingClientRect();
  return SAMPLE_POSITIONS.some((part) => {
    const topElement = document.elementFromPoint(left + width / 2, top + part * height);
    return topElement !== null && !control.contains(topElement) && !topElement.contains(control);
  });
};

/**
 * When Tab focuses a control, browsers scroll only until its edge is visible, and leave it behind
 * what floats over the page.
 */
export const scrollFullyIntoView = (control: Element): void => {
  control.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  if (isInsideScrollable(control) && isCovered(control))
    control.scrollIntoView({ block: 'center', inline: 'nearest' });
};
