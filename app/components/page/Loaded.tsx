import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTexts } from '#/components/text';

import { Failed } from './Failed';
import { LoadingIndicator, SaidLoading } from './LoadingIndicator';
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
  const t = useTexts();
  if (!useIsLong()) return null;
  if (!shape) return <LoadingIndicator />;
  return (
    <>
      <SaidLoading />
      <View
        accessible
        accessibilityLabel={t('NATIVE_A11Y_LOADING')}
        role="progressbar"
        style={styles.shape}
      >
        {shape}
      </View>
    </>
  );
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
