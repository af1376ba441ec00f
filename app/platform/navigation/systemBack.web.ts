import { waitForPaint } from '#/platform/idle';
import { tab } from '#/platform/phone-frame/tab.web';

import { Navigation } from './Navigation';

// The browser's Back does what Android's does. The app keeps as many history entries as it has steps
// back; they hold nothing but their number. Whatever moves the one, the other follows: a screen that
// opens adds an entry, and Forward, which has nothing to return to, is taken back at once.
const { history } = tab;

const readStep = (state: unknown): number | undefined =>
  typeof state === 'object' && state !== null && 'step' in state ? Number(state.step) : undefined;

/** By then a browser has told that it stands at another entry of the app, in milliseconds. */
const HISTORY_MOVE_TIMEOUT_MS = 200;

/** By then a page that is being left has gone, or it stays, in milliseconds. */
const UNLOAD_TIMEOUT_MS = 1000;

/**
 * The app's own entry that lies so many further on. Somebody who has gone on in a web page inside the app has left
 * entries of that page among them: once it is closed they lead nowhere, and counting them would end on one without a
 * word.
 */
const findEntry = (steps: number): NavigationHistoryEntry | undefined => {
  const { navigation } = tab;
  const entry = navigation.entries()[(navigation.currentEntry?.index ?? NaN) + steps];
  return entry?.sameDocument ? entry : undefined;
};

let skipEntries = (): void => undefined;

/**
 * A web page has closed in which somebody has gone on, and its screen stays. Its entries lie behind the app's own, and
 * Back would go through them first.
 */
export const skipWebPageEntries = (): void => skipEntries();

let hasBrowserMoved = false;

/** Whether the browser has just moved the screens itself, as it does for who swipes back: they shall not move twice. */
export const isBrowserTransition = (): boolean => hasBrowserMoved;

/** Lets the browser's Back button, and Escape where something lies over the screen, go one step back. Answers what ends that. */
export const subscribeToSystemBack = (): (() => void) => {
  let step = readStep(history.state) ?? 0;
  history.replaceState({ step }, '');
  // After a reload Firefox would scroll each list and pager that opens to where one stood before.
  history.scrollRestoration = 'manual';
  /** Where the app itself is moving to. Somebody who presses Back meanwhile gets elsewhere. */
  let target: { step: number; key?: string } | undefined;
  let isLeaving = false;
  let length = history.length;
  let nextTry: ReturnType<typeof setTimeout> | undefined;

  // A reload that begins just before a screen opens leaves that screen's number on the entry before it.
  const countAnew = () => {
    step = 0;
    history.replaceState({ step }, '');
    target = undefined;
    align();
  };

  const move = (steps: number) => {
    target = { step: step + steps };
    const { navigation } = tab;
    if (!navigation) {
      history.go(steps);
      // Such a browser goes through the entries of a web page one by one, and tells of none.
      if (history.length > length) nextTry = setTimeout(move, HISTORY_MOVE_TIMEOUT_MS, steps);
      return;
    }
    const entry = findEntry(steps);
    if (!entry) {
      countAnew();
      return;
    }
    target.key = entry.key;
    const { committed, finished } = navigation.traverseTo(entry.key);
    // Another movement may take its place.
    finished?.catch(() => undefined);
    committed?.catch(({ name }: DOMException) => {
      if (name === 'InvalidStateError') countAnew();
    });
  };

  /** The entry tells it, not its number: a reload that begins as a screen opens can leave the numbers one off. */
  const isAtTarget = (reached: number): boolean =>
    target?.key ? tab.navigation.currentEntry?.key === target.key : target?.step === reached;

  const align = () => {
    const depth = Navigation.getDepth();
    if (target !== undefined || isLeaving || depth === step) return;
    if (depth < step) {
      move(depth - step);
      return;
    }
    // Not by Forward, to entries that closed screens have left: a web page that stays open would return to its start.
    while (step < depth) history.pushState({ step: ++step }, '');
    length = history.length;
  };

  // From the entry before it, the app's own is the next one.
  skipEntries = () => {
    const isOwn = target === undefined && !isLeaving && Navigation.getDepth() === step;
    if (isOwn && step > 0) move(-1);
  };

  const onMoved = ({ state, hasUAVisualTransition }: PopStateEvent) => {
    clearTimeout(nextTry);
    hasBrowserMoved = hasUAVisualTransition;
    void waitForPaint().then(() => (hasBrowserMoved = false));
    const reached = readStep(state);
    if (reached === undefined) {
      // A link within the page has made an entry in place of those ahead. The link is followed, the entry left.
      target = { step };
      history.back();
      return;
    }
    const stepsBack = step - reached;
    const isOwn = isAtTarget(reached);
    target = undefined;
    step = reached;
    if (!isOwn && stepsBack > 0) Navigation.goBack();
    align();
  };

  // A browser that gets an entry while it reloads the page loses its place among them: Back then does nothing.
  const onLeaving = () => {
    isLeaving = true;
    setTimeout(() => {
      isLeaving = false;
      align();
    }, UNLOAD_TIMEOUT_MS);
  };

  const onKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.isComposing || !Navigation.isRootCovered()) return;
    event.preventDefault();
    Navigation.goBack();
  };

  tab.addEventListener('popstate', onMoved);
  window.addEventListener('beforeunload', onLeaving);
  // Ahead of the text fields, which keep their keys to themselves.
  document.addEventListener('keydown', onKey, { capture: true });
  const unsubscribe = Navigation.subscribe(align);
  align();
  return () => {
    tab.removeEventListener('popstate', onMoved);
    window.removeEventListener('beforeunload', onLeaving);
    document.removeEventListener('keydown', onKey, { capture: true });
    unsubscribe();
  };
};
