/*
 * Adds keyboard control to elements that have only ARIA roles, through listeners on the document.
 * Tab first reduces each group or grid to one tab stop, arrow keys then move inside it, and Space
 * or Enter clicks the focused element. Keys left over may scroll the page, and releasing Tab
 * scrolls the newly focused element fully into view. `selectedByArrow` links an arrow key's
 * selection to the press that may follow.
 */
import { isShortcut } from './isShortcut';
import { scrollPage } from './scrollPage';
import { scrollFullyIntoView } from './scrollFullyIntoView';

const GROUP_SELECTOR = '[role=radiogroup],[role=tablist]';
const OPTION_SELECTOR = '[role=radio],[role=tab]';
/**
 * Buttons in rows, such as the days of a calendar. The attribute contains the number of columns.
 */
const GRID_SELECTOR = '[data-columns]';
const TOGGLE_SELECTOR = `[role=checkbox],[role=switch],${OPTION_SELECTOR}`;
const LINK_SELECTOR = '[role=link]:not(a)';

const STEPS: Readonly<Record<string, number | undefined>> = {
  ArrowRight: 1,
  ArrowDown: 1,
  ArrowLeft: -1,
  ArrowUp: -1,
};

const isEnabled = (option: HTMLElement): boolean => option.ariaDisabled !== 'true';

/**
 * The `closest` check leaves out options of a group nested in this one.
 */
const getOptions = (group: Element): HTMLElement[] =>
  [...group.querySelectorAll<HTMLElement>(OPTION_SELECTOR)].filter(
    (option) => option.closest(GROUP_SELECTOR) === group && isEnabled(option),
  );

const getCells = (grid: Element): HTMLElement[] => [
  ...grid.querySelectorAll<HTMLElement>('button,[role=button]'),
];

const isSelected = (option: HTMLElement): boolean =>
  [option.ariaChecked, option.ariaSelected, option.ariaCurrent].includes('true');

/**
 * Gives one option the tab index 0 and the others -1. The focused option comes first, so that Tab
 * leaves the group from there instead of stopping at the selected one.
 */
const setRovingTabIndex = (options: readonly HTMLElement[]): void => {
  const stop =
    options.find((option) => option === document.activeElement) ??
    options.find(isSelected) ??
    options[0];
  for (const option of options) option.tabIndex = option === stop ? 0 : -1;
};

/**
 * The option that an arrow key has selected. Pressing it as well must not click it, because a
 * second click deselects some options.
 */
let selectedByArrow: HTMLElement | undefined;

const press = (target: HTMLElement): void => {
  // Skips the click only if the option is still selected. The mark is then cleared, so a second
  // press does click.
  const isConfirmed = target === selectedByArrow && isSelected(target);
  selectedByArrow = undefined;
  if (!isConfirmed) target.click();
};

const moveWithin = (group: Element, from: HTMLElement, step: number): void => {
  const options = getOptions(group);
  // Wraps at both ends. With three options, the last gives (2 + 1) % 3 = 0, the first; going back
  // from the first gives -1, which `at` reads as the last.
  const next = options.at((options.indexOf(from) + step) % options.length);
  if (!next || next === from) return;
  next.focus();
  // Such groups only move the focus, and the user selects with Space or Enter.
  if (group.closest('[data-chooses-by-press]')) return;
  next.click();
  selectedByArrow = next;
};

const moveInGrid = (grid: HTMLElement, from: HTMLElement, key: string): void => {
  // With 7 columns, ArrowUp moves from cell 10 to cell 3. From cell 3 the index is -4, which has
  // no cell, so the focus stays.
  const rowLength = key === 'ArrowUp' || key === 'ArrowDown' ? Number(grid.dataset.columns) : 1;
  // Disabled cells must count here, or the columns would shift; they are only refused as the
  // destination.
  const cells = getCells(grid);
  const next = cells[cells.indexOf(from) + (STEPS[key] ?? 0) * rowLength];
  if (next && isEnabled(next)) next.focus();
};

const usesKey = (target: HTMLElement, key: string): boolean =>
  target.matches('textarea,select,video') ||
  (key === ' ' && target.matches('[role=button],[role=link],[role=menuitem],a,button'));

const updateTabStops = ({ key }: KeyboardEvent): void => {
  // Runs before the browser moves the focus, so the tab stops reflect the current selection.
  if (key !== 'Tab') return;
  document
    .querySelectorAll(GROUP_SELECTOR)
    .forEach((group) => setRovingTabIndex(getOptions(group)));
  document
    .querySelectorAll(GRID_SELECTOR)
    .forEach((grid) => setRovingTabIndex(getCells(grid).filter(isEnabled)));
};

const onKey = (event: KeyboardEvent): void => {
  const { target, key } = event;
  if (!(target instanceof HTMLElement) || target.matches('input') || event.defaultPrevented) return;
  if (isShortcut(event)) return;

  const step = STEPS[key];
  const group = target.matches(OPTION_SELECTOR) ? target.closest(GROUP_SELECTOR) : null;
  const grid = target.closest<HTMLElement>(GRID_SELECTOR);
  const isPress =
    (key === ' ' && target.matches(TOGGLE_SELECTOR)) ||
    (key === 'Enter' && target.matches(`${TOGGLE_SELECTOR},${LINK_SELECTOR}`));
  // A held key clicks once; its repeats are still marked as used below.
  if (isPress && !event.repeat) press(target);
  if (step && group) moveWithin(group, target, step);
  if (step && grid) moveInGrid(grid, target, key);
  // An arrow key counts as used even at the edge of a grid, so the page does not scroll there.
  const isUsed = isPress || (step && (group ?? grid));
  if (isUsed || (!usesKey(target, key) && scrollPage(target, key))) event.preventDefault();
};

const onKeyUp = ({ key, target }: KeyboardEvent): void => {
  if (key === 'Tab' && target instanceof HTMLElement && target !== document.body)
    scrollFullyIntoView(target);
};

export const enableKeyboardNavigation = (): (() => void) => {
  document.addEventListener('keydown', onKey);
  document.addEventListener('keyup', onKeyUp);
  // Text fields stop the propagation of their key events, so listen in the capture phase.
  document.addEventListener('keydown', updateTabStops, { capture: true });
  // Removal needs the same functions and the same capture setting as the registration.
  return () => {
    document.removeEventListener('keydown', onKey);
    document.removeEventListener('keyup', onKeyUp);
    document.removeEventListener('keydown', updateTabStops, { capture: true });
  };
};
