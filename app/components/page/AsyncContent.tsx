/*
 * Chooses what a page shows for a load state: data first, then the waiting state, then the error
 * with its retry.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { LoadError } from './LoadError';
import { LoadingPlaceholder, LoadingIndicator } from './LoadingIndicator';
import { useHasElapsed } from './useHasElapsed';
import type { LoadState } from './useLoad';

interface AsyncContentProps<Data> {
  /** The result of `useLoad`. Pass `{ ...load, data }` if the data comes from the store. */
  load: LoadState<Data>;
  skeleton?: ReactNode;
  failure?: { title: string; text: string };
  children: (data: Data) => ReactNode;
}

/**
 * Draws nothing until `useHasElapsed` reports true, so a quick load does not flash a placeholder.
 */
const DelayedPlaceholder = ({ skeleton }: { skeleton?: ReactNode }) => {
  if (!useHasElapsed()) return null;
  return skeleton ? (
    <LoadingPlaceholder style={styles.placeholder}>{skeleton}</LoadingPlaceholder>
  ) : (
    <LoadingIndicator />
  );
};

export const AsyncContent = <Data,>({
  load: { data, failure, isLoading, reload },
  skeleton,
  failure: errorTexts,
  children,
}: AsyncContentProps<Data>) => {
  // Data wins over loading and failure, so content stays visible during a reload or after a failed
  // one. Only undefined means no data: null, 0 and an empty list reach `children`.
  if (data !== undefined) return children(data);
  if (isLoading) return <DelayedPlaceholder skeleton={skeleton} />;
  return failure && <LoadError {...errorTexts} onRetry={reload} />;
};

const styles = StyleSheet.create({ placeholder: { flexGrow: 1 } });
