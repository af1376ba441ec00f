// Measures the response to each press in a test, for `npm run bench`.
import { appendFileSync } from 'node:fs';

import type { Locator, Page } from '@playwright/test';

import { SLOWDOWN } from '../scripts/browser.mjs';

interface PressTime {
  /** The title of the page, the label of the pressed element, and the title of the next page. */
  press: string;
  response: number;
  /**
   * Number of components that React has rendered for that frame. It does not depend on the speed of
   * the machine.
   */
  renderCount: number;
  /** Time until the first frame of the next screen, if the press has opened one. */
  nextScreen?: number;
  /** True if the app has received a response from the airline before that. */
  waitsForAirline: boolean;
}

interface Fiber {
  tag: number;
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  /** The same node in the previous frame. */
  alternate: Fiber | null;
}

/** If no screen opens in this time, the press opens none. */
const MAX_WAIT_MS = 600;

const REACTION_MS = 500;
const TAP_MS = 80;

/**
 * Runs in the page, and measures the next press. The test must wait for `pressTime`, because its
 * own queries would slow the page down. The functions are saved here, before the test replaces the
 * clock.
 */
const watchPresses = (maxWait: number): void => {
  const now = performance.now.bind(performance);
  const getEntries = performance.getEntriesByType.bind(performance);
  const getTimeStamp = Object.getOwnPropertyDescriptor(Event.prototype, 'timeStamp')!.get!;
  const nextFrame = requestAnimationFrame.bind(globalThis);

  let nextPaint: Promise<number> | undefined;
  /**
   * Resolves after the next frame, before other tasks that wait for it. All callers get the same
   * time.
   */
  const waitForPaint = () =>
    (nextPaint ??= new Promise((resolve) =>
      nextFrame(() => {
        nextPaint = undefined;
        void scheduler.postTask(() => resolve(now()), { priority: 'user-blocking' });
      }),
    ));
  const getTitle = () => document.title.split(' · ')[0]!;
  /**
   * Returns the first text of an element that begins with a letter or a digit: "Home" without its
   * icon.
   */
  const getLabel = (element: Element): string => {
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

  /** Checks after each frame, so that it delays none. */
  const waitForNextScreen = async (previousScreen?: Element): Promise<number | undefined> => {
    const end = now() + maxWait;
    for (let time = await waitForPaint(); time < end; time = await waitForPaint()) {
      const screen = findScreen();
      if (screen && screen !== previousScreen && !screen.querySelector('[role=progressbar]'))
        return time;
    }
    return undefined;
  };
  const hasResponse = (from: number, to = now()) =>
    getEntries('resource').some((entry) => {
      const { initiatorType, startTime, responseEnd } = entry as PerformanceResourceTiming;
      return initiatorType === 'fetch' && startTime >= from && responseEnd <= to;
    });

  /** React's tags for components, and its flag for a component that has rendered. */
  const componentTags = [0, 1, 11, 14, 15];
  const RENDERED_FLAG = 1;
  let renderCount = 0;
  const countRendered = ({ child, alternate }: Fiber): void => {
    if (child === alternate?.child) return;
    for (let fiber = child; fiber; fiber = fiber.sibling) {
      if (!fiber.alternate) continue;
      if (componentTags.includes(fiber.tag) && fiber.flags & RENDERED_FLAG) renderCount += 1;
      countRendered(fiber);
    }
  };
  const hook = {
    supportsFiber: true,
    inject: () => 0,
    onCommitFiberRoot: (_renderer: number, root: { current: Fiber }) => countRendered(root.current),
    onCommitFiberUnmount: () => undefined,
  };
  Object.assign(globalThis, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });

  /**
   * The state before the press. It is read when the finger touches the screen, because it would
   * delay the response later.
   */
  let before: { press: string; title: string; screen?: Element };
  const recordState = ({ target }: Event) => {
    const pressed = (target as Element).closest('[role], a, button') ?? (target as Element);
    const name = pressed.getAttribute('aria-label') ?? getLabel(pressed);
    const title = getTitle();
    before = { press: `${title}: ${name.slice(0, 40)}`, title, screen: findScreen() };
  };
  addEventListener('touchstart', recordState, { capture: true, passive: true });

  const measurePress = async (event: MouseEvent): Promise<PressTime> => {
    const begin = getTimeStamp.call(event) as number;
    const nextScreen = waitForNextScreen(before.screen);
    renderCount = 0;
    const response = (await waitForPaint()) - begin;
    const rendered = renderCount;
    const screenTime = await nextScreen;
    const title = getTitle();
    const press = `${before.press}${title === before.title ? '' : ` → ${title}`}`;
    return {
      press,
      response,
      renderCount: rendered,
      nextScreen: screenTime && screenTime - begin,
      waitsForAirline: hasResponse(begin, screenTime),
    };
  };
  const start = (event: MouseEvent) =>
    Object.assign(globalThis, { pressTime: measurePress(event) });
  addEventListener('click', start, { capture: true });
};

/**
 * Measures each press in the app on a slow processor, and appends the result to `file` as a line of
 * JSON.
 */
export const timePresses = async (page: Page, file: string): Promise<void> => {
  await page.addInitScript(watchPresses, MAX_WAIT_MS);
  // The duration of an animation is not a delay.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

  const locators = Object.getPrototypeOf(page.locator('html')) as Locator;
  const { click } = locators;
  locators.click = async function press(this: Locator, options) {
    // Waits until the element can be pressed, and scrolls to it.
    await click.call(this, { ...options, trial: true });
    const isApp = await page.evaluate(() => document.querySelector('.nv-layer') !== null);
    if (!isApp) return click.call(this, options);
    // A user looks at the screen before the next press.
    await page.waitForTimeout(REACTION_MS);
    const { x, y, width, height } = (await this.boundingBox())!;
    const touchPoints = [{ x: x + width / 2, y: y + height / 2 }];
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
    await page.waitForTimeout(TAP_MS);
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    const time = await page.evaluate('pressTime');
    appendFileSync(file, `${JSON.stringify(time)}\n`);
  };
};
