import { useEffect, useRef, useState } from 'react';

import { useStableCallback } from '#/components/form/useStableCallback';
import { getIncidentFromAPI, type Incident } from '#/services/incidents';
import { Failure, isFailure } from '#/store/asyncActions';

/** How far the loading of something is. */
export interface Load<Data> {
  /** Stays while it is loaded again. */
  data?: Data;
  /** Why the last try has brought nothing. */
  failure?: Incident;
  isLoading: boolean;
  /** Loads once more. It settles when the answer is there. */
  reload: () => Promise<void>;
}

/**
 * Loads something for a page, and again whenever `key` changes; an answer that comes too late is dropped.
 * The page shows a failure by itself, so the request's action says `failureShownBy: 'screen'`.
 *
 *     const questions = useLoad(language, () => dispatch(retrieveQuestions(language)));
 */
export const useLoad = <Data>(key: string, load: () => Promise<Data | Failure>): Load<Data> => {
  const [answered, setAnswered] = useState<{ key: string; data?: Data; failure?: Incident }>();
  const [isLoading, setLoading] = useState(true);
  const lastRun = useRef(0);

  const reload = useStableCallback(async () => {
    lastRun.current += 1;
    const run = lastRun.current;
    setLoading(true);
    const answer = await load().catch((error: unknown) => new Failure(getIncidentFromAPI(error)));
    if (run !== lastRun.current) return;
    setLoading(false);
    setAnswered((before) =>
      isFailure(answer)
        ? { key, data: before?.key === key ? before.data : undefined, failure: answer.incident }
        : { key, data: answer },
    );
  });

  useEffect(() => {
    void reload();
    return () => {
      lastRun.current += 1;
    };
  }, [key, reload]);

  const { data, failure } = answered?.key === key ? answered : {};
  return { data, failure: isLoading ? undefined : failure, isLoading, reload };
};
