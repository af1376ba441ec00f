import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import { BaseModel } from '#/models/base/BaseModel';
import { removeObsoleteBookingAncillaries } from '#/models/booking/bookingAncillaryRules';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { FareChoice } from '#/models/booking/fareChoiceTransformers';
import { hasSameSeats, replaceSeats } from '#/models/booking/selectedSeats';
import { countSeats } from '#/models/booking/searchCodes';
import { type FareSelection, isFareInCart, selectFare } from '#/models/booking/selectFare';
import { IncidentCodes, isServerUnavailable } from '#/services/incidents';
import {
  createBookingShoppingCart,
  retrieveBookingShoppingCart,
  setBookingCart,
  updateBookingShoppingCart,
} from '#/store/api/bookingActions';
import { type AppThunk, type Failure, isFailure, type RootState } from '#/store/asyncActions';
import { showLostItems } from '#/store/cart/lostItems';
import { isBookingTraveler } from '#/store/cart/seatmapSelectors';
import { sendCompatibleCart } from '#/store/cart/sendCompatibleCart';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

import { getFlightOptions } from './bookingResults';
import { hasFlightForEachLeg } from './bookingSelectors';
import { getBookingCartId, getBookingStatus, getActiveBookingCart } from './bookingStatus';

type Cart = BookingShoppingCartUIModel;

/**
 * Saves the cart of the new booking, and resolves with the cart of the response. Ancillaries that
 * no longer fit the cart are removed first, and the user is told.
 */
export const saveBookingCart =
  (changedCart: Cart): AppThunk<Promise<Cart | Failure>> =>
  (dispatch, getState) => {
    const state = getState();
    return sendCompatibleCart(
      changedCart,
      (cart) => removeObsoleteBookingAncillaries(cart, state.booking.ancillaries),
      (cart) => dispatch(updateBookingShoppingCart(getStorefront(state), getLanguage(state), cart)),
    );
  };

/**
 * Saves changes that the user makes outside the steps. If the booking has expired, they only stay
 * in the local cart, from which the next one gets them: the step below shows that it has expired.
 */
export const saveUnlessExpired =
  (changedCart: Cart): AppThunk<Promise<Cart | Failure>> =>
  async (dispatch, getState) => {
    if (getBookingStatus(getState()) !== 'expired') return dispatch(saveBookingCart(changedCart));
    dispatch(setBookingCart(changedCart));
    return changedCart;
  };

export const applySelectedSeats = (): AppThunk => (dispatch, getState) => {
  const { booking, seatmap } = getState();
  const seatedTravelers = seatmap.cart.nonInfantTravelerModelList
    .toArray()
    .filter(isBookingTraveler);
  const cart = booking.bookingShoppingCart?.copySeatsFrom(seatedTravelers);
  if (cart) dispatch(setBookingCart(cart));
};

const restoreSeats =
  (serverCart: Cart): AppThunk<Promise<Cart>> =>
  async (dispatch, getState) => {
    const { seats = [], flights = [] } = getState().seatmap.cart.earlierSelection ?? {};
    // A selection for other flights belongs to a booking in another browser tab.
    const isOfCart = flights.some((flight) =>
      serverCart.getSegmentCodesForSeatmap()?.includes(flight),
    );
    const cartWithSeats = isOfCart ? replaceSeats(serverCart, seats) : serverCart;
    if (hasSameSeats(cartWithSeats, serverCart)) return serverCart;
    const result = await restrictDispatch(dispatch, { showsFailure: false })(
      saveBookingCart(cartWithSeats),
    );
    if (isFailure(result)) {
      // The next save sends the seats.
      dispatch(setBookingCart(cartWithSeats));
      return cartWithSeats;
    }
    dispatch(showLostItems(result));
    return result;
  };

/** Converts the stored data back into models. */
const restoreSelection = (stored: FareSelection): FareSelection => {
  const choice = FareChoice.fromAPIModel(new BaseModel(FareChoice.toAPIModel(stored)));
  return { ...stored, segments: choice.segments, legFare: choice.legFare! };
};

/**
 * Fetches the cart from before a restart, if the server still has it. If the server cannot be
 * reached, resolves with the failure, so that the next attempt fetches it.
 */
const fetchEarlierCart =
  (): AppThunk<Promise<Cart | Failure | undefined>> => async (dispatch, getState) => {
    const state = getState();
    if (getBookingStatus(state) !== 'stored') return undefined;
    const cartReference = BookingShoppingCartUIModel.create({
      meta: { cartId: getBookingCartId(state), cartExpirationTimeInSeconds: null, total: null },
    });
    const result = await restrictDispatch(dispatch, {
      showsFailure: isServerUnavailable,
    })(retrieveBookingShoppingCart(getStorefront(state), getLanguage(state), cartReference));
    if (isFailure(result)) return isServerUnavailable(result.incident) ? result : undefined;
    const { outbound } = state.booking.earlierCart ?? {};
    const cart = outbound ? selectFare(result, restoreSelection(outbound)) : result;
    // The server has this flight, and with it the return flight.
    if (cart === result) return dispatch(restoreSeats(result));
    dispatch(setBookingCart(cart));
    return cart;
  };

export const getOrCreateBookingCart =
  (): AppThunk<Promise<Cart | Failure>> => async (dispatch, getState) => {
    const currentCart = getActiveBookingCart(getState()) ?? (await dispatch(fetchEarlierCart()));
    return currentCart ?? dispatch(createBookingShoppingCart(getStorefront(getState())));
  };

/**
 * Replaces the fares of an earlier search, which the server may no longer accept, with those of the
 * latest one.
 */
const withCurrentFares = (cart: Cart, state: RootState): Cart => {
  const travelersCode = cart.travelersCode ?? '';
  return cart.getAllSegments().reduce((updated, _segments, legIndex) => {
    const [fare] = getFlightOptions(state, legIndex).flatMap((leg) =>
      leg
        .getAvailableFares(countSeats(travelersCode))
        .filter((legFare) =>
          isFareInCart(cart, { legIndex, travelersCode, segments: leg.segments, legFare }),
        ),
    );
    return fare ? updated.changeLegFare(fare, legIndex) : updated;
  }, cart);
};

/**
 * Saves what an expired cart contained in the new one, at current prices. If that is no longer
 * sold, the new cart stays empty, and the user is told. If there is no response, the next attempt
 * saves it.
 */
export const restoreExpiredCart =
  (): AppThunk<Promise<Failure | undefined>> => async (dispatch, getState) => {
    const { bookingShoppingCart: newCart, expiredCart } = getState().booking;
    if (!newCart || !expiredCart) return undefined;
    const restoredCart = withCurrentFares(expiredCart.set('meta', newCart.meta), getState());
    if (!hasFlightForEachLeg(getState(), expiredCart)) {
      dispatch(setBookingCart(restoredCart));
      return undefined;
    }
    const result = await restrictDispatch(dispatch, { showsFailure: false })(
      saveBookingCart(restoredCart),
    );
    if (!isFailure(result)) {
      dispatch(showLostItems(result));
      return undefined;
    }
    const { incident } = result;
    // If the device was not used since the new cart was created, that has expired as well.
    const canRetry =
      isServerUnavailable(incident) || incident.code === IncidentCodes.BOOKING_EXPIRED;
    if (incident.isSilent || canRetry) return result;
    dispatch(setBookingCart(newCart));
    void showMessage('', TranslateManager.get('NATIVE_BOOKING_RESULT_SOLD_MEANWHILE'));
    return undefined;
  };
