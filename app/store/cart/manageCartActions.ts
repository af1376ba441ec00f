import type { CartPNR } from '#/models/cart/CartPNR';
import type { ManagePNRUIModel } from '#/models/trips/ManagePNRUIModel';
import { hideField } from '#/reducers/hideField';
import { ManageCartActionTypes } from '#/reducers/actionTypes';

export const addManageCart = (managePnr: ManagePNRUIModel) =>
  ({ type: ManageCartActionTypes.ADD_MANAGE_CART, pnr: managePnr }) as const;

export const resetManageCart = (pnrCode: string) =>
  ({ type: ManageCartActionTypes.RESET_MANAGE_CART, payload: { pnrCode } }) as const;

export const saveNewManageCart = (pnrCode: string, shoppingCartCopy: CartPNR) =>
  hideField(
    { type: ManageCartActionTypes.SAVE_NEW_MANAGE_CART, pnrCode, shoppingCartCopy } as const,
    'shoppingCartCopy',
  );

export const setBagsSelected = <Bags>(pnrCode: string, bagsSelectedByTraveler: Bags) =>
  ({
    type: ManageCartActionTypes.SET_BAGS_SELECTED,
    payload: { pnrCode, bagsSelectedByTraveler },
  }) as const;
