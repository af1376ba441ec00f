import { Navigation } from './Navigation';

// The browser's Back does what Android's does. The app keeps as many history entries as it has steps
// back; they hold nothing but their number. Whatever moves the one, the other follows: a screen that
// opens adds an entry, and Forward, which has nothing to return to, is taken back at once.

const readStep = (state: unknown): number | undefined =>
  typeof state === 'object' && state !== null && 'step' in state ? Number(state.step) : undefined;

/** Lets the browser's Back button, and Escape where something lies over the screen, go one step back. Answers what ends that. */
export const followSystemBack = (): (() => void) => {
  let step = readStep(history.state) ?? 0;
  history.replaceState({ step }, '');
  let highest = step;
  let isMoving = false;

  const align = () => {
    const depth = Navigation.getDepth();
    if (isMoving || depth === step) return;
    if (depth <= highest) {
      isMoving = true;
      history.go(depth - step);
      return;
    }
    if (step < highest) {
      // Entries of screens that have closed lie ahead: use them up first.
      isMoving = true;
      history.go(highest - step);
      return;
    }
    while (step < depth) history.pushState({ step: ++step }, '');
    highest = step;
  };

  const onMoved = ({ state }: PopStateEvent) => {
    const reached = readStep(state);
    if (reached === undefined) {
      // A link within the page has made an entry in place of those ahead. The link is followed, the entry left.
      highest = step;
      isMoving = true;
      history.back();
      return;
    }
    const stepsBack = step - reached;
    const isOwn = isMoving;
    isMoving = false;
    step = reached;
    if (!isOwn && stepsBack > 0) Navigation.goBack();
    align();
  };

  const onKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.defaultPrevented || !Navigation.isCovered()) return;
    event.preventDefault();
    Navigation.goBack();
  };

  window.addEventListener('popstate', onMoved);
  document.addEventListener('keydown', onKey);
  const unsubscribe = Navigation.subscribe(align);
  align();
  return () => {
    window.removeEventListener('popstate', onMoved);
    document.removeEventListener('keydown', onKey);
    unsubscribe();
  };
};
