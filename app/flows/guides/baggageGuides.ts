import type { AncillaryOfferCollectionUIModel } from '#/models/cart/ancillaryOffers';
import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { LEG_CHECKIN_STATUS } from '#/models/trips/legCheckinStatus';
import { haveAllUsersCheckedInByLegCode } from '#/models/trips/travelerCheckin';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { _retrieveAncillaries } from '#/store/api/cartActions';
import { type Failure, isFailure, type StoreAccess } from '#/store/asyncActions';
import { tryWithTimeout } from '#/store/tryWithTimeout';
import { getMYBPNRCartUIModel, getPnrManageCartByPNR } from '#/store/manageCartSelectors';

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

/** The offers that the store holds for this very cart, or else new ones. */
const getOffers = async (store: StoreAccess, cart: CartPNR): Promise<Offers> => {
  const { ancillaryCollection, offersCartId } = store.getState().ancillary;
  const isHeld = offersCartId === cart.id && ancillaryCollection.getNumberOfAncillaries() > 0;
  return isHeld ? ancillaryCollection : fetchOffers(store, cart);
};

/**
 * Bags are offered when there are some to buy and somebody has yet to check in. When nobody knows, the page
 * tries again, says so, and lets people go on.
 */
const decide = (
  offers: AncillaryOfferCollectionUIModel | undefined,
  reservation: PNRUIModel,
  legCode: string,
): GuideResult => {
  if (haveAllUsersCheckedInByLegCode(reservation, legCode)) return SKIP;
  return offers && !offers.getBaggageAncillaryOffer() ? SKIP : CONFIRM;
};

/** Reads the offers in any case: the steps after this one use them too. */
export const checkInBaggageGuide = createLegGuide(async ({ state, store, pnrCode, legCode }) => {
  const reservation = getReservation(state, pnrCode);
  const offers = await tryWithTimeout(fetchOffers(store, state.shoppingCart.cartModel));
  return decide(offers, reservation, legCode);
});

/** While check-in is open for the leg, its check-in cart counts in place of the manage cart. */
const getLegAndCart = ({ state, passProps }: GuideInput, manageCart?: CartPNR | null) => {
  const { pnrCode = '', legCode = '' } = passProps;
  const reservation = getReservation(state, pnrCode);
  const leg = reservation.getLegByCode(legCode);
  const isCheckinOpen = leg?.checkinStatus === LEG_CHECKIN_STATUS.OPEN;
  const cart = isCheckinOpen ? state.shoppingCart.cartModel : manageCart;
  if (!leg || !cart) throw new Error('The store does not hold the leg or its cart');
  return { reservation, leg, legCode, cart };
};

/** A trip that cannot be read shows the page, which then says what is wrong. */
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
  return decide(offers, trip.reservation, trip.legCode);
};

/** The extras after this page use the offers too, so they are read for a stand-by leg as well. */
export const manageBaggageGuide: PageGuide = async (input) => {
  const manageCart = getPnrManageCartByPNR(input.state, input.passProps.pnrCode ?? '');
  const { reservation, leg, legCode, cart } = getLegAndCart(input, manageCart);
  const offers = await getOffers(input.store, cart);
  // Who came for bags alone is told that there are none to see.
  if (isFailure(offers)) return offers;
  return leg.standByReservation ? SKIP : decide(offers, reservation, legCode);
};
