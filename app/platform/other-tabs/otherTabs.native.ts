import type { TabNews } from './TabNews';

// A phone runs the app once.
export const CAN_HAVE_OTHER_TABS = false;
export const tellOtherTabs = (_news: TabNews): void => {};
export const hearOtherTabs = (_listener: (news: TabNews) => void): void => {};
export const restartTab = (): void => {};
export const joinOpenTabs = async (): Promise<boolean> => true;
export const workAlone = <Answer>(
  _name: string,
  work: () => Promise<Answer>,
): Promise<Answer | undefined> => work();
