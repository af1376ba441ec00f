import type { ScreenTable } from './ScreenTable';

export const profileScreens: ScreenTable = {};
