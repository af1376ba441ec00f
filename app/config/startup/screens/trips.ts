import type { ScreenTable } from './ScreenTable';

export const tripsScreens = {} satisfies ScreenTable;
