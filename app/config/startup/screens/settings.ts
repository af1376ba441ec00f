import type { ScreenTable } from './ScreenTable';

export const settingsScreens: ScreenTable = {
  PRIVACY_POLICY: () => import('#/pages/privacy-policy'),
  WEB_VIEW: () => import('#/pages/web-view'),
};
