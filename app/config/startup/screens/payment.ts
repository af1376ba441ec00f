/*
 * Adds no entries to the merged table of screens.
 */
import type { ScreenTable } from './ScreenTable';

export const paymentScreens = {} satisfies ScreenTable;
