import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { LEG_CHECKIN_STATUS } from '#/models/trips/legCheckinStatus';
import { haveAllUsersCheckedInByLegCode } from '#/models/trips/travelerCheckin';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { _retrieveAncillaries } from '#/store/api/cartActions';
import { type Failure, isFailure, type StoreAccess } from '#/store/asyncActions';
import { getMYBPNRCartUIModel, getPnrManageCartByPNR } from '#/store/cart/manageCartSelectors';
import { tryWithTimeout } from '#/store/tryWithTimeout';

import {
  type GuideResult,
  type GuideInput,
  PageFlowValidationGuideType,
  type PageGuide,
} from '../engine/Page';
import { createLegGuide, getReservation } from './legGuide';

const { CONFIRM, SKIP } = PageFlowValidationGuideType;

type Offers = AncillaryOfferCollectionUIModel | Failure;

const fetchOffers = async ({ dispatch, getState }: StoreAccess, cart: CartPNR): Promise<Offers> => {
  const { language, storefront } = getState();
  const { MANAGE, CHECKIN } = OPERATION_TYPES;
  const operation = cart.type === MANAGE ? MANAGE : CHECKIN;
  return dispatch(
    _retrieveAncillaries(storefront.storefront, cart.id ?? '', operation, language.language),
  );
};

const getOffers = async (store: StoreAccess, cart: CartPNR): Promise<Offers> => {
  const { ancillaryCollection, offersCartId } = store.getState().ancillary;
  const isStored = offersCartId === cart.id && ancillaryCollection.getNumberOfAncillaries() > 0;
  return isStored ? ancillaryCollection : fetchOffers(store, cart);
};

/**
 * Shows the bags if there are any to buy and not all travelers are checked in. If the offers could
 * not be loaded, the page tries again, shows the failure, and lets the user continue.
 */
const decideByOffers = (
  offers: AncillaryOfferCollectionUIModel | undefined,
  reservation: PNRUIModel,
  legCode: string,
): GuideResult => {
  if (haveAllUsersCheckedInByLegCode(reservation, legCode)) return SKIP;
  return offers && !offers.getBaggageAncillaryOffer() ? SKIP : CONFIRM;
};

/** Always loads the offers, because the following steps need them, too. */
export const checkInBaggageGuide = createLegGuide(async ({ state, store, pnrCode, legCode }) => {
  const reservation = getReservation(state, pnrCode);
  const offers = await tryWithTimeout(fetchOffers(store, state.shoppingCart.cartModel));
  return decideByOffers(offers, reservation, legCode);
});

/** While the leg's check-in is open, its check-in cart is used, not the manage-booking cart. */
const getLegAndCart = ({ state, passProps }: GuideInput, manageCart?: CartPNR | null) => {
  const { pnrCode = '', legCode = '' } = passProps;
  const reservation = getReservation(state, pnrCode);
  const leg = reservation.getLegByCode(legCode);
  const isCheckinOpen = leg?.checkinStatus === LEG_CHECKIN_STATUS.OPEN;
  const cart = isCheckinOpen ? state.shoppingCart.cartModel : manageCart;
  if (!leg || !cart) throw new Error('The store does not hold the leg or its cart');
  return { reservation, leg, legCode, cart };
};

export const manageBookingBaggageGuide: PageGuide = async (input) => {
  let trip: ReturnType<typeof getLegAndCart>;
  try {
    trip = getLegAndCart(input, getMYBPNRCartUIModel(input.state, input.passProps.pnrCode ?? ''));
  } catch (error) {
    console.warn('Error on setValidationGuide', error);
    return CONFIRM;
  }
  if (trip.leg.standByReservation) return SKIP;
  const offers = await tryWithTimeout(getOffers(input.store, trip.cart));
  return decideByOffers(offers, trip.reservation, trip.legCode);
};

/** Also loads the offers for a standby leg, because the extras after this page need them. */
export const manageBaggageGuide: PageGuide = async (input) => {
  const manageCart = getPnrManageCartByPNR(input.state, input.passProps.pnrCode ?? '');
  const { reservation, leg, legCode, cart } = getLegAndCart(input, manageCart);
  const offers = await getOffers(input.store, cart);
  // The user wanted only bags, so show the error and not an empty page.
  if (isFailure(offers)) return offers;
  return leg.standByReservation ? SKIP : decideByOffers(offers, reservation, legCode);
};
