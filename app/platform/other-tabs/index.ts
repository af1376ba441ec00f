/** The same app in other tabs of the browser, which share what is kept on the device. */
export {
  CAN_HAVE_OTHER_TABS,
  hearOtherTabs,
  joinOpenTabs,
  restartTab,
  tellOtherTabs,
  workAlone,
} from './otherTabs';
export type { TabNews } from './TabNews';
