import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { LoadError } from './LoadError';
import { LoadingPlaceholder, LoadingIndicator } from './LoadingIndicator';
import { useHasElapsed } from './useHasElapsed';
import type { LoadState } from './useLoad';

interface AsyncContentProps<Data> {
  /** What `useLoad` answers; with `{ ...load, data }` where the store holds what is shown. */
  load: LoadState<Data>;
  /** The shape of what is coming; the loading indicator where there is none. */
  skeleton?: ReactNode;
  /** Words for a failure, where the page knows more than that it failed. */
  failure?: { title: string; text: string };
  children: (data: Data) => ReactNode;
}

/** A short wait shows nothing. */
const DelayedPlaceholder = ({ shape }: { shape?: ReactNode }) => {
  if (!useHasElapsed()) return null;
  return shape ? (
    <LoadingPlaceholder style={styles.shape}>{shape}</LoadingPlaceholder>
  ) : (
    <LoadingIndicator />
  );
};

/** Shows what a page has loaded; until then that it is coming, or that it failed. */
export const AsyncContent = <Data,>({
  load: { data, failure, isLoading, reload },
  skeleton,
  failure: words,
  children,
}: AsyncContentProps<Data>) => {
  if (data !== undefined) return children(data);
  if (isLoading) return <DelayedPlaceholder shape={skeleton} />;
  return failure && <LoadError {...words} onRetry={reload} />;
};

const styles = StyleSheet.create({ shape: { flexGrow: 1 } });
