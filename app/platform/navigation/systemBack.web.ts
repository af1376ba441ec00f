import { waitForPaint } from '#/platform/idle';
import { tab } from '#/platform/phone-frame/tab.web';

import { Navigation } from './Navigation';

// The browser's Back works like Android's. The app keeps one history entry for each step back,
// which contains only its number. Opening a screen adds an entry, and going back closes a screen.
// Forward has nothing to return to, so it is undone at once.
const { history } = tab;

const readStep = (state: unknown): number | undefined =>
  typeof state === 'object' && state !== null && 'step' in state ? Number(state.step) : undefined;

/** After this time, a browser has reported that it reached another entry of the app. */
const HISTORY_MOVE_TIMEOUT_MS = 200;

/** After this time, a page that is being left is gone. Otherwise the user has stayed. */
const UNLOAD_TIMEOUT_MS = 1000;

/**
 * Returns the app's own history entry that is `steps` away. `history.go` would also count the
 * entries of a web page that was open inside the app, and they lead nowhere once it is closed.
 */
const findEntry = (steps: number): NavigationHistoryEntry | undefined => {
  const { navigation } = tab;
  const entry = navigation.entries()[(navigation.currentEntry?.index ?? NaN) + steps];
  return entry?.sameDocument ? entry : undefined;
};

let skipEntries = (): void => undefined;

/**
 * Call this when a web page inside a screen closes after the user has followed links in it.
 * Otherwise Back would go through the history entries of that page first.
 */
export const skipWebPageEntries = (): void => skipEntries();

let hasBrowserMoved = false;

/**
 * True if the browser has just animated the change itself, as for a swipe back on iOS. The app must
 * not animate it again.
 */
export const isBrowserTransition = (): boolean => hasBrowserMoved;

export const subscribeToSystemBack = (): (() => void) => {
  let step = readStep(history.state) ?? 0;
  history.replaceState({ step }, '');
  // Otherwise Firefox scrolls each list and pager that opens after a reload to an old position.
  history.scrollRestoration = 'manual';
  /**
   * The entry that the app itself is moving to. If the user presses Back meanwhile, the browser
   * reaches another one.
   */
  let target: { step: number; key?: string } | undefined;
  let isLeaving = false;
  let length = history.length;
  let retryTimer: ReturnType<typeof setTimeout> | undefined;

  // A reload that begins just before a screen opens can store that screen's number in the previous
  // entry.
  const resetSteps = () => {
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
      // Without the Navigation API, browsers go through the entries of a web page one by one, and
      // fire no event for them.
      if (history.length > length) retryTimer = setTimeout(move, HISTORY_MOVE_TIMEOUT_MS, steps);
      return;
    }
    const entry = findEntry(steps);
    if (!entry) {
      resetSteps();
      return;
    }
    target.key = entry.key;
    const { committed, finished } = navigation.traverseTo(entry.key);
    // Another navigation may replace this one.
    finished?.catch(() => undefined);
    committed?.catch(({ name }: DOMException) => {
      if (name === 'InvalidStateError') resetSteps();
    });
  };

  /**
   * Compares the entry itself where possible: a reload that begins while a screen opens can leave
   * the numbers off by one.
   */
  const isAtTarget = (reached: number): boolean =>
    target?.key ? tab.navigation.currentEntry?.key === target.key : target?.step === reached;

  const align = () => {
    const depth = Navigation.getDepth();
    if (target !== undefined || isLeaving || depth === step) return;
    if (depth < step) {
      move(depth - step);
      return;
    }
    // Do not go forward to entries of closed screens: a web page that is open inside the app would
    // return to its start.
    while (step < depth) history.pushState({ step: ++step }, '');
    length = history.length;
  };

  // One step back leads to the entry before those of the web page. `align` then adds the app's own
  // entry again.
  skipEntries = () => {
    const isAligned = target === undefined && !isLeaving && Navigation.getDepth() === step;
    if (isAligned && step > 0) move(-1);
  };

  const onPopState = ({ state, hasUAVisualTransition }: PopStateEvent) => {
    clearTimeout(retryTimer);
    hasBrowserMoved = hasUAVisualTransition;
    void waitForPaint().then(() => (hasBrowserMoved = false));
    const reached = readStep(state);
    if (reached === undefined) {
      // A link within the page has replaced the entries ahead with its own. Its URL is handled
      // elsewhere, so leave the entry.
      target = { step };
      history.back();
      return;
    }
    const stepsBack = step - reached;
    const isExpected = isAtTarget(reached);
    target = undefined;
    step = reached;
    if (!isExpected && stepsBack > 0) Navigation.goBack();
    align();
  };

  // If a browser gets an entry while it reloads the page, it loses its position in the history, and
  // Back stops working.
  const onBeforeUnload = () => {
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

  tab.addEventListener('popstate', onPopState);
  window.addEventListener('beforeunload', onBeforeUnload);
  // Text fields stop the propagation of their key events, so listen in the capture phase.
  document.addEventListener('keydown', onKey, { capture: true });
  const unsubscribe = Navigation.subscribe(align);
  align();
  return () => {
    tab.removeEventListener('popstate', onPopState);
    window.removeEventListener('beforeunload', onBeforeUnload);
    document.removeEventListener('keydown', onKey, { capture: true });
    unsubscribe();
  };
};
