import type { ScreenTable } from './ScreenTable';

export const settingsScreens: ScreenTable = {
  PRIVACY_POLICY: () => import('#/pages/privacy-policy'),
};
