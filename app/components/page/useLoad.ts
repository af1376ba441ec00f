import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import { getIncidentFromAPI, type Incident } from '#/services/incidents';
import { type AppDispatch, Failure, isFailure } from '#/store/asyncActions';
import { suppressErrorOverlay } from '#/store/suppressErrorOverlay';
import { cancelUnless } from '#/store/cancellation';
import { useStableCallback } from './useStableCallback';

/** How far the loading of something is. */
export interface LoadState<Data> {
  /** Stays while it is loaded again. */
  data?: Data;
  /** Why the last try has brought nothing. */
  failure?: Incident;
  isLoading: boolean;
  /** Loads once more. It settles when the answer is there. */
  reload: () => Promise<void>;
}

/**
 * Loads something for a page, and again whenever `key` changes. Without a key there is nothing to load.
 * What goes through the `dispatch` that it hands over opens no error overlay: the page tells of a failure. Once the page
 * has gone, or loads something else, it changes nothing any more.
 *
 *     const questions = useLoad(language, (dispatch) => dispatch(retrieveQuestions(language)));
 */
export const useLoad = <Data>(
  key: string | undefined,
  load: (dispatch: AppDispatch) => Promise<Data | Failure>,
): LoadState<Data> => {
  const dispatch = useDispatch<AppDispatch>();
  const [answered, setAnswered] = useState<{ key: string; data?: Data; failure?: Incident }>();
  const [isLoading, setLoading] = useState(true);
  const lastRun = useRef(0);
  // From its first load on: a part of the page that asks for it as it appears, just before that, would load it twice.
  const isThere = useRef(false);

  const reload = useStableCallback(async () => {
    if (key === undefined || !isThere.current) return;
    lastRun.current += 1;
    const run = lastRun.current;
    setLoading(true);
    const isLast = () => run === lastRun.current;
    const answer = await load(cancelUnless(suppressErrorOverlay(dispatch), isLast)).catch(
      (error: unknown) => {
        recordNonFatalError('A page could not load', error);
        return new Failure(getIncidentFromAPI(error));
      },
    );
    if (!isLast()) return;
    setLoading(false);
    setAnswered((before) =>
      isFailure(answer)
        ? { key, data: before?.key === key ? before.data : undefined, failure: answer.incident }
        : { key, data: answer },
    );
  });

  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);
  useEffect(() => {
    void reload();
    return () => {
      lastRun.current += 1;
    };
  }, [key, reload]);

  const { data, failure } = answered && answered.key === key ? answered : {};
  return {
    data,
    failure: isLoading ? undefined : failure,
    isLoading: isLoading && key !== undefined,
    reload,
  };
};
