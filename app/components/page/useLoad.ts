import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import { getIncidentFromAPI, type Incident } from '#/services/incidents';
import { type AppDispatch, Failure, isFailure } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { useStableCallback } from './useStableCallback';

export interface LoadState<Data> {
  data?: Data;
  failure?: Incident;
  isLoading: boolean;
  reload: () => Promise<void>;
}

/**
 * Loads data for a page, and loads it again whenever `key` changes. Loads nothing if `key` is
 * undefined.
 *
 * Requests of the given `dispatch` do not open the error overlay, as the page shows the error. They
 * are canceled when the page closes or loads something else.
 *
 *     const questions = useLoad(language, (dispatch) => dispatch(retrieveQuestions(language)));
 */
export const useLoad = <Data>(
  key: string | undefined,
  load: (dispatch: AppDispatch) => Promise<Data | Failure>,
): LoadState<Data> => {
  const dispatch = useDispatch<AppDispatch>();
  const [result, setResult] = useState<{ key: string; data?: Data; failure?: Incident }>();
  const [isLoading, setIsLoading] = useState(true);
  const lastRun = useRef(0);
  // False until the page has mounted. Effects of children run first, and a `reload` in one of them
  // would load everything twice.
  const isMounted = useRef(false);

  const reload = useStableCallback(async () => {
    if (key === undefined || !isMounted.current) return;
    lastRun.current += 1;
    const run = lastRun.current;
    setIsLoading(true);
    const isLatest = () => run === lastRun.current;
    const response = await load(
      restrictDispatch(dispatch, { isCurrent: isLatest, showsFailure: false }),
    ).catch((error: unknown) => {
      recordNonFatalError('A page could not load', error);
      return new Failure(getIncidentFromAPI(error));
    });
    if (!isLatest()) return;
    setIsLoading(false);
    setResult((previous) =>
      isFailure(response)
        ? {
            key,
            data: previous?.key === key ? previous.data : undefined,
            failure: response.incident,
          }
        : { key, data: response },
    );
  });

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  useEffect(() => {
    void reload();
    return () => {
      lastRun.current += 1;
    };
  }, [key, reload]);

  const { data, failure } = result && result.key === key ? result : {};
  return {
    data,
    failure: isLoading ? undefined : failure,
    isLoading: isLoading && key !== undefined,
    reload,
  };
};
