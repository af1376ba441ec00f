import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { type LoadState, useLoad } from '#/components/page/useLoad';
import type { ContentRecord } from '#/services/content/contentRecord';
import type { StorefrontData } from '#/reducers/storefront';
import { retrieveComponents, retrieveCountries } from '#/store/api/contentActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';

export interface ContentPageProps {
  componentId: string;
  dispatch: AppDispatch;
  language: string;
  storefront: string;
  storefrontData?: StorefrontData;
}

export const useContentPage = (
  names: Readonly<Record<string, string | undefined>>,
  { language, storefront, storefrontData, dispatch }: Omit<ContentPageProps, 'componentId'>,
): LoadState<ContentRecord[]> => {
  const name = names[language] ?? '';
  const storefrontId = storefrontData?.storefrontId ?? '';
  const load = useLoad(`${storefront}/${name}`, (dispatchRequest) =>
    dispatchRequest(
      retrieveComponents({ slug: name, pageId: name, language, storefrontId, storefront }),
    ),
  );
  useEffect(() => void dispatch(retrieveCountries(language)), [language, dispatch]);
  const data = useSelector((state: RootState) => state.components.componentsData[name]?.components);
  return { ...load, data: data as ContentRecord[] | undefined };
};
