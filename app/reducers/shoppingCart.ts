/*
 * Holds the visible cart and keeps it consistent while saves overlap. Each save names the cart it
 * belongs to, and its answer counts only while that cart is active. Results wait in `savedCart`
 * until no save is pending, and then replace `cartModel`. Adding a bag by benefit follows the same
 * path as an ordinary save, and `SAVE_NEW_CART` shows a cart directly.
 */
import { CartPNR } from '#/models/cart/CartPNR';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { hideField } from './hideField';

export const SAVE_NEW_CART = 'SAVE_NEW_CART';

export const saveNewCart = (shoppingCartCopy: CartPNR) =>
  hideField({ type: SAVE_NEW_CART, shoppingCartCopy } as const, 'shoppingCartCopy');

interface ShoppingCartState {
  loading: boolean;
  creating: boolean;
  updating: boolean;
  lastSaveFailed: boolean;
  cartModel: CartPNR;
  lastRetrievalFailed: boolean;
  isCartLoaded: boolean;
  /**
   * Saves of the visible cart may overlap. When all have ended, the cart of the last successful one
   * is shown.
   */
  pendingSaves: number;
  /**
   * Result of the latest successful save while others are pending; null once it has been shown.
   */
  savedCart: CartPNR | null;
  activeCartId?: string | null;
}

export const isActiveCart = (
  { shoppingCart }: { shoppingCart: ShoppingCartState },
  { id }: CartPNR,
): boolean => shoppingCart.activeCartId === id;

type SaveCartAction = ActionWith<{
  cartId: string | null;
  result?: CartPNR;
  /** True if the user may have opened another cart since. That cart stays visible. */
  isBackgroundSave?: boolean;
}>;

/**
 * A foreground save of another cart makes that cart active and starts its count at 1. A background
 * save of a cart that is no longer visible changes nothing.
 */
const startSave = (
  state: ShoppingCartState,
  { cartId, isBackgroundSave }: SaveCartAction,
): ShoppingCartState => {
  const isVisible = cartId === state.activeCartId;
  if (isBackgroundSave && !isVisible) return state;
  return {
    ...state,
    updating: true,
    lastSaveFailed: false,
    pendingSaves: isVisible ? state.pendingSaves + 1 : 1,
    savedCart: isVisible ? state.savedCart : null,
    activeCartId: cartId,
  };
};

/**
 * Suppose two saves are pending. The first succeeds with cart A: the count falls to 1 and A waits.
 * The second fails: the count reaches 0 and A is shown. `activeCartId` changes only at that point,
 * so overlapping saves that were started with the same `cartId` still match.
 */
function endSave(state: ShoppingCartState, { result }: SaveCartAction): ShoppingCartState {
  // The count may already be 0: opening another cart resets it, and a save started earlier can end
  // after the user has returned to the first cart.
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
  // The answer belongs to a cart that is no longer active and must not replace the visible one.
  if (action.cartId !== state.activeCartId) return state;
  const next = endSave(state, action);
  return { ...next, updating: next.pendingSaves > 0 };
};

/**
 * An earlier successful result is still kept or shown by `endSave`. The failure stays marked until
 * the next save starts, even if another pending save succeeds.
 */
const fail = (state: ShoppingCartState, action: SaveCartAction): ShoppingCartState =>
  action.cartId === state.activeCartId
    ? { ...endSave(state, action), updating: false, lastSaveFailed: true }
    : state;

/**
 * Opening another cart forgets the pending saves of the previous one. For the same cart they still
 * count, so the result of the last successful save later replaces the copy shown here.
 */
const showCart = (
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
    [SAVE_NEW_CART]: showCart,
  },
);
