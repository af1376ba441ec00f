import type { ReactNode } from 'react';

import { useIsLong } from '#/config/startup/useIsLong';

import { Failed } from './Failed';
import LoadingIndicator from './loading-indicator/LoadingIndicator';
import type { Load } from './useLoad';

interface LoadedProps<Data> {
  /** What `useLoad` answers. */
  load: Load<Data>;
  /** The shape of what is coming; the loading indicator where there is none. */
  shape?: ReactNode;
  /** Says what to do next where there is nothing to show. */
  empty?: ReactNode;
  isEmpty?: (data: Data) => boolean;
  /** Words for a failure, where the page knows more than that it failed. */
  failure?: { title: string; text: string };
  children: (data: Data) => ReactNode;
}

/** A short wait shows nothing. */
const Waiting = ({ shape }: { shape?: ReactNode }) =>
  useIsLong() ? (shape ?? <LoadingIndicator />) : null;

const isEmptyList = (data: unknown): boolean => Array.isArray(data) && data.length === 0;

/** Shows what a page has loaded; until then that it is coming, that it failed, or that there is nothing. */
export const Loaded = <Data,>({
  load: { data, failure, reload },
  shape,
  empty,
  isEmpty = isEmptyList,
  failure: words,
  children,
}: LoadedProps<Data>) => {
  if (data !== undefined) return empty && isEmpty(data) ? empty : children(data);
  return failure ? <Failed {...words} onRetry={reload} /> : <Waiting shape={shape} />;
};
