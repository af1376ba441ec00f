import type { TabNews } from './TabNews';

let channel: BroadcastChannel | undefined;
const connect = () => (channel ??= new BroadcastChannel('norvane'));

export const tellOtherTabs = (news: TabNews): void => connect().postMessage(news);

export const hearOtherTabs = (listener: (news: TabNews) => void): void => {
  connect().onmessage = ({ data }: MessageEvent<TabNews>) => listener(data);
};

const OPEN_TABS = 'norvane';
const untilClosed = () => new Promise<never>(() => {});

/**
 * Counts this tab among the open ones, and answers whether it is the first. Of several that open at the same
 * moment, as a browser does that restores them, only one is.
 */
export const joinOpenTabs = async (): Promise<boolean> => {
  const { locks } = navigator;
  // Browsers have no locks at an address without https.
  if (!locks) return true;
  return locks.request(OPEN_TABS, { ifAvailable: true }, (lock) => {
    void locks.request(OPEN_TABS, { mode: 'shared' }, untilClosed);
    return lock !== null;
  });
};
