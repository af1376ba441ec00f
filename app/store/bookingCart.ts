import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import { removeObsoleteBookingAncillaries } from '#/models/booking/bookingAncillaryRules';
import { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { IncidentCodes, isServerUnavailable } from '#/services/incidents';
import { hasSameSeats, replaceSeats } from '#/models/booking/selectedSeats';
import {
  createBookingShoppingCart,
  retrieveBookingShoppingCart,
  setBookingCart,
  updateBookingShoppingCart,
} from '#/store/api/bookingActions';
import { type AppThunk, type Failure, isFailure } from '#/store/asyncActions';
import {
  getBookingCartId,
  getBookingStatus,
  getCartWithSelection,
  getActiveBookingCart,
} from '#/store/bookingStatus';
import { showLostSeatNotice } from '#/store/lostSeat';
import { isBookingTraveler } from '#/store/seatmapSelectors';
import { sendCompatibleCart } from '#/store/sendCompatibleCart';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';

type Cart = BookingShoppingCartUIModel;

/**
 * Sends the cart of the new booking to the airline, and answers it as the airline holds it then. What no longer fits the
 * rest goes before that, and the person is told.
 */
export const saveBookingCart =
  (changed: Cart): AppThunk<Promise<Cart | Failure>> =>
  (dispatch, getState) => {
    const state = getState();
    return sendCompatibleCart(
      changed,
      (cart) => removeObsoleteBookingAncillaries(cart, state.booking.ancillaries),
      (cart) => dispatch(updateBookingShoppingCart(getStorefront(state), getLanguage(state), cart)),
    );
  };

/**
 * Saves what was changed beside the steps. Once the booking has expired it only stays in the cart, from which the next one
 * takes it over: the step below says so.
 */
export const saveUnlessExpired =
  (changed: Cart): AppThunk<Promise<Cart | Failure>> =>
  async (dispatch, getState) => {
    if (getBookingStatus(getState()) !== 'expired') return dispatch(saveBookingCart(changed));
    dispatch(setBookingCart(changed));
    return changed;
  };

/** Takes the seats that are being chosen into the cart. The next save tells the airline. */
export const applySelectedSeats = (): AppThunk => (dispatch, getState) => {
  const { booking, seatmap } = getState();
  const seated = seatmap.cart.nonInfantTravelerModelList.toArray().filter(isBookingTraveler);
  const cart = booking.bookingShoppingCart?.copySeatsFrom(seated);
  if (cart) dispatch(setBookingCart(cart));
};

/** Tells the airline of the seats that were being chosen when the app was closed. */
const restoreSeats =
  (found: Cart): AppThunk<Promise<Cart>> =>
  async (dispatch, getState) => {
    const { earlierSeats } = getState().seatmap.cart;
    const seated = earlierSeats ? replaceSeats(found, earlierSeats) : found;
    if (hasSameSeats(seated, found)) return found;
    const saved = await suppressErrorOverlay(dispatch)(saveBookingCart(seated));
    if (isFailure(saved)) {
      // The next save does.
      dispatch(setBookingCart(seated));
      return seated;
    }
    dispatch(showLostSeatNotice(saved));
    return saved;
  };

/** The cart from before the app was closed, if the airline still has it. Who cannot ask keeps it for the next try. */
const fetchEarlierCart =
  (): AppThunk<Promise<Cart | Failure | undefined>> => async (dispatch, getState) => {
    const state = getState();
    if (getBookingStatus(state) !== 'kept') return undefined;
    const named = BookingShoppingCartUIModel.create({
      meta: { cartId: getBookingCartId(state), cartExpirationTimeInSeconds: null, total: null },
    });
    const found = await suppressErrorOverlay(
      dispatch,
      (incident) => !isServerUnavailable(incident),
    )(retrieveBookingShoppingCart(getStorefront(state), getLanguage(state), named));
    if (!isFailure(found)) return dispatch(restoreSeats(found));
    return isServerUnavailable(found.incident) ? found : undefined;
  };

/** The cart of this booking, as long as the airline has it; an empty one after that. */
export const getOrCreateBookingCart =
  (): AppThunk<Promise<Cart | Failure>> => async (dispatch, getState) => {
    const held = getActiveBookingCart(getState()) ?? (await dispatch(fetchEarlierCart()));
    return held ?? dispatch(createBookingShoppingCart(getStorefront(getState())));
  };

/**
 * Chooses again what an expired cart held, at today's prices. The new cart stays empty where that is no longer sold, and
 * the person is told; without an answer it is chosen with the next try.
 */
export const restoreExpiredCart =
  (): AppThunk<Promise<Failure | undefined>> => async (dispatch, getState) => {
    const { bookingShoppingCart: held } = getState().booking;
    const chosen = getCartWithSelection(getState());
    if (!held || !chosen || chosen === held) return undefined;
    const saved = await suppressErrorOverlay(dispatch)(
      saveBookingCart(chosen.set('meta', held.meta)),
    );
    if (!isFailure(saved)) {
      dispatch(showLostSeatNotice(saved));
      return undefined;
    }
    const { incident } = saved;
    // The device may have slept since the new cart came: it has expired as well.
    const isForNextTry =
      isServerUnavailable(incident) || incident.code === IncidentCodes.BOOKING_EXPIRED;
    if (incident.isSilent || isForNextTry) return saved;
    dispatch(setBookingCart(held));
    void showMessage('', TranslateManager.get('NATIVE_BOOKING_RESULT_SOLD_MEANWHILE'));
    return undefined;
  };
