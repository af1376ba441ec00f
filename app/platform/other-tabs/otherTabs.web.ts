import { tab } from '#/platform/phone-frame/tab.web';
import { createSessionEntry } from '#/platform/storage/createSessionEntry.web';

import type { TabMessage } from './TabMessage';

declare global {
  interface Document {
    /** Whether the browser has thrown this tab's page away to save memory, and opens it anew. Some never say so. */
    wasDiscarded?: boolean;
  }
}

export const CAN_HAVE_OTHER_TABS = true;

let channel: BroadcastChannel | undefined;
const connect = () => (channel ??= new BroadcastChannel('norvane'));

export const broadcastToTabs = (news: TabMessage): void => connect().postMessage(news);

export const onTabMessage = (listener: (news: TabMessage) => void): void => {
  connect().onmessage = ({ data }: MessageEvent<TabMessage>) => listener(data);
};

/** Begins this tab anew, with what the device holds by now. */
export const reloadTab = (): void => window.location.reload();

const LOCK_NAME = 'norvane';
const untilClosed = () => new Promise<never>(() => {});

/** How many entries of this tab's history are other pages. */
const countOtherPages = () => tab.history.length - (tab.navigation?.entries().length ?? 0);

/**
 * How the last page of this tab that counted as open has ended: when, in milliseconds, and how many other pages there were
 * by then, such as "1798668000000 2". After a crash it is "0".
 */
const lastEnd = createSessionEntry('norvane.end');
const savePageEnd = () => {
  lastEnd.write('0');
  window.addEventListener('pagehide', () =>
    lastEnd.write(`${performance.timeOrigin + performance.now()} ${countOtherPages()}`),
  );
};

/** A reload begins before the page ends, a closed tab that is opened again some time after. */
const MAX_RELOAD_MS = 1000;

/**
 * Whether somebody goes on in this tab: they have reloaded it, also after a crash, or come back from another page. A closed
 * tab that is restored has gone through no other one since. A page that was left before the app was there doesn't count.
 */
const isResumedTab = () => {
  const end = lastEnd.consume();
  const [endedAt = 0, otherPages = Infinity] = end?.split(' ').map(Number) ?? [];
  const [load] = tab.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return (
    document.wasDiscarded === true ||
    (end !== null &&
      (load?.type === 'reload' ||
        tab.performance.timeOrigin - endedAt < MAX_RELOAD_MS ||
        countOtherPages() > otherPages))
  );
};

/** By then a first tab has ended what was left in the browser, and no other one finds it. */
const REGISTER_DELAY_MS = 5000;

/** By then the device keeps nothing of it either, and a reload no longer brings it back. */
const PERSIST_DELAY_MS = 1000;

const join = async (): Promise<boolean> => {
  const wasOpen = isResumedTab();
  if (wasOpen) savePageEnd();
  else setTimeout(savePageEnd, PERSIST_DELAY_MS);
  const { locks } = navigator;
  // Browsers have no locks at an address without https.
  if (!locks) return !wasOpen;
  const { held = [] } = await locks.query();
  const isFirst = !wasOpen && held.every(({ name }) => name !== LOCK_NAME);
  const stay = () => void locks.request(LOCK_NAME, { mode: 'shared' }, untilClosed);
  setTimeout(stay, isFirst ? REGISTER_DELAY_MS : 0);
  return isFirst;
};

let joining: Promise<boolean> | undefined;

/**
 * Counts this tab among the open ones, and answers whether it was opened as the first. Of several that open at the same
 * moment, as a browser does that restores them, each is.
 */
export const registerTab = (): Promise<boolean> => (joining ??= join());

/** What this tab does alone. */
const heldLocks = new Set<string>();

/**
 * Does work that only one tab may do at a time. Does nothing, and answers nothing, while another tab is at it: a closed
 * one has ended its work.
 */
export const runWithTabLock = async <Answer>(
  name: string,
  work: () => Promise<Answer>,
): Promise<Answer | undefined> => {
  const { locks } = navigator;
  if (!locks || heldLocks.has(name)) return work();
  return locks.request(`${LOCK_NAME} ${name}`, { ifAvailable: true }, async (lock) => {
    if (!lock) return undefined;
    heldLocks.add(name);
    return work().finally(() => heldLocks.delete(name));
  });
};
