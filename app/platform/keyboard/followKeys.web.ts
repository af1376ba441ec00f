import { scrollPage } from './scrollPage';

const GROUP = '[role=radiogroup],[role=tablist]';
const OPTION = '[role=radio],[role=tab]';
const PRESSED_BY_SPACE = `[role=checkbox],[role=switch],${OPTION}`;

const STEPS: Readonly<Record<string, number | undefined>> = {
  ArrowRight: 1,
  ArrowDown: 1,
  ArrowLeft: -1,
  ArrowUp: -1,
};

const optionsOf = (group: Element): HTMLElement[] =>
  [...group.querySelectorAll<HTMLElement>(OPTION)].filter(
    (option) => option.closest(GROUP) === group && option.ariaDisabled !== 'true',
  );

const isChosen = (option: HTMLElement): boolean =>
  option.ariaChecked === 'true' || option.ariaSelected === 'true';

/** Tab stops once in a group: where one is in it, else at what is chosen, else at the first. */
const keepOneStop = (group: Element): void => {
  const options = optionsOf(group);
  const stop =
    options.find((option) => option === document.activeElement) ??
    options.find(isChosen) ??
    options[0];
  for (const option of options) option.tabIndex = option === stop ? 0 : -1;
};

const moveWithin = (group: Element, from: HTMLElement, step: number): void => {
  const options = optionsOf(group);
  const next = options.at((options.indexOf(from) + step) % options.length);
  next?.focus();
  if (!group.closest('[data-chooses-by-press]')) next?.click();
};

/** Whether a key that scrolls has another meaning where the focus is. */
const usesKey = (target: HTMLElement, key: string): boolean =>
  target.matches('textarea,select,video') ||
  (key === ' ' && target.matches('[role=button],[role=link],[role=menuitem],a,button'));

const onKey = (event: KeyboardEvent): void => {
  const { target, key } = event;
  if (key === 'Tab') document.querySelectorAll(GROUP).forEach(keepOneStop);
  // The browser's own controls need no help.
  if (!(target instanceof HTMLElement) || target.matches('input') || event.defaultPrevented) return;

  const step = STEPS[key];
  const group = target.matches(OPTION) ? target.closest(GROUP) : null;
  const isPress = key === ' ' && target.matches(PRESSED_BY_SPACE);
  if (isPress && !event.repeat) target.click();
  if (step && group) moveWithin(group, target, step);
  const isUsed = isPress || (step && group);
  // Else the page would scroll as well.
  if (isUsed || (!usesKey(target, key) && scrollPage(target, key))) event.preventDefault();
};

/** The links of the app are no elements that a browser presses by itself. They keep the key from `onKey`. */
const pressLink = ({ target, key, repeat }: KeyboardEvent): void => {
  const isLink = target instanceof HTMLElement && target.matches('[role=link]:not(a)');
  if (isLink && key === 'Enter' && !repeat) target.click();
};

export const followKeys = (): (() => void) => {
  document.addEventListener('keydown', onKey);
  document.addEventListener('keydown', pressLink, { capture: true });
  return () => {
    document.removeEventListener('keydown', onKey);
    document.removeEventListener('keydown', pressLink, { capture: true });
  };
};
