import { NavigationService } from '#/config/NavigationService';
import { hasShownNoInternetMessage } from '#/config/showNoInternetMessage';
import { isConnected, onConnectionChange } from '#/platform/network';
import type { StoreAccess } from '#/store/asyncActions';
import { setOverlayIsOpen } from '#/store/errors/errorActions';

export function openErrorOverlay({ dispatch, getState }: StoreAccess): void {
  if (getState().errorHandling.isErrorBarOpen) return;
  dispatch(setOverlayIsOpen());
  void NavigationService.showErrorOverlay();
}

/**
 * Opens the overlay, or waits until the device is online again. It then stays closed if the user
 * has seen the "no internet" message meanwhile, or if `isCurrent` is false.
 */
export function openErrorOverlayWhenConnected(store: StoreAccess, isCurrent: () => boolean): void {
  if (store.getState().errorHandling.isErrorBarOpen) return;
  if (isConnected()) {
    openErrorOverlay(store);
    return;
  }
  const unsubscribe = onConnectionChange((connected) => {
    if (!connected) return;
    unsubscribe();
    if (!hasShownNoInternetMessage() && isCurrent()) openErrorOverlay(store);
  });
}
