import { useSelector } from 'react-redux';
import { createSelector } from 'reselect';

import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import type { RootState } from '#/store/asyncActions';

export const configSelector = createSelector(
  [getLanguage, getStorefront, ({ storefront }: RootState) => storefront.storefrontConfig],
  (language, storefront, storefrontConfig) => ({ language, storefront, storefrontConfig }),
);

export const useConfig = () => useSelector(configSelector);

export const useIsOnline = (): boolean =>
  useSelector(({ network }: RootState) => network.isConnected);

/** The cart of check-in and manage booking. A new booking has a cart of its own. */
export const useShoppingCart = () =>
  useSelector(({ shoppingCart }: RootState) => shoppingCart.cartModel);

export const useAncillary = () => useSelector(({ ancillary }: RootState) => ancillary);
