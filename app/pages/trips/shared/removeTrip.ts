import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import TranslateManager from '#/config/TranslateManager';
import { hasLanded } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isConnected } from '#/platform/network';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { addError } from '#/store/errors/errorQueue';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import {
  removeTripFromDevice,
  removeTripEverywhere,
  removeTripFromProfile,
} from '#/store/trips/tripActions';
import { getAllPreviousPNRFromTripCollection } from '#/store/trips/tripSelectors';

interface Removal {
  pnr: PNRUIModel;
  /** Called with true once the user has confirmed, and with false when the removal has ended. */
  onRemovingChange: (isWorking: boolean) => void;
}

const remove =
  ({ pnr, onRemovingChange }: Removal): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { pnrCode } = pnr;
    const legs = pnr.getAllLegs();
    const leg = legs.find((each) => !hasLanded(each)) ?? legs.at(-1);
    onRemovingChange(true);
    const result = await dispatch(removeTripEverywhere({ pnrCode }));
    onRemovingChange(false);
    if (isFailure(result)) {
      const errorMessage = TranslateManager.get('NATIVE_MY_TRIPS_REMOVE_TRIP_FAILED');
      dispatch(addError({ errorMessage }));
      return;
    }
    dispatch(
      TrackingActions.trackEventPNRSubscription({
        actionType: false,
        origin: leg?.departureAirportCode ?? '',
        destination: leg?.arrivalAirportCode ?? '',
        pnr: pnrCode,
      }),
    );
  };

export const confirmTripRemoval =
  (removal: Removal): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    isConnected()
      ? NavigationService.showModal({
          screen: ScreenNames.OVERLAY_ALERT,
          modalPresentationStyle: 'overFullScreen',
          passProps: { pnr: removal.pnr, onPressRemove: () => dispatch(remove(removal)) },
        })
      : showNoInternetMessage();

/** Also removes the trip from the member's account, which would otherwise bring it back. */
const removePreviousTrip =
  ({ pnrCode }: PNRUIModel): AppThunk =>
  (dispatch, getState) => {
    void dispatch(removeTripFromProfile({ pnrCode }));
    dispatch(removeTripFromDevice({ pnrCode }));
    if (getAllPreviousPNRFromTripCollection(getState()).length === 0)
      void NavigationService.dismissAllModals();
  };

export const confirmPreviousTripRemoval =
  (pnr: PNRUIModel): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    NavigationService.showModal({
      screen: ScreenNames.OVERLAY_ALERT,
      modalPresentationStyle: 'overFullScreen',
      passProps: { pnr, onPressRemove: () => dispatch(removePreviousTrip(pnr)) },
    });
