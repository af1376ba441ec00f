import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Failed } from './Failed';
import { Coming, LoadingIndicator } from './LoadingIndicator';
import { useIsLong } from './useIsLong';
import type { Load } from './useLoad';

interface LoadedProps<Data> {
  /** What `useLoad` answers; with `{ ...load, data }` where the store holds what is shown. */
  load: Load<Data>;
  /** The shape of what is coming; the loading indicator where there is none. */
  shape?: ReactNode;
  /** Words for a failure, where the page knows more than that it failed. */
  failure?: { title: string; text: string };
  children: (data: Data) => ReactNode;
}

/** A short wait shows nothing. */
const Waiting = ({ shape }: { shape?: ReactNode }) => {
  if (!useIsLong()) return null;
  return shape ? <Coming style={styles.shape}>{shape}</Coming> : <LoadingIndicator />;
};

/** Shows what a page has loaded; until then that it is coming, or that it failed. */
export const Loaded = <Data,>({
  load: { data, failure, isLoading, reload },
  shape,
  failure: words,
  children,
}: LoadedProps<Data>) => {
  if (data !== undefined) return children(data);
  if (isLoading) return <Waiting shape={shape} />;
  return failure && <Failed {...words} onRetry={reload} />;
};

const styles = StyleSheet.create({ shape: { flexGrow: 1 } });
