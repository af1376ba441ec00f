/*
 * An empty table, which adds no names to the merged one.
 */
import type { ScreenTable } from './ScreenTable';

export const flightStatusScreens: ScreenTable = {};
