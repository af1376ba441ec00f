import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import { retrieveTripCentralAndFlightStatusFlights } from '#/store/api/flightActions';
import type { AppThunk } from '#/store/asyncActions';

/**
 * Fetches the flights to which this device is subscribed, and their status, unless that is in
 * progress already.
 */
export const updateTripCentralAndFlightStatus =
  (showRefreshIndicator = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().flightStatus.updatingTripCentralFlightStatus) return;
    const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
    if (!marketingCloudDeviceToken) return;
    await dispatch(
      retrieveTripCentralAndFlightStatusFlights(
        getState().storefront.storefront,
        marketingCloudDeviceToken,
        showRefreshIndicator,
      ),
    );
  };
