import { tab } from '#/platform/phone-frame/tab.web';
import { tabEntry } from '#/platform/storage/tabEntry.web';

import type { TabNews } from './TabNews';

declare global {
  interface Document {
    /** Whether the browser has thrown this tab's page away to save memory, and opens it anew. Some never say so. */
    wasDiscarded?: boolean;
  }
}

export const CAN_HAVE_OTHER_TABS = true;

let channel: BroadcastChannel | undefined;
const connect = () => (channel ??= new BroadcastChannel('norvane'));

export const tellOtherTabs = (news: TabNews): void => connect().postMessage(news);

export const hearOtherTabs = (listener: (news: TabNews) => void): void => {
  connect().onmessage = ({ data }: MessageEvent<TabNews>) => listener(data);
};

/** Begins this tab anew, with what the device holds by now. */
export const restartTab = (): void => window.location.reload();

const OPEN_TABS = 'norvane';
const untilClosed = () => new Promise<never>(() => {});

/** How many entries of this tab's history are other pages. */
const countOtherPages = () => tab.history.length - (tab.navigation?.entries().length ?? 0);

/**
 * How the last page of this tab that counted as open has ended: when, in milliseconds, and how many other pages there were
 * by then, such as "1798668000000 2". After a crash it is "0".
 */
const lastEnd = tabEntry('norvane.end');
const noteEnd = () => {
  lastEnd.write('0');
  window.addEventListener('pagehide', () =>
    lastEnd.write(`${performance.timeOrigin + performance.now()} ${countOtherPages()}`),
  );
};

/** A reload begins before the page ends, a closed tab that is opened again some time after. */
const LONGEST_RELOAD = 1000;

/**
 * Whether somebody goes on in this tab: they have reloaded it, also after a crash, or come back from another page. A closed
 * tab that is restored has gone through no other one since. A page that was left before the app was there doesn't count.
 */
const isGoneOnWith = () => {
  const end = lastEnd.take();
  const [endedAt = 0, otherPages = Infinity] = end?.split(' ').map(Number) ?? [];
  const [load] = tab.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return (
    document.wasDiscarded === true ||
    (end !== null &&
      (load?.type === 'reload' ||
        tab.performance.timeOrigin - endedAt < LONGEST_RELOAD ||
        countOtherPages() > otherPages))
  );
};

/** By then a first tab has ended what was left in the browser, and no other one finds it. */
const SAME_MOMENT = 5000;

/** By then the device keeps nothing of it either, and a reload no longer brings it back. */
const MOMENT_TO_STORE = 1000;

const join = async (): Promise<boolean> => {
  const wasOpen = isGoneOnWith();
  if (wasOpen) noteEnd();
  else setTimeout(noteEnd, MOMENT_TO_STORE);
  const { locks } = navigator;
  // Browsers have no locks at an address without https.
  if (!locks) return !wasOpen;
  const { held = [] } = await locks.query();
  const isFirst = !wasOpen && held.every(({ name }) => name !== OPEN_TABS);
  const stay = () => void locks.request(OPEN_TABS, { mode: 'shared' }, untilClosed);
  setTimeout(stay, isFirst ? SAME_MOMENT : 0);
  return isFirst;
};

let joining: Promise<boolean> | undefined;

/**
 * Counts this tab among the open ones, and answers whether it was opened as the first. Of several that open at the same
 * moment, as a browser does that restores them, each is.
 */
export const joinOpenTabs = (): Promise<boolean> => (joining ??= join());

/** What this tab does alone. */
const ownWork = new Set<string>();

/**
 * Does work that only one tab may do at a time. Does nothing, and answers nothing, while another tab is at it: a closed
 * one has ended its work.
 */
export const workAlone = async <Answer>(
  name: string,
  work: () => Promise<Answer>,
): Promise<Answer | undefined> => {
  const { locks } = navigator;
  if (!locks || ownWork.has(name)) return work();
  return locks.request(`${OPEN_TABS} ${name}`, { ifAvailable: true }, async (lock) => {
    if (!lock) return undefined;
    ownWork.add(name);
    return work().finally(() => ownWork.delete(name));
  });
};
