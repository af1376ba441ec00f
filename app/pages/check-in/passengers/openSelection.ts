import { isManageBooking } from '#/config/flowTypes';
import { keepStepCart, type StepOfLeg } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import {
  getSsrRestrictedTravelers,
  type RestrictedService,
} from '#/models/trips/restrictedServices';
import { getInelegibleReasons } from '#/models/trips/travelersOfLeg';
import type { MigrationDoc } from '#/services/CmsService';
import { retrieveAttestationInfo } from '#/store/api/contentActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import { resetPaymentConfirmation } from '#/store/bookingFlowActions';
import { ifInTime } from '#/store/ifInTime';
import { getLanguage } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { openManagedCart } from '../shared/openManagedCart';
import { readLeg } from '../shared/readLeg';
import { chooseWhoIsLeft } from './chooseWhoIsLeft';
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
    const found = await dispatch(readLeg(step));
    if (isFailure(found)) return found;
    const { pnr, leg, cart } = found;

    const restricted = findRestricted(cart, getSsrRestrictedTravelers(pnr));
    const [documents = [], attestations] = await Promise.all([
      ifInTime(dispatch(findDestinationDocuments(leg))),
      cart.showAttestation
        ? ifInTime(dispatch(retrieveAttestationInfo(getLanguage(getState()))))
        : undefined,
    ]);
    const attestationInfo = attestations?.[0];
    dispatch(keepStepCart({ ...step, cart: chooseWhoIsLeft(cart, pnr, restricted) }));
    dispatch(reportIneligible(cart, leg));
    return { restricted, documents, attestationInfo, order: getOrder(cart) };
  };

/** Reads the reservation anew, and makes its cart the one that the step works on. */
export const openSelection =
  (step: StepOfLeg): AppThunk<Promise<Selection | Failure>> =>
  (dispatch) => {
    dispatch(resetPaymentConfirmation());
    return dispatch(isManageBooking(step.flowObject) ? openManaged(step) : openCheckIn(step));
  };
