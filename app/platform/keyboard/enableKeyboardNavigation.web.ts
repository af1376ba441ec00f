import { INERT_SELECTOR } from '#/platform/focus/focusOn.web';
import { isShortcut } from './isShortcut';
import { scrollPage } from './scrollPage';
import { scrollFullyIntoView } from './scrollFullyIntoView';

const GROUP = '[role=radiogroup],[role=tablist]';
const OPTION = '[role=radio],[role=tab]';
/** Buttons in rows of as many as it says, such as the days of a calendar. */
const GRID = '[data-columns]';
/** The controls that a browser does not press by itself. */
const TOGGLE_SELECTOR = `[role=checkbox],[role=switch],${OPTION}`;
const LINK = '[role=link]:not(a)';

const STEPS: Readonly<Record<string, number | undefined>> = {
  ArrowRight: 1,
  ArrowDown: 1,
  ArrowLeft: -1,
  ArrowUp: -1,
};

const isEnabled = (option: HTMLElement): boolean => option.ariaDisabled !== 'true';

const getOptions = (group: Element): HTMLElement[] =>
  [...group.querySelectorAll<HTMLElement>(OPTION)].filter(
    (option) => option.closest(GROUP) === group && isEnabled(option),
  );

const getCells = (grid: Element): HTMLElement[] => [
  ...grid.querySelectorAll<HTMLElement>('button,[role=button]'),
];

const isSelected = (option: HTMLElement): boolean =>
  [option.ariaChecked, option.ariaSelected, option.ariaCurrent].includes('true');

/** Tab stops once in a group: where one is in it, else at what is chosen, else at the first. */
const setRovingTabIndex = (options: readonly HTMLElement[]): void => {
  const stop =
    options.find((option) => option === document.activeElement) ??
    options.find(isSelected) ??
    options[0];
  for (const option of options) option.tabIndex = option === stop ? 0 : -1;
};

/** Whoever presses it as well confirms it: some choices are taken back by a second press. */
let chosenByArrow: HTMLElement | undefined;

const press = (target: HTMLElement): void => {
  const isConfirmed = target === chosenByArrow && isSelected(target);
  chosenByArrow = undefined;
  if (!isConfirmed) target.click();
};

const moveWithin = (group: Element, from: HTMLElement, step: number): void => {
  const options = getOptions(group);
  const next = options.at((options.indexOf(from) + step) % options.length);
  if (!next || next === from) return;
  next.focus();
  if (group.closest('[data-chooses-by-press]')) return;
  next.click();
  chosenByArrow = next;
};

/** Up and down lead to the row before and after. */
const moveInGrid = (grid: HTMLElement, from: HTMLElement, key: string): void => {
  const rowLength = key === 'ArrowUp' || key === 'ArrowDown' ? Number(grid.dataset.columns) : 1;
  const cells = getCells(grid);
  const next = cells[cells.indexOf(from) + (STEPS[key] ?? 0) * rowLength];
  if (next && isEnabled(next)) next.focus();
};

/** Whether a key that scrolls has another meaning where the focus is. */
const usesKey = (target: HTMLElement, key: string): boolean =>
  target.matches('textarea,select,video') ||
  (key === ' ' && target.matches('[role=button],[role=link],[role=menuitem],a,button'));

/** Whoever begins to type where there is a search means that. The letter itself still arrives there. */
const focusSearchField = (target: HTMLElement, key: string): void => {
  const isLetter = key.length === 1 && key !== ' ';
  if (!isLetter || target.matches('textarea,select')) return;
  const field = `[enterkeyhint=search]:not(:is(${INERT_SELECTOR}) *)`;
  document.querySelector<HTMLElement>(field)?.focus();
};

const updateTabStops = ({ key }: KeyboardEvent): void => {
  if (key !== 'Tab') return;
  document.querySelectorAll(GROUP).forEach((group) => setRovingTabIndex(getOptions(group)));
  document
    .querySelectorAll(GRID)
    .forEach((grid) => setRovingTabIndex(getCells(grid).filter(isEnabled)));
};

const onKey = (event: KeyboardEvent): void => {
  const { target, key } = event;
  // The browser's own controls need no help.
  if (!(target instanceof HTMLElement) || target.matches('input') || event.defaultPrevented) return;
  if (isShortcut(event)) return;

  focusSearchField(target, key);
  const step = STEPS[key];
  const group = target.matches(OPTION) ? target.closest(GROUP) : null;
  const grid = target.closest<HTMLElement>(GRID);
  const isPress =
    (key === ' ' && target.matches(TOGGLE_SELECTOR)) ||
    (key === 'Enter' && target.matches(`${TOGGLE_SELECTOR},${LINK}`));
  if (isPress && !event.repeat) press(target);
  if (step && group) moveWithin(group, target, step);
  if (step && grid) moveInGrid(grid, target, key);
  const isUsed = isPress || (step && (group ?? grid));
  // Else the page would scroll as well.
  if (isUsed || (!usesKey(target, key) && scrollPage(target, key))) event.preventDefault();
};

/** Where Tab has led to. */
const onKeyUp = ({ key, target }: KeyboardEvent): void => {
  if (key === 'Tab' && target instanceof HTMLElement && target !== document.body)
    scrollFullyIntoView(target);
};

export const enableKeyboardNavigation = (): (() => void) => {
  document.addEventListener('keydown', onKey);
  document.addEventListener('keyup', onKeyUp);
  // Ahead of the text fields, which keep their keys to themselves.
  document.addEventListener('keydown', updateTabStops, { capture: true });
  return () => {
    document.removeEventListener('keydown', onKey);
    document.removeEventListener('keyup', onKeyUp);
    document.removeEventListener('keydown', updateTabStops, { capture: true });
  };
};
