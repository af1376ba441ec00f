import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { lookupTypes } from '#/services/lookupTypes';
import { retrievePNR } from '#/store/api/lookupActions';
import { isFailure, type StoreAccess } from '#/store/asyncActions';

import { type GuideResult, PageFlowValidationGuideType } from '../engine/Page';
import { getCartByPNRCodeAndLegCode } from '../legSelectors';
import { retrieveManageCart } from '../retrieveManageCart';
import { saveCartWithAllTravelers } from '../saveCartWithAllTravelers';
import { createLegGuide, getReservation } from './legGuide';

// Guides for flows that do not ask who travels. They select all travelers before the first step.

const { CONFIRM, SKIP } = PageFlowValidationGuideType;

const selectAllTravelers = async (
  store: StoreAccess,
  cart: CartPNR | null | undefined,
  pnrCode: string,
  result: GuideResult,
): Promise<GuideResult> => {
  if (!cart) throw new Error('The reservation has no cart for the leg');
  const saved = await saveCartWithAllTravelers(store, cart, pnrCode);
  return isFailure(saved) ? saved : result;
};

/**
 * Loads the leg's check-in cart again and selects all travelers. Saving the stored cart could
 * remove data that travelers have sent to the server since.
 */
const createCheckInSelectionGuide = (result: GuideResult) =>
  createLegGuide(async ({ state, store, pnrCode, legCode }) => {
    const { lastName } = getReservation(state, pnrCode);
    const params = { lastName: lastName ?? '', ticketNumber: pnrCode };
    const found = await store.dispatch(
      retrievePNR(state.storefront.storefront, lookupTypes.TICKET, params, OPERATION_TYPES.CHECKIN),
    );
    if (isFailure(found)) return found;
    const cart = getCartByPNRCodeAndLegCode(store.getState(), pnrCode, legCode);
    return selectAllTravelers(store, cart, pnrCode, result);
  });

export const skipPassengerDetails = createCheckInSelectionGuide(SKIP);

export const selectAllForCheckIn = createCheckInSelectionGuide(CONFIRM);

export const selectAllForManageBooking = createLegGuide(async ({ state, store, pnrCode }) => {
  const { lastName } = getReservation(state, pnrCode);
  const cart = await store.dispatch(retrieveManageCart({ pnrCode, lastName }));
  return isFailure(cart) ? cart : selectAllTravelers(store, cart, pnrCode, CONFIRM);
});
