/** The same app in other tabs of the browser, which share what is kept on the device. */
export {
  CAN_HAVE_OTHER_TABS,
  onTabMessage,
  registerTab,
  reloadTab,
  broadcastToTabs,
  runWithTabLock,
} from './otherTabs';
export type { TabMessage } from './TabMessage';
