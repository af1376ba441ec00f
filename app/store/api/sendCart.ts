import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { SegmentChoice } from '#/models/cart/segmentChoices';
import { findLostItems } from '#/models/purchases/lostItems';
import { isBagDropClosed } from '#/models/trips/legMoments';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { ApiService } from '#/services/ApiService';
import { getAuthHeaderForTicket } from '#/services/headers';
import { getIncidentFromAPI, IncidentCodes } from '#/services/incidents';
import { sendAsMember } from '#/services/memberSession';
import type { RootState } from '#/store/asyncActions';
import { isPossiblyPaid } from '#/store/orders/isPossiblyPaid';
import { getMember, getStorefront, getUserToken } from '#/store/sessionSelectors';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/trips/reservationSelectors';

const { CHECKIN, MANAGE } = OPERATION_TYPES;

const getFlightCodes = (cart?: CartPNR): string | undefined =>
  cart?.travelerInfo
    .toArray()[0]
    ?.filterSegmentCodesByBookingClass(() => true)
    .join();

/**
 * Returns the id of a new cart for the same leg or, in manage booking, for the same reservation.
 * Returns undefined if the flights of the reservation have changed, because the selections were
 * made for the previous ones.
 */
const fetchNewCartId = async (
  state: RootState,
  pnrCode: string,
  cart: CartPNR,
): Promise<string | null | undefined> => {
  const { type, legCode = '' } = cart;
  const lastName = getPNRUIModelByPNRCode(state, pnrCode)?.lastName ?? '';
  const storefront = getStorefront(state);
  const header = getAuthHeaderForTicket(pnrCode, lastName);
  if (type === MANAGE) {
    const newCart = (await ApiService.getPNR(storefront, lastName, MANAGE, header)).getPNRByIndex(
      0,
    )?.cart;
    return getFlightCodes(newCart) === getFlightCodes(cart) ? newCart?.id : undefined;
  }
  const trips = await ApiService.getPNR(storefront, lastName, CHECKIN, header);
  return trips.getPNRByIndex(0)?.getCartForLeg(legCode)?.id;
};

/**
 * Adds the member's number and, if points are used, their account and token. The token is only in
 * the request, never in the store.
 */
const withMember = (state: RootState, cartToSend: CartPNR, userToken: string): CartPNR => {
  const member = getMember(state);
  if (!member) return cartToSend;
  const { account, ffNumber, passengerData } = member;
  const frequentFlyerNumber = String(ffNumber ?? '');
  const cart = cartToSend.set('userLQNumber', frequentFlyerNumber);
  if (cart.getTotalShoppingCartPoints() === 0) return cart;
  return cart.setMainTravelerTokenAndProfileData(userToken, {
    balance: account.balance,
    tier: account.tier,
    tierExpirationDate: account.tierExpirationDate,
    frequentFlyerNumber,
    frequentFlyerProgram: passengerData.frequentFlyerPrograms.items[0],
  });
};

/**
 * Removes the seats that the travelers already have from the cart. The server keeps them, or the
 * seats to which another device has changed them.
 */
export const omitBookedSeats = (cart: CartPNR, pnr?: PNRUIModel | null): CartPNR => {
  const bookedCarts = pnr?.carts.getAllCarts() ?? [];
  const bookedTravelers = bookedCarts.flatMap((bookedCart) =>
    bookedCart.getAllTravelers().toArray(),
  );
  return cart.changeTravelers((traveler) => {
    const isBooked = (seat: SegmentChoice, flight: string) =>
      'isPaid' in seat ||
      bookedTravelers.some(
        (bookedTraveler) =>
          bookedTraveler.id === traveler.id &&
          bookedTraveler.getSegmentChoice(flight)?.getSeatCode() === seat.getSeatCode(),
      );
    return traveler.changeSeats((seats) => seats.set('items', seats.items.filterNot(isBooked)));
  });
};

interface CartRequest {
  pnrCode: string;
  cart: CartPNR;
  send: (cart: CartPNR) => Promise<CartPNR>;
}

/**
 * Saves a cart. If the cart has expired while the device was not used, its content is saved into a
 * new one, which the response contains. If the member's session has expired, it is renewed. The
 * returned cart lists what the server has left out.
 */
export const sendCart =
  ({ pnrCode, cart, send: sendToServer }: CartRequest) =>
  async (state: RootState): Promise<CartPNR> => {
    const pnr = getPNRUIModelByPNRCode(state, pnrCode);
    const send = async (sentCart: CartPNR) => {
      const saved = await sendAsMember(getUserToken(state), (userToken) =>
        sendToServer(withMember(state, sentCart, userToken)),
      );
      const leg = getLegUIModelByPNRCodeAndLegCode(state, pnrCode, cart.legCode ?? '');
      return saved.set(
        'lostItems',
        findLostItems(
          omitBookedSeats(sentCart, pnr).travelerInfo,
          saved.getAllTravelers(),
          leg ? isBagDropClosed(leg) : false,
        ),
      );
    };
    try {
      return await send(cart);
    } catch (failure) {
      const isExpired = getIncidentFromAPI(failure).code === IncidentCodes.CART_EXPIRATION_ERROR;
      // An interrupted payment may have bought the items of this cart. With a new cart, the user
      // would pay for them again.
      const canBeRenewed = isExpired && !isPossiblyPaid(state, cart);
      const id = canBeRenewed ? await fetchNewCartId(state, pnrCode, cart) : undefined;
      if (!id) throw failure;
      return send(omitBookedSeats(cart, pnr).set('id', id));
    }
  };
