import type { ScreenTable } from './ScreenTable';

export const sharedScreens: ScreenTable = {};
