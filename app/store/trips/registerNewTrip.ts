import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppThunk } from '#/store/asyncActions';
import { addEngagementSegmentsCheckin } from '#/store/tracking/engagementActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { subscribeToTrip } from './tripActions';

export const registerNewTrip =
  (pnr: PNRUIModel): AppThunk =>
  (dispatch) => {
    const { pnrCode } = pnr;
    dispatch(addEngagementSegmentsCheckin(pnr));
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    void dispatch(
      retrieveISEvents({
        action: InteractionStudioEventNames.BUSQUEDA_ITINERARIO,
        // Never send the last name: together with the code it opens the booking.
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
