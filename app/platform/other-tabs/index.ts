/** The same app in other tabs of the browser, which share what is kept on the device. */
export { hearOtherTabs, joinOpenTabs, tellOtherTabs } from './otherTabs';
export type { TabNews } from './TabNews';
