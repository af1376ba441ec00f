import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import { lookupTypes } from '#/services/lookupTypes';
import { retrievePNR } from '#/store/api/lookupActions';
import { isFailure, type StoreAccess } from '#/store/asyncActions';

import { type GuideAnswer, PageFlowValidationGuideType } from '../engine/Page';
import { getCartByPNRCodeAndLegCode } from '../legSelectors';
import { retrieveManageCart } from '../retrieveManageCart';
import { saveCartWithAllTravelers } from '../saveCartWithAllTravelers';
import { forLeg, getReservation } from './forLeg';

// Guides of flows that do not ask who travels: they select everybody before their first step.

const { CONFIRM, SKIP } = PageFlowValidationGuideType;

const selectEveryone = async (
  store: StoreAccess,
  cart: CartPNR | null | undefined,
  pnrCode: string,
  answer: GuideAnswer,
): Promise<GuideAnswer> => {
  if (!cart) throw new Error('The reservation has no cart for the leg');
  const saved = await saveCartWithAllTravelers(store, cart, pnrCode);
  return isFailure(saved) ? saved : answer;
};

/** Takes the place of the passenger details: reads the reservation anew and selects everybody. */
export const skipPassengerDetails = forLeg(async ({ state, store, pnrCode, legCode }) => {
  const { lastName } = getReservation(state, pnrCode);
  const params = { lastName: lastName ?? '', ticketNumber: pnrCode };
  const found = await store.dispatch(
    retrievePNR(state.storefront.storefront, lookupTypes.TICKET, params, OPERATION_TYPES.CHECKIN),
  );
  if (isFailure(found)) return found;
  const reservation = found instanceof PNRCollectionUIModel ? found.getPNRByIndex(0) : undefined;
  return selectEveryone(store, reservation?.getCartForLeg(legCode), pnrCode, SKIP);
});

/** Selects everybody in the leg's check-in cart. */
export const selectInHeldCart = forLeg(({ state, store, pnrCode, legCode }) =>
  selectEveryone(store, getCartByPNRCodeAndLegCode(state, pnrCode, legCode), pnrCode, CONFIRM),
);

/** Reads the reservation's manage cart anew and selects everybody. */
export const selectInManageCart = forLeg(async ({ state, store, pnrCode }) => {
  const { lastName } = getReservation(state, pnrCode);
  const cart = await store.dispatch(retrieveManageCart({ pnrCode, lastName }));
  return isFailure(cart) ? cart : selectEveryone(store, cart, pnrCode, CONFIRM);
});
