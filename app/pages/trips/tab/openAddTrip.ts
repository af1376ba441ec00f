import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { ScreenProps } from '#/config/ScreenProps';
import { waitForPaint } from '#/platform/idle';
import type { AppThunk } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { getAllPreviousPNRFromTripCollection } from '#/store/trips/tripSelectors';

import { openPreviousTrips } from './PreviousTripsButton';

/** Opens the form that adds a trip. Whoever has added one that is over goes on among those. */
export const openAddTrip =
  ({ onAdded, ...known }: ScreenProps['ADD_PNR'] = {}): AppThunk<Promise<string>> =>
  (dispatch, getState) => {
    void waitForPaint().then(() => dispatch(TrackingActions.trackEventTouchEventAddTrip()));
    const show = (code: string) => {
      const isOver = getAllPreviousPNRFromTripCollection(getState()).some(
        ({ pnrCode }) => pnrCode === code,
      );
      if (isOver) void openPreviousTrips();
      else onAdded?.(code);
    };
    return NavigationService.showModal({
      screen: ScreenNames.ADD_PNR,
      passProps: { ...known, onAdded: show },
    });
  };
