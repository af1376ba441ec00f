import type { ScreenTable } from './ScreenTable';

export const homeScreens: ScreenTable = {};
