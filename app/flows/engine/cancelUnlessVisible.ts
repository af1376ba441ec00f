import { Navigation } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';
import { cancelUnless } from '#/store/cancellation';

/**
 * Returns a dispatch that is canceled once another screen covers this one. Check-in and booking
 * each have only one cart in the store, and the user may be using it for another trip by then.
 */
export const cancelUnlessVisible = (dispatch: AppDispatch, componentId: string): AppDispatch =>
  cancelUnless(dispatch, () => Navigation.isVisible(componentId));

/** Returns a dispatch that opens no error overlay once the screen is closed. */
export const suppressErrorOverlayWhenClosed = (
  dispatch: AppDispatch,
  componentId: string,
): AppDispatch => suppressErrorOverlay(dispatch, () => !Navigation.isOpen(componentId));
