import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { LocalNotificationsResolver } from '#/services/LocalNotificationsResolver';
import { addEngagementSegmentsCheckin } from '#/store/api/engagementActions';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import {
  addTripToProfile,
  findTrips,
  followTrip,
  type TripSearch,
} from '#/store/trips/tripActions';

import { associateMember } from './associateMember';

/** Tells of a new trip on this device and to the services around it. Nobody waits for them. */
const announce =
  (pnr: PNRUIModel): AppThunk =>
  (dispatch) => {
    const { pnrCode } = pnr;
    LocalNotificationsResolver.getInstance().scheduleNotificationForPNR(pnr);
    dispatch(addEngagementSegmentsCheckin(pnr));
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    void dispatch(
      retrieveISEvents({
        action: InteractionStudioEventNames.BUSQUEDA_ITINERARIO,
        // The last name stays here: with the code it would open the booking.
        user: { attributes: { pnrApellido: pnrCode } },
      }),
    );
    const [leg] = pnr.getAllLegs();
    void dispatch(followTrip({ pnrCode })).then((failure) => {
      if (failure || !leg) return;
      dispatch(
        TrackingActions.trackEventPNRSubscription({
          actionType: true,
          origin: leg.departureAirportCode,
          destination: leg.arrivalAirportCode,
          pnr: pnrCode,
        }),
      );
    });
  };

/**
 * Looks trips up and adds them: to this device, and to the list of a member who is signed in. Answers the trips
 * as they are saved; none when nothing fits.
 */
export const addTrips =
  (search: TripSearch): AppThunk<Promise<PNRUIModel[] | Failure>> =>
  async (dispatch) => {
    const found = await dispatch(findTrips(search));
    if (isFailure(found) || found.length === 0) {
      const reservationType = 'code' in search ? 'TICKET' : 'FREQUENT_FLYER';
      dispatch(TrackingActions.trackEventReservationNotFound({ reservationType }));
      return found;
    }
    dispatch(TrackingActions.trackEventReservationFound());
    found.forEach((pnr) => dispatch(announce(pnr)));
    await Promise.all(
      found.flatMap((pnr) => [
        dispatch(associateMember(pnr)),
        dispatch(addTripToProfile({ pnrCode: pnr.pnrCode })),
      ]),
    );
    return found;
  };
