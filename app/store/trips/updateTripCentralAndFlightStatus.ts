import { getEngagementPlatformsIds } from '#/services/pushRegistration';
import { retrieveTripCentralAndFlightStatusFlights } from '#/store/api/flightActions';
import type { AppThunk } from '#/store/asyncActions';

/** Asks which flights this device follows and how they stand, unless that is being asked already. */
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
