import type { TabMessage } from './TabMessage';

// A phone runs the app once.
export const CAN_HAVE_OTHER_TABS = false;
export const broadcastToTabs = (_news: TabMessage): void => {};
export const onTabMessage = (_listener: (news: TabMessage) => void): void => {};
export const reloadTab = (): void => {};
export const registerTab = async (): Promise<boolean> => true;
export const runWithTabLock = <Answer>(
  _name: string,
  work: () => Promise<Answer>,
): Promise<Answer | undefined> => work();
