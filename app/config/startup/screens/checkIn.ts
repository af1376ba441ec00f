import type { ScreenTable } from './ScreenTable';

export const checkInScreens: ScreenTable = {};
