import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { ScreenProps } from '#/config/ScreenProps';
import { whenDrawn } from '#/platform/idle';
import type { AppThunk } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

export const openAddTrip =
  (passProps: ScreenProps['ADD_PNR'] = {}): AppThunk<Promise<string>> =>
  (dispatch) => {
    void whenDrawn().then(() => dispatch(TrackingActions.trackEventTouchEventAddTrip()));
    return NavigationService.showModal({ screen: ScreenNames.ADD_PNR, passProps });
  };
