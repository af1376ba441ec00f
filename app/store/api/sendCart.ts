import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { SegmentChoice } from '#/models/cart/segmentChoices';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import { ApiService } from '#/services/ApiService';
import { getAuthHeaderForTicket } from '#/services/headers';
import { getIncidentFromAPI, IncidentCodes } from '#/services/incidents';
import { sendAsMember } from '#/services/memberSession';
import type { RootState, StoreAccess } from '#/store/asyncActions';
import { isPossiblyPaid } from '#/store/orders/isPossiblyPaid';
import { getMember, getStorefront, getUserToken } from '#/store/sessionSelectors';

import { cancelOnOwnerChange } from './asyncHelpers';
import { getPNRUIModelByPNRCode } from './reservationSelectors';

const { CHECKIN, MANAGE } = OPERATION_TYPES;

const getFlightCodes = (cart?: CartPNR): string | undefined =>
  cart?.travelerInfo
    .toArray()[0]
    ?.segmentCodesByBookingClass(() => true)
    .join();

/**
 * The id of a new cart for the same leg, or for the same managed booking. Where somebody has changed the flights there
 * is none: what was chosen is for others.
 */
const fetchNewCartId = async (
  state: RootState,
  pnrCode: string,
  cart: CartPNR,
): Promise<string | null | undefined> => {
  const { type, legCode = '' } = cart;
  const lastName = getPNRUIModelByPNRCode(state, pnrCode)?.lastName ?? '';
  const trip = [getStorefront(state), lastName] as const;
  const header = getAuthHeaderForTicket(pnrCode, lastName);
  if (type === MANAGE) {
    const found = (await ApiService.getPNR(...trip, MANAGE, header)).getPNRByIndex(0)?.cart;
    return getFlightCodes(found) === getFlightCodes(cart) ? found?.id : undefined;
  }
  const found = await ApiService.getPNR(...trip, CHECKIN, header);
  return found.getPNRByIndex(0)?.getCartForLeg(legCode)?.id;
};

/** Tells the airline which member saves, and whose points pay. The member's token is on its way only, never in the store. */
const withMember = (state: RootState, saved: CartPNR, userToken: string): CartPNR => {
  const member = getMember(state);
  if (!member) return saved;
  const { account, ffNumber } = member;
  const frequentFlyerNumber = String(ffNumber ?? '');
  const cart = saved.set('userLQNumber', frequentFlyerNumber);
  if (cart.getTotalShoppingCartPoints() === 0) return cart;
  return cart.setMainTravelerTokenAndProfileData(userToken, {
    balance: account.balance,
    tier: account.tier,
    tierExpirationDate: account.tierExpirationDate,
    frequentFlyerNumber,
    frequentFlyerProgram: FrequentFlyerProgramCodes.NORVANE,
  });
};

/** Who has a seat keeps it without asking, or the one that another phone has changed it for. */
const omitBookedSeats = (state: RootState, pnrCode: string, cart: CartPNR): CartPNR => {
  const booked = getPNRUIModelByPNRCode(state, pnrCode)?.carts.getAllCarts() ?? [];
  const people = booked.flatMap((one) => one.getAllTravelers().toArray());
  return cart.changeTravelers((traveler) => {
    const isOwn = (seat: SegmentChoice, flight: string) =>
      'isPaid' in seat ||
      people.some(
        (one) =>
          one.id === traveler.id &&
          one.getSegmentChoice(flight)?.getSeatCode() === seat.getSeatCode(),
      );
    return traveler.changeSeats((seats) => seats.set('items', seats.items.filterNot(isOwn)));
  });
};

interface CartRequest {
  pnrCode: string;
  cart: CartPNR;
  send: (cart: CartPNR) => Promise<CartPNR>;
}

const sendOrRenew = async (
  state: RootState,
  { pnrCode, cart, ...sending }: CartRequest,
): Promise<CartPNR> => {
  const send = (sent: CartPNR) =>
    sendAsMember(getUserToken(state), (userToken) =>
      sending.send(withMember(state, sent, userToken)),
    );
  try {
    return await send(cart);
  } catch (failure) {
    const isExpired = getIncidentFromAPI(failure).code === IncidentCodes.CART_EXPIRATION_ERROR;
    // What was ordered with it, by a payment that was cut off, would be paid again in a new one.
    const canBeRenewed = isExpired && !isPossiblyPaid(state, cart);
    const id = canBeRenewed ? await fetchNewCartId(state, pnrCode, cart) : undefined;
    if (!id) throw failure;
    return send(omitBookedSeats(state, pnrCode, cart).set('id', id));
  }
};

/**
 * Whoever lays the phone aside for a while finds the cart expired, or the member's session. What was chosen then goes
 * into a new one, which the answer brings. It comes to nobody who signs in meanwhile.
 */
export const sendCart =
  (sending: CartRequest) =>
  (state: RootState, store: StoreAccess): Promise<CartPNR> =>
    cancelOnOwnerChange(() => sendOrRenew(state, sending))(state, store);
