import { NavigationService } from '#/config/NavigationService';
import { hasShownNoInternetMessage } from '#/config/showNoInternetMessage';
import { isConnected, onConnectionChange } from '#/platform/network';
import { setOverlayIsOpen } from '#/store/errorActions';
import type { StoreAccess } from '#/store/asyncActions';

/** Shows the held incident, unless it is being shown already. */
export function openErrorOverlay({ dispatch, getState }: StoreAccess): void {
  if (getState().errorHandling.isErrorBarOpen) return;
  dispatch(setOverlayIsOpen());
  void NavigationService.showErrorOverlay();
}

/**
 * Offline, the overlay waits for the connection to come back. Who has heard by then that it was missing needs none, nor
 * does who has left, as `isWanted` tells.
 */
export function openErrorOverlayWhenConnected(store: StoreAccess, isWanted: () => boolean): void {
  if (store.getState().errorHandling.isErrorBarOpen) return;
  if (isConnected()) {
    openErrorOverlay(store);
    return;
  }
  const stop = onConnectionChange((connected) => {
    if (!connected) return;
    stop();
    if (!hasShownNoInternetMessage() && isWanted()) openErrorOverlay(store);
  });
}
