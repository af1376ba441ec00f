import type { ScreenTable } from './ScreenTable';

export const startScreens: ScreenTable = {};
