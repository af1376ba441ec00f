import { CartPNR } from '#/models/cart/CartPNR';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { hideField } from './hideField';

export const SAVE_NEW_CART = 'SAVE_NEW_CART';

/** Shows edits of the cart before, or instead of, saving them. */
export const saveNewCart = (shoppingCartCopy: CartPNR) =>
  hideField({ type: SAVE_NEW_CART, shoppingCartCopy } as const, 'shoppingCartCopy');

/** The cart that the check-in or manage-booking step on the screen edits. */
interface ShoppingCartState {
  loading: boolean;
  creating: boolean;
  /** A save of the cart is running. */
  updating: boolean;
  lastSaveFailed: boolean;
  cartModel: CartPNR;
  lastRetrievalFailed: boolean;
  isCartLoaded: boolean;
  /** Of the cart in view. They overlap: the answer of the last one to succeed shows when all have ended. */
  pendingSaves: number;
  savedCart: CartPNR | null;
  /** The cart in view, as it was last asked for. The answer for another one comes too late. */
  activeCartId?: string | null;
}

/** Whether nobody has begun with another cart since. */
export const isActiveCart = (
  { shoppingCart }: { shoppingCart: ShoppingCartState },
  { id }: CartPNR,
): boolean => shoppingCart.activeCartId === id;

type SaveCartAction = ActionWith<{
  cartId: string | null;
  result?: CartPNR;
  /** Whoever it is for may have opened another cart since, which stays in view. */
  isBackgroundSave?: boolean;
}>;

const startSave = (
  state: ShoppingCartState,
  { cartId, isBackgroundSave }: SaveCartAction,
): ShoppingCartState => {
  const isInView = cartId === state.activeCartId;
  if (isBackgroundSave && !isInView) return state;
  return {
    ...state,
    updating: true,
    lastSaveFailed: false,
    pendingSaves: isInView ? state.pendingSaves + 1 : 1,
    savedCart: isInView ? state.savedCart : null,
    activeCartId: cartId,
  };
};

function endSave(state: ShoppingCartState, { result }: SaveCartAction): ShoppingCartState {
  const pendingSaves = Math.max(0, state.pendingSaves - 1);
  const savedCart = result ?? state.savedCart;
  return pendingSaves > 0
    ? { ...state, pendingSaves, savedCart }
    : {
        ...state,
        pendingSaves,
        savedCart: null,
        cartModel: savedCart ?? state.cartModel,
        activeCartId: savedCart?.id ?? state.activeCartId,
      };
}

const succeed = (state: ShoppingCartState, action: SaveCartAction): ShoppingCartState => {
  if (action.cartId !== state.activeCartId) return state;
  const next = endSave(state, action);
  return { ...next, updating: next.pendingSaves > 0 };
};

const fail = (state: ShoppingCartState, action: SaveCartAction): ShoppingCartState =>
  action.cartId === state.activeCartId
    ? { ...endSave(state, action), updating: false, lastSaveFailed: true }
    : state;

/** Another cart waits for no save of the former one. */
const show = (
  state: ShoppingCartState,
  { shoppingCartCopy }: ActionWith<{ shoppingCartCopy: CartPNR }>,
): ShoppingCartState => ({
  ...state,
  ...(shoppingCartCopy.id !== state.activeCartId && {
    updating: false,
    pendingSaves: 0,
    savedCart: null,
  }),
  cartModel: shoppingCartCopy,
  activeCartId: shoppingCartCopy.id,
});

const save = ActionTypes.SAVE_SHOPPING_CART;
const addBag = ActionTypes.MANAGE_ADD_BAG_BY_BENEFIT;

export default createReducer<ShoppingCartState>()(
  {
    loading: false,
    creating: false,
    updating: false,
    lastSaveFailed: false,
    cartModel: CartPNR.create({}),
    lastRetrievalFailed: false,
    isCartLoaded: false,
    pendingSaves: 0,
    savedCart: null,
  },
  {
    [save.START]: startSave,
    [save.SUCCESS]: succeed,
    [save.FAIL]: fail,
    [addBag.START]: startSave,
    [addBag.SUCCESS]: succeed,
    [addBag.FAIL]: fail,
    [SAVE_NEW_CART]: show,
  },
);
