import { isManageBooking } from '#/config/flowTypes';
import type { CartPNR } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { withoutMisfits } from '#/models/cart/tripMisfits';
import { isPartyInsurable } from '#/models/rules/insurable';
import { isInView, saveNewCart } from '#/reducers/shoppingCart';
import {
  manageAddBagByBenefit,
  saveShoppingCart,
  saveShoppingCartAndRetrieveSeatmap,
} from '#/store/api/cartActions';
import { saveNewManageCart } from '#/store/api/manageCartActions';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { AppThunk, Failure, RootState } from '#/store/asyncActions';
import { getResidentsOfTrip } from '#/store/insuranceActions';
import { getPnrManageCartByPNR } from '#/store/manageCartSelectors';
import { sendFittingCart } from '#/store/sendFittingCart';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { readIfRefused } from '#/store/trips/readChangedTrip';

import type { Flow } from './engine/Flow';
import { FlowNames } from './FlowNames';

const { CHECKIN, MANAGE } = OPERATION_TYPES;

/** What a step works on. */
export interface StepOfLeg {
  flowObject: Flow;
  pnrCode: string;
  legCode?: string;
}

/** The cart of the step: of the whole reservation in manage booking, of the leg in check-in. */
export const getStepCart = (
  state: RootState,
  { flowObject, pnrCode, legCode }: StepOfLeg,
): CartPNR | undefined => {
  if (isManageBooking(flowObject)) return getPnrManageCartByPNR(state, pnrCode) ?? undefined;
  const { cartModel } = state.shoppingCart;
  const isOfLeg = !cartModel.legCode || cartModel.legCode === legCode;
  return cartModel.id && isOfLeg ? cartModel : undefined;
};

/** The airline tells two kinds of check-in apart by the name of their flow. */
const typeOf = (flow: Flow): string => {
  if (isManageBooking(flow)) return MANAGE;
  const { SKYTEAM_CHECKIN, WAITING_LIST } = FlowNames;
  const isOfItsOwn = flow.name === SKYTEAM_CHECKIN || flow.name === WAITING_LIST;
  return isOfItsOwn ? flow.name : CHECKIN;
};

interface Save extends StepOfLeg {
  cart: CartPNR;
  /** It changes the fare, and with it what the seats of the leg are for its travellers. */
  changesSeats?: boolean;
  /** The save settles who checks in, which a partner's check-in wants to know by itself. */
  selectsPassengers?: boolean;
  /** Who chose it may be at another trip by now, and keeps the cart of that one. */
  isLate?: boolean;
}

/** Shows a changed cart before, or instead of, saving it. */
export const keepStepCart = ({
  flowObject,
  pnrCode,
  cart,
}: StepOfLeg & { cart: CartPNR }): AppThunk => {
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
    isLate = false,
    ...step
  }: Save): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch, getState) => {
    const state = getState();
    const trip = {
      pnr: getPNRUIModelByPNRCode(state, step.pnrCode) ?? undefined,
      isPartyInsurable: isPartyInsurable(getResidentsOfTrip(state, step.pnrCode)),
    };
    const [language, storefront] = [getLanguage(state), getStorefront(state)];
    const send = async (fitting: CartPNR, isSecond: boolean) => {
      const newCart = fitting.updateType(typeOf(step.flowObject));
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
      return dispatch({ ...save, isLate: isLate || isSecond });
    };
    const answer = await sendFittingCart(
      cart,
      (one) => withoutMisfits(one, trip),
      send,
      (settled) => isInView(getState(), settled),
    );
    dispatch(readIfRefused(step.pnrCode, answer));
    return answer;
  };

/** Uses a free bag of a tier or a card in manage booking, where the airline books it at once. */
export const saveBagOfBenefit =
  ({ cart, pnrCode }: StepOfLeg & { cart: CartPNR }): AppThunk<Promise<CartPNR | Failure>> =>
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
