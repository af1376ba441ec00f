import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { waitForPaint } from '#/platform/idle';
import type { AppThunk } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

interface FlightDetailTarget {
  /** The screen that the detail comes on top of. */
  componentId: string;
  pnrCode: string;
  leg: BookedLegUIModel;
}

/** Shows everything about a leg. */
export const openFlightDetail =
  ({ componentId, pnrCode, leg }: FlightDetailTarget): AppThunk<Promise<string>> =>
  async (dispatch) => {
    const { legCode, departureAirportCode, arrivalAirportCode } = leg;
    const segment = `${departureAirportCode} | ${arrivalAirportCode}`;
    const report = () => dispatch(TrackingActions.trackEventTouchEventDetails(segment));
    void waitForPaint().then(report);
    const screenId = await NavigationService.push(componentId, {
      screen: ScreenNames.MY_TRIPS_FLIGHT_DETAIL,
      passProps: { pnrCode, legCode, isCheckIn: leg.shouldCallApiCKI },
    });
    void waitForPaint().then(report);
    return screenId;
  };
