import type { ScreenTable } from './ScreenTable';

export const developerScreens: ScreenTable = {};
