import { isManageBooking } from '#/config/flowTypes';
import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { removeObsoleteTripAncillaries } from '#/models/cart/tripAncillaryRules';
import { isPartyInsurable } from '#/models/rules/insurable';
import { isActiveCart, saveNewCart } from '#/reducers/shoppingCart';
import {
  manageAddBagByBenefit,
  saveShoppingCart,
  saveShoppingCartAndRetrieveSeatmap,
} from '#/store/api/cartActions';
import { saveNewManageCart } from '#/store/api/manageCartActions';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { AppThunk, Failure, RootState } from '#/store/asyncActions';
import { getTripResidences } from '#/store/insuranceActions';
import { getPnrManageCartByPNR } from '#/store/manageCartSelectors';
import { sendCompatibleCart } from '#/store/sendCompatibleCart';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { refreshTripIfRejected } from '#/store/trips/refreshTripAfterPurchase';

import type { Flow } from './engine/Flow';
import { FlowNames } from './FlowNames';

const { CHECKIN, MANAGE } = OPERATION_TYPES;

/** What a step works on. */
export interface StepTarget {
  flowObject: Flow;
  pnrCode: string;
  legCode?: string;
}

/** The cart of the step: of the whole reservation in manage booking, of the leg in check-in. */
export const getStepCart = (
  state: RootState,
  { flowObject, pnrCode, legCode }: StepTarget,
): CartPNR | undefined => {
  if (isManageBooking(flowObject)) return getPnrManageCartByPNR(state, pnrCode) ?? undefined;
  const { cartModel } = state.shoppingCart;
  const isOfLeg = !cartModel.legCode || cartModel.legCode === legCode;
  return cartModel.id && isOfLeg ? cartModel : undefined;
};

/** The airline tells two kinds of check-in apart by the name of their flow. */
const getCartType = (flow: Flow): string => {
  if (isManageBooking(flow)) return MANAGE;
  const { SKYTEAM_CHECKIN, WAITING_LIST } = FlowNames;
  const isOfItsOwn = flow.name === SKYTEAM_CHECKIN || flow.name === WAITING_LIST;
  return isOfItsOwn ? flow.name : CHECKIN;
};

interface StepCartSave extends StepTarget {
  cart: CartPNR;
  /** It changes the fare, and with it what the seats of the leg are for its travellers. */
  changesSeats?: boolean;
  /** The save settles who checks in, which a partner's check-in wants to know by itself. */
  selectsPassengers?: boolean;
  /** Who chose it may be at another trip by now, and keeps the cart of that one. */
  isBackgroundSave?: boolean;
}

/** Shows a changed cart before, or instead of, saving it. */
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
 * Saves the cart of a step, and answers it as the airline holds it then. Refused, the one before stays. What no longer
 * fits the rest goes before that, and the person is told.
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
      isPartyInsurable: isPartyInsurable(getTripResidences(state, step.pnrCode)),
    };
    const [language, storefront] = [getLanguage(state), getStorefront(state)];
    const send = async (fitting: CartPNR, isSecond: boolean) => {
      const newCart = fitting.updateType(getCartType(step.flowObject));
      const { pnrCode } = step;
      // The second takes out extras alone.
      if (changesSeats && !isSecond) {
        const operation = isManageBooking(step.flowObject) ? MANAGE : CHECKIN;
        const [saved] = await dispatch(
          saveShoppingCartAndRetrieveSeatmap({ language, storefront, newCart, pnrCode, operation }),
        );
        return saved;
      }
      const isSelection = selectsPassengers && cart.seamlessCheckin;
      const save = saveShoppingCart(language, storefront, newCart, null, pnrCode, isSelection);
      return dispatch({ ...save, isBackgroundSave: isBackgroundSave || isSecond });
    };
    const answer = await sendCompatibleCart(
      cart,
      (one) => removeObsoleteTripAncillaries(one, trip),
      send,
      (settled) => isActiveCart(getState(), settled),
    );
    dispatch(refreshTripIfRejected(step.pnrCode, answer));
    return answer;
  };

/** Uses a free bag of a tier or a card in manage booking, where the airline books it at once. */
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
