import { Navigation } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';
import { cancelUnless } from '#/store/cancellation';

/**
 * The same dispatch for what a press on a screen opens. There is one cart of check-in, and one of a booking: whoever has
 * gone elsewhere meanwhile keeps the one that they work on.
 */
export const cancelUnlessVisible = (dispatch: AppDispatch, componentId: string): AppDispatch =>
  cancelUnless(dispatch, () => Navigation.isVisible(componentId));

/** The same dispatch for what a screen saves: whoever has left it reads no failure of that. */
export const suppressErrorOverlayWhenClosed = (
  dispatch: AppDispatch,
  componentId: string,
): AppDispatch => suppressErrorOverlay(dispatch, () => !Navigation.isOpen(componentId));
