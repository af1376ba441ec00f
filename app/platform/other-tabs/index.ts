export {
  CAN_HAVE_OTHER_TABS,
  onTabMessage,
  registerTab,
  reloadTab,
  broadcastToTabs,
  runWithTabLock,
} from './otherTabs';
export type { TabMessage } from './TabMessage';
