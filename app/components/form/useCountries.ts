import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { retrieveCountries } from '#/store/api/contentActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getLanguage } from '#/store/sessionSelectors';

/** The countries to choose from. Those that are still named in a former language are read anew. */
export const useCountries = () => {
  const dispatch = useDispatch<AppDispatch>();
  const language = useSelector(getLanguage);
  const namedIn = useSelector(({ country }: RootState) => country.language);
  const isOutdated = namedIn !== undefined && namedIn !== language;
  useEffect(() => {
    if (isOutdated) void dispatch(retrieveCountries(language));
  }, [dispatch, isOutdated, language]);
  return useSelector(({ country }: RootState) => country.countryContent);
};
