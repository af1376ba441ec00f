import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { whenDrawn } from '#/platform/idle';
import type { AppThunk } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/** `onAdded` is told the code of a trip once the form for it has closed. */
export const openAddTrip =
  (onAdded?: (pnrCode: string) => void): AppThunk<Promise<string>> =>
  (dispatch) => {
    void whenDrawn().then(() => dispatch(TrackingActions.trackEventTouchEventAddTrip()));
    return NavigationService.showModal({ screen: ScreenNames.ADD_PNR, passProps: { onAdded } });
  };
