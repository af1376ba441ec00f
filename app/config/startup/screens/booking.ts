import type { ScreenTable } from './ScreenTable';

export const bookingScreens: ScreenTable = {};
