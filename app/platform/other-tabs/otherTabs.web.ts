import { tab } from '#/platform/phone-frame/tab.web';
import { createSessionEntry } from '#/platform/storage/createSessionEntry.web';

import type { TabMessage } from './TabMessage';

declare global {
  interface Document {
    /**
     * True if the browser has unloaded this tab to save memory, and now loads it again. Not all
     * browsers have it.
     */
    wasDiscarded?: boolean;
  }
}

export const CAN_HAVE_OTHER_TABS = true;

let channel: BroadcastChannel | undefined;
const connect = () => (channel ??= new BroadcastChannel('norvane'));

export const broadcastToTabs = (message: TabMessage): void => connect().postMessage(message);

export const onTabMessage = (listener: (message: TabMessage) => void): void => {
  connect().onmessage = ({ data }: MessageEvent<TabMessage>) => listener(data);
};

export const reloadTab = (): void => window.location.reload();

const LOCK_NAME = 'norvane';
const untilClosed = () => new Promise<never>(() => {});

const countOtherPages = () => tab.history.length - (tab.navigation?.entries().length ?? 0);

/**
 * Time at which the last page of this tab was closed, in milliseconds, and the number of other
 * pages in its history then, such as "1798668000000 2". After a crash it is "0".
 */
const lastEnd = createSessionEntry('norvane.end');
const savePageEnd = () => {
  lastEnd.write('0');
  window.addEventListener('pagehide', () =>
    lastEnd.write(`${performance.timeOrigin + performance.now()} ${countOtherPages()}`),
  );
};

/**
 * A reloaded page starts to load before the last one ends, or right after it. A closed tab that is
 * restored starts later.
 */
const MAX_RELOAD_MS = 1000;

/**
 * True if the user continues in this tab: after a reload, a crash, or a visit to another page.
 * False for a closed tab that was restored. A page that was left before the app had started does
 * not count.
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

/**
 * Delay until the first tab counts as open. By then it has removed what the last session left in
 * the browser, so that a second tab does not find it.
 */
const REGISTER_DELAY_MS = 5000;

/**
 * Delay until a reload counts as continuing. By then the removed data is also deleted from the
 * device, and a reload cannot restore it.
 */
const PERSIST_DELAY_MS = 1000;

const join = async (): Promise<boolean> => {
  const wasOpen = isResumedTab();
  if (wasOpen) savePageEnd();
  else setTimeout(savePageEnd, PERSIST_DELAY_MS);
  const { locks } = navigator;
  // Browsers have no locks on pages without https.
  if (!locks) return !wasOpen;
  const { held = [] } = await locks.query();
  const isFirst = !wasOpen && held.every(({ name }) => name !== LOCK_NAME);
  const holdLock = () => void locks.request(LOCK_NAME, { mode: 'shared' }, untilClosed);
  setTimeout(holdLock, isFirst ? REGISTER_DELAY_MS : 0);
  return isFirst;
};

let joining: Promise<boolean> | undefined;

/**
 * Marks this tab as open. Resolves with true if it was opened as the first one. If several tabs
 * open at the same moment, as when a browser restores them, each of them is the first.
 */
export const registerTab = (): Promise<boolean> => (joining ??= join());

const heldLocks = new Set<string>();

/**
 * Runs `work` unless another tab is already running it: then it resolves with undefined. Closing a
 * tab releases its lock.
 */
export const runWithTabLock = async <Result>(
  name: string,
  work: () => Promise<Result>,
): Promise<Result | undefined> => {
  const { locks } = navigator;
  if (!locks || heldLocks.has(name)) return work();
  return locks.request(`${LOCK_NAME} ${name}`, { ifAvailable: true }, async (lock) => {
    if (!lock) return undefined;
    heldLocks.add(name);
    return work().finally(() => heldLocks.delete(name));
  });
};
