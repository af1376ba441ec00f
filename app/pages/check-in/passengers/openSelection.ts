import { isManageBooking } from '#/config/flowTypes';
import { keepStepCart, type StepOfLeg } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import {
  getSsrRestrictedTravelers,
  type RestrictedService,
} from '#/models/trips/restrictedServices';
import { getInelegibleReasons } from '#/models/trips/travelersOfLeg';
import type { MigrationDoc } from '#/services/CmsService';
import { getIncidentFromAPI } from '#/services/incidents';
import { lookupTypes } from '#/services/lookupTypes';
import { retrieveAttestationInfo } from '#/store/api/contentActions';
import { retrievePNR } from '#/store/api/lookupActions';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { type AppThunk, Failure, isFailure } from '#/store/asyncActions';
import { resetPaymentConfirmation } from '#/store/bookingFlowActions';
import { resetResidents } from '#/store/insuranceActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { openManagedCart } from '../shared/openManagedCart';
import { findDestinationDocuments } from './destinationDocuments';

/** What the choice of travellers needs beside the cart. */
export interface Selection {
  /** Who has to check in at the counter, and why, by the traveller's id. */
  restricted: ReadonlyMap<string, RestrictedService>;
  /** Ids in the order of the booking: a row stays where it is, whoever is chosen. */
  order: readonly (string | undefined)[];
  /** What the countries of arrival ask for. */
  documents: readonly MigrationDoc[];
  /** Whether the country wants a declaration of health; missing when it is not asked for. */
  attestationInfo?: { attestationOff?: string };
}

const getOrder = (cart: CartPNR): Selection['order'] =>
  cart
    .getAllTravelers()
    .toArray()
    .map(({ id }) => id);

const openManaged =
  (step: StepOfLeg): AppThunk<Promise<Selection | Failure>> =>
  async (dispatch) => {
    const cart = await dispatch(openManagedCart(step));
    return isFailure(cart) ? cart : { restricted: new Map(), documents: [], order: getOrder(cart) };
  };

/** A group is restricted as a whole. */
const findRestricted = (cart: CartPNR, services: readonly RestrictedService[]) => {
  const group = services.find(({ id }) => id === undefined);
  return new Map(
    cart
      .getAllTravelers()
      .toArray()
      .flatMap(({ id = '' }) => {
        const service = group ?? services.find((each) => each.id === id);
        return service ? [[id, service] as const] : [];
      }),
  );
};

const withoutRestricted = (cart: CartPNR, restricted: Selection['restricted']): CartPNR =>
  restricted.size === 0
    ? cart
    : cart.updateCartTravelers(
        cart
          .getAllTravelers()
          .toArray()
          .map(({ id = '', isEligibleToCheckin }) => ({
            id,
            status: isEligibleToCheckin && !restricted.has(id),
          })),
      );

const reportIneligible =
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

const openCheckIn =
  (step: StepOfLeg): AppThunk<Promise<Selection | Failure>> =>
  async (dispatch, getState) => {
    const { pnrCode = '', legCode = '' } = step;
    const state = getState();
    const lastName = getPNRUIModelByPNRCode(state, pnrCode)?.lastName ?? '';
    const params = { lastName, ticketNumber: pnrCode };
    const found = await dispatch(
      retrievePNR(getStorefront(state), lookupTypes.TICKET, params, OPERATION_TYPES.CHECKIN),
    );
    if (isFailure(found)) return found;
    const pnr = found instanceof PNRCollectionUIModel ? found.getPNRByIndex(0) : undefined;
    const cart = pnr?.getCartForLeg(legCode);
    const leg = pnr?.getLegByCode(legCode);
    if (!cart || !leg) {
      return new Failure(getIncidentFromAPI(new Error('The leg cannot be checked in')));
    }

    const restricted = findRestricted(cart, getSsrRestrictedTravelers(pnr));
    const [documents, attestations] = await Promise.all([
      dispatch(findDestinationDocuments(leg)),
      cart.showAttestation ? dispatch(retrieveAttestationInfo(getLanguage(state))) : undefined,
    ]);
    const attestationInfo = isFailure(attestations) ? undefined : attestations?.[0];
    dispatch(keepStepCart({ ...step, cart: withoutRestricted(cart, restricted) }));
    dispatch(reportIneligible(cart, leg));
    return { restricted, documents, attestationInfo, order: getOrder(cart) };
  };

/** Reads the reservation anew, and makes its cart the one that the step works on. */
export const openSelection =
  (step: StepOfLeg): AppThunk<Promise<Selection | Failure>> =>
  (dispatch) => {
    dispatch(resetPaymentConfirmation());
    dispatch(resetResidents());
    return dispatch(isManageBooking(step.flowObject) ? openManaged(step) : openCheckIn(step));
  };
