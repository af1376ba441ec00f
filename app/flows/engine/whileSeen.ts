import { Navigation } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { whileWanted } from '#/store/whileWanted';

/**
 * The same dispatch for what a press on a screen opens. There is one cart of check-in, and one of a booking: whoever has
 * gone elsewhere meanwhile keeps the one that they work on.
 */
export const whileSeen = (dispatch: AppDispatch, componentId: string): AppDispatch =>
  whileWanted(dispatch, () => Navigation.isSeen(componentId));
