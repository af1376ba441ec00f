import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { AppThunk } from '#/store/asyncActions';
import { refreshTripAfterPurchase } from '#/store/trips/refreshTripAfterPurchase';
import { updateTripCentralAndFlightStatus } from '#/store/trips/updateTripCentralAndFlightStatus';

interface TripWebPage {
  pnrCode: string;
  uri: string;
  title: string;
  /** The screen that the page comes on top of, with a way back. Left out, it opens in a window of its own. */
  componentId?: string;
}

/** Shows a page of the airline's site about a trip. What changes there is read as soon as it closes. */
export const openTripWebPage =
  ({ pnrCode, uri, title, componentId }: TripWebPage): AppThunk<Promise<string>> =>
  (dispatch) => {
    const page = {
      screen: ScreenNames.WEB_VIEW,
      title,
      passProps: {
        uri,
        onClose: () => {
          void dispatch(refreshTripAfterPurchase(pnrCode));
          // This device is told about the trip's new flights in place of the old ones.
          void dispatch(updateTripCentralAndFlightStatus());
        },
      },
    };
    return componentId
      ? NavigationService.push(componentId, { ...page, navigatorButtons: { rightButtons: [] } })
      : NavigationService.showModal(page);
  };
