import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { waitForPaint } from '#/platform/idle';
import type { AppThunk } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

interface FlightDetailTarget {
  componentId: string;
  pnrCode: string;
  leg: BookedLegUIModel;
}

export const openFlightDetail =
  ({ componentId, pnrCode, leg }: FlightDetailTarget): AppThunk<Promise<string>> =>
  async (dispatch) => {
    const { legCode, departureAirportCode, arrivalAirportCode } = leg;
    const segment = `${departureAirportCode} | ${arrivalAirportCode}`;
    const trackOpening = () => dispatch(TrackingActions.trackEventTouchEventDetails(segment));
    void waitForPaint().then(trackOpening);
    const screenId = await NavigationService.push(componentId, {
      screen: ScreenNames.MY_TRIPS_FLIGHT_DETAIL,
      passProps: { pnrCode, legCode, isCheckIn: leg.shouldCallApiCKI },
    });
    void waitForPaint().then(trackOpening);
    return screenId;
  };
