import type { RootState } from '#/store/asyncActions';
import { getSiteMarket } from '#/store/sessionSelectors';

interface StorefrontEntry {
  storefront?: Readonly<Record<string, unknown>>;
}

/**
 * Reads a flag of the market from the content service's response, because the app's own market
 * settings do not include it.
 */
const getFeatureFlag = (state: RootState, name: string): boolean => {
  const market = getSiteMarket(state);
  const list = (state.storefront.storeFrontsAPIResponse?.storefronts ??
    []) as readonly StorefrontEntry[];
  const entry = list.find(({ storefront }) => storefront?.identifier === market);
  return String(entry?.storefront?.[name]) === 'true';
};

export const getHasGoogleWallet = (state: RootState): boolean =>
  getFeatureFlag(state, 'googleWallet');

export const getHasBridgePassInWallet = (state: RootState): boolean =>
  getFeatureFlag(state, 'isActiveZIVAppleWalletPass');
