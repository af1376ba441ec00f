import { tab } from '#/platform/phone-frame/tab.web';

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

/**
 * The name of a tab in which the app runs. It stays when the page is reloaded or has crashed. A
 * closed tab that the browser restores has no name.
 *
 * When the user returns from another page, Chrome still has the name. Firefox and Safari have
 * forgotten it, but they continue the page that was left, for about half an hour.
 */
const TAB_NAME = 'norvane';
const nameTab = () => {
  tab.name = TAB_NAME;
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

/** After this time, a page that is being left is gone. Otherwise the user has stayed. */
const UNLOAD_TIMEOUT_MS = 1000;

const holdTabLock = (locks: LockManager) => {
  let release = () => {};
  const waitUntilLeft = () => new Promise<void>((resolve) => (release = resolve));
  const hold = () => void locks.request(LOCK_NAME, { mode: 'shared' }, waitUntilLeft);
  hold();
  // Firefox cannot continue a page that was left with a lock.
  window.addEventListener('beforeunload', () => {
    release();
    setTimeout(hold, UNLOAD_TIMEOUT_MS);
  });
};

const join = async (): Promise<boolean> => {
  const wasOpen = tab.name === TAB_NAME || document.wasDiscarded === true;
  setTimeout(() => {
    nameTab();
    window.addEventListener('pageshow', nameTab);
  }, PERSIST_DELAY_MS);
  const { locks } = navigator;
  // Browsers have no locks on pages without https.
  if (!locks) return !wasOpen;
  const { held = [] } = await locks.query();
  const isFirst = !wasOpen && held.every(({ name }) => name !== LOCK_NAME);
  setTimeout(holdTabLock, isFirst ? REGISTER_DELAY_MS : 0, locks);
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
