import type { TabMessage } from './TabMessage';

export const CAN_HAVE_OTHER_TABS = false;
export const broadcastToTabs = (_message: TabMessage): void => {};
export const onTabMessage = (_listener: (message: TabMessage) => void): void => {};
export const reloadTab = (): void => {};
export const registerTab = async (): Promise<boolean> => true;
export const runWithTabLock = <Result>(
  _name: string,
  work: () => Promise<Result>,
): Promise<Result | undefined> => work();
