import type { ComponentType } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { StorefrontConfig, StorefrontData } from '#/reducers/storefront';
import type { AppDispatch } from '#/store/asyncActions';

import { hoistStatics } from './hoistStatics';

export interface GlobalAppState {
  language: string;
  storefront: string;
  storefrontConfig: StorefrontConfig;
  storefrontData?: StorefrontData;
  dispatch: AppDispatch;
}

interface StateWithGlobals {
  language: { language: string };
  storefront: { storefront: string; storefrontConfig: StorefrontConfig };
}

export const withGlobalAppState = <Props extends object>(
  Component: ComponentType<Props & GlobalAppState>,
): ComponentType<Omit<Props, keyof GlobalAppState>> => {
  const WithGlobalAppState = (props: Omit<Props, keyof GlobalAppState>) => {
    const dispatch = useDispatch<AppDispatch>();
    const language = useSelector((state: StateWithGlobals) => state.language.language);
    const storefront = useSelector((state: StateWithGlobals) => state.storefront.storefront);
    const storefrontConfig = useSelector(
      (state: StateWithGlobals) => state.storefront.storefrontConfig,
    );
    if (!language || !storefront) return null;

    const globals: GlobalAppState = {
      language,
      storefront,
      storefrontConfig,
      storefrontData: storefrontConfig?.[storefront]?.[language],
      dispatch,
    };
    return <Component {...(props as Props)} {...globals} />;
  };
  return hoistStatics(WithGlobalAppState, Component);
};
