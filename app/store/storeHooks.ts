import { useSelector } from 'react-redux';
import { createSelector } from 'reselect';

import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import type { RootState } from '#/store/asyncActions';

/** Where and in which language the app is used, with the settings of every market. */
export const configSelector = createSelector(
  [getLanguage, getStorefront, ({ storefront }: RootState) => storefront.storefrontConfig],
  (language, storefront, storefrontConfig) => ({ language, storefront, storefrontConfig }),
);

export const useConfig = () => useSelector(configSelector);

/** Whether the device has a connection. */
export const useIsOnline = (): boolean =>
  useSelector(({ network }: RootState) => network.isConnected);

/** The leg's cart in check-in and manage booking, not the cart of a new booking. */
export const useShoppingCart = () =>
  useSelector(({ shoppingCart }: RootState) => shoppingCart.cartModel);

/** What can be added to that cart, and how far its loading is. */
export const useAncillary = () => useSelector(({ ancillary }: RootState) => ancillary);
