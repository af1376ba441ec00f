import type { ComponentType } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { StorefrontConfig, StorefrontData } from '#/reducers/storefront';
import type { AppDispatch } from '#/store/asyncActions';

import { hoistStatics } from './hoistStatics';

/** What every screen receives beside the properties of its opener. */
export interface GlobalAppState {
  language: string;
  storefront: string;
  storefrontConfig: StorefrontConfig;
  /** Missing when the service has no entry for this storefront in this language. */
  storefrontData?: StorefrontData;
  dispatch: AppDispatch;
}

interface StateWithGlobals {
  language: { language: string };
  storefront: { storefront: string; storefrontConfig: StorefrontConfig };
}

/** Hands a component the language, the storefront and that storefront's settings. Until both are known it draws nothing. */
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
