import type { ScreenTable } from './ScreenTable';

export const checkInScreens = {} satisfies ScreenTable;
