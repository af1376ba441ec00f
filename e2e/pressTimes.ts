// Measures what follows each press of a journey, for `npm run bench`.
import { appendFileSync } from 'node:fs';

import type { Locator, Page } from '@playwright/test';

import { SLOWDOWN } from '../scripts/browser.mjs';

/** What followed a press, in milliseconds after the finger left the glass. */
interface PressTime {
  /** The page's title, what was pressed there, and the title of the next page. */
  press: string;
  /** The first picture after it. */
  answer: number;
  /** How many components were drawn again for it. This number is the same on a busy machine. */
  drawn: number;
  /** The first picture of the screen that it led to, when it led to one. */
  nextScreen?: number;
  /** The airline was asked for something before that. */
  isAsking: boolean;
}

/** What React keeps of an element of the page. */
interface Fiber {
  tag: number;
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  /** The same one in the picture before. */
  alternate: Fiber | null;
}

/** No press leads on after this time, unless the airline is slow. */
const MAX_WAIT_MS = 600;

const LOOK = 500;
/** How long a quick finger rests on the glass. */
const TOUCH = 80;

/**
 * Runs in the page: measures the next press. What a journey itself does takes time of the page too, so it has
 * to wait for `pressTime`. The clocks are taken before a journey sets the time of day.
 */
const watchPresses = (longest: number): void => {
  const now = performance.now.bind(performance);
  const entriesOf = performance.getEntriesByType.bind(performance);
  const timeOf = Object.getOwnPropertyDescriptor(Event.prototype, 'timeStamp')!.get!;
  const nextFrame = requestAnimationFrame.bind(globalThis);

  let picture: Promise<number> | undefined;
  /** When the next picture stands: before all that waits for it, and the same time for whoever asks. */
  const painted = () =>
    (picture ??= new Promise((resolve) =>
      nextFrame(() => {
        picture = undefined;
        void scheduler.postTask(() => resolve(now()), { priority: 'user-blocking' });
      }),
    ));
  const titleOf = () => document.title.split(' · ')[0]!;
  /** "Home", without its icon; for a trip the words after its code. */
  const nameOf = (element: Element): string => {
    const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const { data } = texts.currentNode as Text;
      if (/^[\p{L}\d]/u.test(data)) return data;
    }
    return '';
  };
  const findScreen = () => {
    const unseen = '[inert], [data-hidden], [inert] *, [data-hidden] *';
    return [...document.querySelectorAll(`.nv-layer:not(${unseen})`)].at(-1);
  };

  /** Looks after each picture, so that none waits for it. */
  const nextScreenAfter = async (former?: Element): Promise<number | undefined> => {
    const end = now() + longest;
    for (let at = await painted(); at < end; at = await painted()) {
      const screen = findScreen();
      if (screen && screen !== former && !screen.querySelector('[role=progressbar]')) return at;
    }
    return undefined;
  };
  const wasAsked = (from: number, to = now()) =>
    entriesOf('resource').some((entry) => {
      const { initiatorType, startTime, responseEnd } = entry as PerformanceResourceTiming;
      return initiatorType === 'fetch' && startTime >= from && responseEnd <= to;
    });

  /** React's numbers for its kinds of components, and its mark for one that has run. */
  const components = [0, 1, 11, 14, 15];
  const hasRun = 1;
  let drawnAgain = 0;
  const count = ({ child, alternate }: Fiber): void => {
    if (child === alternate?.child) return;
    for (let each = child; each; each = each.sibling) {
      if (!each.alternate) continue;
      if (components.includes(each.tag) && each.flags & hasRun) drawnAgain += 1;
      count(each);
    }
  };
  const hook = {
    supportsFiber: true,
    inject: () => 0,
    onCommitFiberRoot: (_renderer: number, root: { current: Fiber }) => count(root.current),
    onCommitFiberUnmount: () => undefined,
  };
  Object.assign(globalThis, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });

  /** What stood there before the press: looked up as the finger comes down, as it would else slow the answer. */
  let before: { press: string; title: string; screen?: Element };
  const look = ({ target }: Event) => {
    const pressed = (target as Element).closest('[role], a, button') ?? (target as Element);
    const name = pressed.getAttribute('aria-label') ?? nameOf(pressed);
    const title = titleOf();
    before = { press: `${title}: ${name.slice(0, 40)}`, title, screen: findScreen() };
  };
  addEventListener('touchstart', look, { capture: true, passive: true });

  const follow = async (event: MouseEvent): Promise<PressTime> => {
    const begin = timeOf.call(event) as number;
    const next = nextScreenAfter(before.screen);
    drawnAgain = 0;
    const answer = (await painted()) - begin;
    const drawn = drawnAgain;
    const at = await next;
    const title = titleOf();
    const press = `${before.press}${title === before.title ? '' : ` → ${title}`}`;
    return { press, answer, drawn, nextScreen: at && at - begin, isAsking: wasAsked(begin, at) };
  };
  const start = (event: MouseEvent) => Object.assign(globalThis, { pressTime: follow(event) });
  addEventListener('click', start, { capture: true });
};

/** Writes what follows each press in the app as a line of `file`, on a slow processor. */
export const timePresses = async (page: Page, file: string): Promise<void> => {
  await page.addInitScript(watchPresses, MAX_WAIT_MS);
  // How long a screen moves is meant.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

  const locators = Object.getPrototypeOf(page.locator('html')) as Locator;
  const { click } = locators;
  locators.click = async function press(this: Locator, options) {
    // Waits until it can be pressed, and brings it into view.
    await click.call(this, { ...options, trial: true });
    const isApp = await page.evaluate(() => document.querySelector('.nv-layer') !== null);
    if (!isApp) return click.call(this, options);
    // A person looks at a screen before they press.
    await page.waitForTimeout(LOOK);
    const { x, y, width, height } = (await this.boundingBox())!;
    const touchPoints = [{ x: x + width / 2, y: y + height / 2 }];
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
    await page.waitForTimeout(TOUCH);
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    const time = await page.evaluate('pressTime');
    appendFileSync(file, `${JSON.stringify(time)}\n`);
  };
};
