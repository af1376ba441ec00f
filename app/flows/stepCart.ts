import { isManageBooking } from '#/config/flowTypes';
import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { removeObsoleteTripAncillaries } from '#/models/cart/tripAncillaryRules';
import { isGroupInsurable } from '#/models/rules/insurable';
import { isActiveCart, saveNewCart } from '#/reducers/shoppingCart';
import {
  manageAddBagByBenefit,
  saveShoppingCart,
  saveShoppingCartAndRetrieveSeatmap,
} from '#/store/api/cartActions';
import { type AppThunk, type Failure, isFailure, type RootState } from '#/store/asyncActions';
import { getTripResidences } from '#/store/cart/insuranceActions';
import { showLostItems } from '#/store/cart/lostItems';
import { saveNewManageCart } from '#/store/cart/manageCartActions';
import { getPnrManageCartByPNR } from '#/store/cart/manageCartSelectors';
import { sendCompatibleCart } from '#/store/cart/sendCompatibleCart';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { refreshTripIfRejected } from '#/store/trips/refreshTripAfterPurchase';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import type { Flow } from './engine/Flow';

const { CHECKIN, MANAGE } = OPERATION_TYPES;

export interface StepTarget {
  flowObject: Flow;
  pnrCode: string;
  legCode?: string;
}

export const getStepCart = (
  state: RootState,
  { flowObject, pnrCode, legCode }: StepTarget,
): CartPNR | undefined => {
  if (isManageBooking(flowObject)) return getPnrManageCartByPNR(state, pnrCode) ?? undefined;
  const { cartModel } = state.shoppingCart;
  const isForLeg = !cartModel.legCode || cartModel.legCode === legCode;
  return cartModel.id && isForLeg ? cartModel : undefined;
};

/** The point of sale that is sent with a check-in cart depends on the name of its flow. */
const getCartType = (flow: Flow): string => (isManageBooking(flow) ? MANAGE : flow.name);

interface StepCartSave extends StepTarget {
  cart: CartPNR;
  /** True if the cart changes the fare, so that the seat map has to be loaded again. */
  changesSeats?: boolean;
  /**
   * True if the save determines who checks in. Partner airlines have a separate endpoint for that.
   */
  selectsPassengers?: boolean;
  /** True if the user may have opened another trip. The cart of that trip then stays visible. */
  isBackgroundSave?: boolean;
}

export const setStepCart = ({
  flowObject,
  pnrCode,
  cart,
}: StepTarget & { cart: CartPNR }): AppThunk => {
  const isManage = isManageBooking(flowObject);
  return (dispatch) =>
    void dispatch(isManage ? saveNewManageCart(pnrCode, cart) : saveNewCart(cart));
};

/**
 * Saves the cart of a step and returns it as the server has saved it. Removes extras that no longer
 * fit the cart first, and tells the user. If the server rejects the cart, the previous one stays.
 */
export const saveStepCart =
  ({
    cart,
    selectsPassengers,
    changesSeats,
    isBackgroundSave = false,
    ...step
  }: StepCartSave): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch, getState) => {
    const state = getState();
    const trip = {
      pnr: getPNRUIModelByPNRCode(state, step.pnrCode) ?? undefined,
      isGroupInsurable: isGroupInsurable(getTripResidences(state, step.pnrCode)),
    };
    const [language, storefront] = [getLanguage(state), getStorefront(state)];
    const send = async (compatibleCart: CartPNR, isSecondSave: boolean) => {
      const newCart = compatibleCart.updateType(getCartType(step.flowObject));
      const { pnrCode } = step;
      // The second save only removes extras, which does not affect the seats.
      if (changesSeats && !isSecondSave) {
        const operation = isManageBooking(step.flowObject) ? MANAGE : CHECKIN;
        const [saved] = await dispatch(
          saveShoppingCartAndRetrieveSeatmap({ language, storefront, newCart, pnrCode, operation }),
        );
        return saved;
      }
      const passengerSelect = selectsPassengers && cart.seamlessCheckin;
      const save = saveShoppingCart({
        language,
        storefront,
        cart: newCart,
        pnrCode,
        passengerSelect,
      });
      return dispatch({ ...save, isBackgroundSave: isBackgroundSave || isSecondSave });
    };
    const result = await sendCompatibleCart(
      cart,
      (candidate) => removeObsoleteTripAncillaries(candidate, trip),
      send,
      (savedCart) => isActiveCart(getState(), savedCart),
    );
    dispatch(refreshTripIfRejected(step.pnrCode, result));
    return result;
  };

/** Saves a cart outside of the steps, which show by themselves what the server has left out. */
export const resaveStepCart =
  (save: StepCartSave): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch) => {
    const saved = await dispatch(saveStepCart(save));
    if (!isFailure(saved)) dispatch(showLostItems(saved));
    return saved;
  };

/** Uses a free bag of a tier or a card. In manage booking, the server books it at once. */
export const redeemFreeBag =
  ({ cart, pnrCode }: StepTarget & { cart: CartPNR }): AppThunk<Promise<CartPNR | Failure>> =>
  (dispatch, getState) => {
    const state = getState();
    return dispatch(
      manageAddBagByBenefit({
        language: getLanguage(state),
        storefront: getStorefront(state),
        shoppingCartUIModel: cart,
        pnrCode,
      }),
    );
  };
