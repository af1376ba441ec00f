import type { CartPNR } from '#/models/cart/CartPNR';
import type { OrderResponse } from '#/models/cart/orderResponse';
import type { ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import { getDeviceTime } from '#/platform/clock';

import { ManageCartActionTypes } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { copyWith } from './copyWith';
import { type ActionWith, createReducer } from './createReducer';

export type ManageRecord = ManagePNRUIModel & {
  /**
   * When the cart was last replaced by another one, in milliseconds. If undefined, the cart counts
   * as expired.
   */
  lastUpdateDateCart?: number;
  bagsSelectedByTraveler?: unknown;
};

export interface ManageCartsState {
  pnrs: ManageRecord[];
  isManageCarLoading: boolean;
}

const initialState: ManageCartsState = { pnrs: [], isManageCarLoading: false };

const changeRecord = (
  state: ManageCartsState,
  pnrCode: string | undefined,
  change: (record: ManageRecord) => Partial<ManageRecord>,
): ManageCartsState =>
  state.pnrs.some((record) => record.pnrCode === pnrCode)
    ? {
        ...state,
        pnrs: state.pnrs.map((record) =>
          record.pnrCode === pnrCode ? copyWith(record, change(record)) : record,
        ),
      }
    : state;

/**
 * A cart counts as new if its id differs from that of any stored cart, even of another reservation.
 */
function addRecord(state: ManageCartsState, added: ManageRecord): ManageCartsState {
  const isNew = state.pnrs.some(({ cart }) => cart.id !== added.cart.id);
  const record = isNew ? copyWith(added, { lastUpdateDateCart: getDeviceTime() }) : added;
  const isStored = state.pnrs.some(({ pnrCode }) => pnrCode === added.pnrCode);
  return {
    ...state,
    pnrs: isStored
      ? state.pnrs.map((stored) => (stored.pnrCode === added.pnrCode ? record : stored))
      : [...state.pnrs, record],
  };
}

/**
 * Ignores the result if the reservation has another cart by now: the user may have left and begun a
 * new one.
 */
const updateSavedCart = (
  state: ManageCartsState,
  {
    pnrCode,
    cartId,
    result,
  }: ActionWith<{ pnrCode: string; cartId: string | null; result?: CartPNR }>,
): ManageCartsState => {
  const stored = state.pnrs.find((record) => record.pnrCode === pnrCode);
  return result?.type === 'MANAGE' && stored?.cart.id === cartId
    ? changeRecord(state, pnrCode, () => ({ cart: result }))
    : state;
};

const keepPaidAncillaries = (cart: CartPNR): CartPNR =>
  cart.set(
    'travelerInfo',
    cart.travelerInfo.map((traveler) => {
      const { ancillaries } = traveler;
      const paid = ancillaries.items.filter((item) => 'isPaid' in item && item.isPaid);
      return traveler.set('ancillaries', ancillaries.set('items', paid));
    }),
  );

const lookup = ActionTypes.RETRIEVE_MANAGE_PNR;
const endLookup = (state: ManageCartsState) => ({ ...state, isManageCarLoading: false });
const reset = () => initialState;

export default createReducer<ManageCartsState>()(initialState, {
  [ManageCartActionTypes.ADD_MANAGE_CART]: (state, { pnr }: ActionWith<{ pnr: ManageRecord }>) =>
    addRecord(state, pnr),
  [ActionTypes.SAVE_SHOPPING_CART.SUCCESS]: updateSavedCart,
  [ActionTypes.MANAGE_ADD_BAG_BY_BENEFIT.SUCCESS]: updateSavedCart,
  // The payment has changed the cart at the server, so the next step that needs it has to load it
  // again.
  [ActionTypes.SUBMIT_PAYMENT.SUCCESS]: (
    state,
    {
      result,
      purchaseOrder,
    }: ActionWith<{ result: OrderResponse; purchaseOrder: { pnrCode?: string } }>,
  ) =>
    'paid' in result
      ? changeRecord(state, purchaseOrder.pnrCode, () => ({ lastUpdateDateCart: undefined }))
      : state,
  [ManageCartActionTypes.SAVE_NEW_MANAGE_CART]: (
    state,
    { pnrCode, shoppingCartCopy }: ActionWith<{ pnrCode?: string; shoppingCartCopy: CartPNR }>,
  ) =>
    shoppingCartCopy ? changeRecord(state, pnrCode, () => ({ cart: shoppingCartCopy })) : state,
  [ManageCartActionTypes.RESET_MANAGE_CART]: (
    state,
    { payload }: ActionWith<{ payload: { pnrCode: string } }>,
  ) => changeRecord(state, payload.pnrCode, ({ cart }) => ({ cart: keepPaidAncillaries(cart) })),
  [ManageCartActionTypes.SET_BAGS_SELECTED]: (
    state,
    { payload }: ActionWith<{ payload: { pnrCode: string; bagsSelectedByTraveler: unknown } }>,
  ) =>
    changeRecord(state, payload.pnrCode, () => ({
      bagsSelectedByTraveler: payload.bagsSelectedByTraveler,
    })),

  [lookup.START]: (state) => ({ ...state, isManageCarLoading: true }),
  [lookup.SUCCESS]: endLookup,
  [lookup.FAIL]: endLookup,
  [ActionTypes.REMOVE_ALL_MANAGE_CART]: reset,
});
