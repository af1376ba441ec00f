import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { ScreenProps } from '#/config/ScreenProps';
import { waitForPaint } from '#/platform/idle';
import type { AppThunk } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { getAllPreviousPNRFromTripCollection } from '#/store/trips/tripSelectors';

import { openPreviousTrips } from './PreviousTripsButton';

/** If the added trip is over, opens the previous trips instead of calling `onAdded`. */
export const openAddTrip =
  ({ onAdded, ...passProps }: ScreenProps['ADD_PNR'] = {}): AppThunk<Promise<string>> =>
  (dispatch, getState) => {
    void waitForPaint().then(() => dispatch(TrackingActions.trackEventTouchEventAddTrip()));
    const showAddedTrip = (code: string) => {
      const isOver = getAllPreviousPNRFromTripCollection(getState()).some(
        ({ pnrCode }) => pnrCode === code,
      );
      if (isOver) void openPreviousTrips();
      else onAdded?.(code);
    };
    return NavigationService.showModal({
      screen: ScreenNames.ADD_PNR,
      passProps: { ...passProps, onAdded: showAddedTrip },
    });
  };
