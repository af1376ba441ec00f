import { Navigation } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { shownByScreen } from '#/store/shownByScreen';
import { whileWanted } from '#/store/whileWanted';

/**
 * The same dispatch for what a press on a screen opens. There is one cart of check-in, and one of a booking: whoever has
 * gone elsewhere meanwhile keeps the one that they work on.
 */
export const whileSeen = (dispatch: AppDispatch, componentId: string): AppDispatch =>
  whileWanted(dispatch, () => Navigation.isSeen(componentId));

/** The same dispatch for what a screen saves: whoever has left it reads no failure of that. */
export const toldWhileOpen = (dispatch: AppDispatch, componentId: string): AppDispatch =>
  shownByScreen(dispatch, () => !Navigation.isOpen(componentId));
