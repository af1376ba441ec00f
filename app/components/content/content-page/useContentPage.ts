import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import { isConnected } from '#/platform/network';
import type { ContentRecord } from '#/reducers/contentRecord';
import type { StorefrontData } from '#/reducers/storefront';
import { retrieveComponents, retrieveCountries } from '#/store/api/contentActions';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';

interface Options {
  language: string;
  storefront: string;
  storefrontData?: StorefrontData;
  dispatch: AppDispatch;
}

/**
 * The parts of a page of the content service, which it names by language. What an earlier visit has
 * loaded is there at once, and gives way to what is loaded now.
 */
export const useContentPage = (
  names: Readonly<Record<string, string | undefined>>,
  { language, storefront, storefrontData, dispatch }: Options,
) => {
  const name = names[language] ?? '';
  const components = useSelector(
    (state: RootState) => state.components.componentsData[name]?.components,
  );
  const [hasFailed, setHasFailed] = useState(false);

  /** Answers whether it has failed. */
  const load = async (): Promise<boolean> => {
    // Nobody reading what is there already needs to hear of a request that cannot succeed.
    if (!isConnected()) return true;
    const storefrontId = storefrontData?.storefrontId ?? '';
    return isFailure(
      await dispatch(retrieveComponents(name, name, language, storefrontId, storefront)),
    );
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst().then(setHasFailed), [name]);
  useEffect(() => void dispatch(retrieveCountries(language)), [language, dispatch]);

  return {
    components: components as ContentRecord[] | undefined,
    hasFailed: hasFailed && !components,
    retry: () => {
      setHasFailed(false);
      void load().then(setHasFailed);
    },
  };
};
