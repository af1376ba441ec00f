import type { ScreenTable } from './ScreenTable';

export const settingsScreens: ScreenTable = {};
