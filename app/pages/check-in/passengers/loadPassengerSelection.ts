import { isManageBooking } from '#/config/flowTypes';
import { setStepCart, type StepTarget } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getRestrictedTravelers, type RestrictedService } from '#/models/trips/restrictedServices';
import { getInelegibleReasons } from '#/models/trips/legTravelers';
import type { MigrationDoc } from '#/services/CmsService';
import { retrieveAttestationInfo } from '#/store/api/contentActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { resetPaymentConfirmation } from '#/store/booking/bookingFlowActions';
import { tryWithTimeout } from '#/store/tryWithTimeout';
import { getLanguage } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { openManageBookingCart } from '../shared/manageBookingCart';
import { fetchCheckInLeg } from '../shared/fetchCheckInLeg';
import { selectRemainingTravelers } from './selectRemainingTravelers';
import { fetchDestinationDocuments } from './fetchDestinationDocuments';

export interface PassengerSelectionData {
  restricted: ReadonlyMap<string, RestrictedService>;
  /**
   * Traveler ids in the order of the booking, so that a row keeps its place when it is selected.
   */
  order: readonly (string | undefined)[];
  documents: readonly MigrationDoc[];
  /**
   * Says whether the country requires a health declaration. Undefined if the cart does not ask for
   * one.
   */
  attestationInfo?: { attestationOff?: string };
}

const getTravelerOrder = (cart: CartPNR): PassengerSelectionData['order'] =>
  cart
    .getAllTravelers()
    .toArray()
    .map(({ id }) => id);

const loadForManageBooking =
  (step: StepTarget): AppThunk<Promise<PassengerSelectionData | Failure>> =>
  async (dispatch) => {
    const cart = await dispatch(openManageBookingCart(step));
    return isFailure(cart)
      ? cart
      : { restricted: new Map(), documents: [], order: getTravelerOrder(cart) };
  };

const trackIneligibleTravelers =
  (cart: CartPNR, leg: BookedLegUIModel): AppThunk<void> =>
  (dispatch) => {
    const travelers = cart.getAllTravelers();
    const ineligible = travelers.filter(({ ineligibleReasons }) => ineligibleReasons.length > 0);
    if (ineligible.isEmpty()) return;
    dispatch(
      TrackingActions.trackEventInelegibleReasons({
        inelegibleReasons: getInelegibleReasons(travelers),
        passengers: `${ineligible.size}/${travelers.size}`,
        route: `${leg.departureAirportCode}-${leg.arrivalAirportCode}`,
      }),
    );
  };

const loadForCheckIn =
  (step: StepTarget): AppThunk<Promise<PassengerSelectionData | Failure>> =>
  async (dispatch, getState) => {
    const found = await dispatch(fetchCheckInLeg(step));
    if (isFailure(found)) return found;
    const { pnr, leg, cart } = found;

    const restricted = getRestrictedTravelers(pnr, cart);
    const [documents = [], attestations] = await Promise.all([
      tryWithTimeout(dispatch(fetchDestinationDocuments(leg))),
      cart.showAttestation
        ? tryWithTimeout(dispatch(retrieveAttestationInfo(getLanguage(getState()))))
        : undefined,
    ]);
    const attestationInfo = attestations?.[0];
    dispatch(setStepCart({ ...step, cart: selectRemainingTravelers(cart, pnr, restricted) }));
    dispatch(trackIneligibleTravelers(cart, leg));
    return { restricted, documents, attestationInfo, order: getTravelerOrder(cart) };
  };

export const loadPassengerSelection =
  (step: StepTarget): AppThunk<Promise<PassengerSelectionData | Failure>> =>
  (dispatch) => {
    dispatch(resetPaymentConfirmation());
    return dispatch(
      isManageBooking(step.flowObject) ? loadForManageBooking(step) : loadForCheckIn(step),
    );
  };
