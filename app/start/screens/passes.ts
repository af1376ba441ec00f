import type { ScreenTable } from './ScreenTable';

export const passScreens = {
  MY_TRIPS_CHECK_IN_BOARDING_PASS: () => import('#/pages/passes/boarding-pass/BoardingPass'),
  ZIV_BOARDING_PASS: () => import('#/pages/passes/bridge-pass/BridgePasses'),
} satisfies ScreenTable;
