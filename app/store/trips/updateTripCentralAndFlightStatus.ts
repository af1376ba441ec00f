import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import { retrieveTripCentralAndFlightStatusFlights } from '#/store/api/flightActions';
import type { AppThunk } from '#/store/asyncActions';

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
