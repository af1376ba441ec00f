import { NavigationService } from '#/config/NavigationService';
import { retryWithBackoff } from '#/config/retryWithBackoff';
import { ScreenNames } from '#/config/ScreenNames';
import type { AppThunk } from '#/store/asyncActions';
import { refreshTripAfterPurchase } from '#/store/trips/refreshTripAfterPurchase';
import { updateTripCentralAndFlightStatus } from '#/store/trips/updateTripCentralAndFlightStatus';

interface TripWebPage {
  pnrCode: string;
  uri: string;
  title: string;
  componentId?: string;
  /** Called when the trip has been loaded again after the page was closed. */
  onRefreshed?: () => void;
}

/**
 * Opens a page of the airline's website about a trip. The trip is loaded again when the page
 * closes.
 */
export const openTripWebPage =
  ({ pnrCode, uri, title, componentId, onRefreshed }: TripWebPage): AppThunk<Promise<string>> =>
  (dispatch) => {
    const page = {
      screen: ScreenNames.WEB_VIEW,
      title,
      passProps: {
        uri,
        onClose: () => {
          void retryWithBackoff(() => dispatch(refreshTripAfterPurchase(pnrCode))).then(
            onRefreshed,
          );
          // Replaces the notifications about the old flights by those about the new ones.
          void dispatch(updateTripCentralAndFlightStatus());
        },
      },
    };
    return componentId
      ? NavigationService.push(componentId, { ...page, navigatorButtons: { rightButtons: [] } })
      : NavigationService.showModal(page);
  };
