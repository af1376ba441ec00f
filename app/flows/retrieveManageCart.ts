import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { ManagePNRCollectionUIModel } from '#/models/trips/ManagePNRCollectionUIModel';
import { ApiService } from '#/services/ApiService';
import { getAuthHeaderForTicket } from '#/services/headers';
import { lookupTypes } from '#/services/lookupTypes';
import { updateEngagementSegmentsManage } from '#/store/api/engagementActions';
import { retrieveManagePNR } from '#/store/api/lookupActions';
import { addManageCart } from '#/store/api/manageCartActions';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

interface Lookup {
  storefront: string;
  pnrCode: string;
  lastName: string;
}

/**
 * Reads the cart of a reservation in manage booking anew and keeps it. Answers null when there is no
 * such reservation. A failed request rejects and is reported to nobody.
 */
export default async function retrieveManageCart(
  { storefront, pnrCode, lastName }: Lookup,
  dispatch: AppDispatch,
): Promise<CartPNR | null> {
  const found = await ApiService.getPNR(
    storefront,
    lastName,
    OPERATION_TYPES.MANAGE,
    getAuthHeaderForTicket(pnrCode, lastName),
  );
  const [reservation] = found.getAllPNR();
  if (!reservation) return null;
  dispatch(addManageCart(reservation));
  return reservation.cart;
}

/** The same with the usual report of a failure, after which it answers null. It never rejects. */
export const retrieveManageCartDispatchingAction = async ({
  storefront,
  pnrCode,
  lastName,
  dispatch,
}: Lookup & { dispatch: AppDispatch }): Promise<CartPNR | null> => {
  const params = { lastName, ticketNumber: pnrCode };
  const found = await dispatch(retrieveManagePNR(storefront, lookupTypes.TICKET, params));
  const [reservation] = found instanceof ManagePNRCollectionUIModel ? found.getAllPNR() : [];
  if (!reservation) return null;
  dispatch(addManageCart(reservation));
  dispatch(updateEngagementSegmentsManage(reservation));
  dispatch(TrackingActions.trackEventUpdateEngagementSegments());
  return reservation.cart;
};
