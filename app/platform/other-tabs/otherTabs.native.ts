import type { TabNews } from './TabNews';

// A phone runs the app once.
export const tellOtherTabs = (_news: TabNews): void => {};
export const hearOtherTabs = (_listener: (news: TabNews) => void): void => {};
export const joinOpenTabs = async (): Promise<boolean> => true;
