import type { RootState } from '#/store/asyncActions';
import { getSiteMarket } from '#/store/sessionSelectors';

interface Listed {
  storefront?: Readonly<Record<string, unknown>>;
}

/** What the content service says of the market, where the app's own settings of it leave it out. */
const getFeatureFlag = (state: RootState, name: string): boolean => {
  const market = getSiteMarket(state);
  const list = (state.storefront.storeFrontsAPIResponse?.storefronts ?? []) as readonly Listed[];
  const found = list.find(({ storefront }) => storefront?.identifier === market);
  return String(found?.storefront?.[name]) === 'true';
};

export const getHasGoogleWallet = (state: RootState): boolean =>
  getFeatureFlag(state, 'googleWallet');

export const getHasBridgePassInWallet = (state: RootState): boolean =>
  getFeatureFlag(state, 'isActiveZIVAppleWalletPass');
