import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { addEngagementSegmentsCheckin } from '#/store/api/engagementActions';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppThunk } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { subscribeToTrip } from './tripActions';

/** Tells of a new trip on this device and to the services around it. Nobody waits for them. */
export const registerNewTrip =
  (pnr: PNRUIModel): AppThunk =>
  (dispatch) => {
    const { pnrCode } = pnr;
    dispatch(addEngagementSegmentsCheckin(pnr));
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    void dispatch(
      retrieveISEvents({
        action: InteractionStudioEventNames.BUSQUEDA_ITINERARIO,
        // The last name stays here: with the code it would open the booking.
        user: { attributes: { pnrApellido: pnrCode } },
      }),
    );
    void dispatch(subscribeToTrip({ pnrCode }));
    const [leg] = pnr.getAllLegs();
    if (!leg) return;
    dispatch(
      TrackingActions.trackEventPNRSubscription({
        actionType: true,
        origin: leg.departureAirportCode,
        destination: leg.arrivalAirportCode,
        pnr: pnrCode,
      }),
    );
  };
