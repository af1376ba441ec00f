/*
 * Shows loading states and announces them to screen readers. `LoadingPlaceholder` carries the
 * accessibility part for any content, and `LoadingIndicator` fills it with a pulsing image.
 */
import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';

import { ScreenReaderAnnouncement, useTranslations } from '#/components/text';
import { images } from '#/config/theme/images';

import { Pulse } from './motion/Pulse';
import { useHasElapsed } from './useHasElapsed';

/**
 * Screen readers announce the loading state only after this time, so that it does not interrupt the
 * name of the screen.
 */
const ANNOUNCE_AFTER_MS = 1500;

interface LoadingPlaceholderProps {
  style: ViewStyle;
  children: ReactNode;
}

/**
 * The announcement starts as an empty message and receives its text after the delay, so a load
 * that ends sooner is not announced. The progress bar has the same label from the start, for a
 * reader that moves onto it.
 */
export const LoadingPlaceholder = ({ style, children }: LoadingPlaceholderProps) => {
  const t = useTranslations();
  const label = t('NATIVE_A11Y_LOADING');
  return (
    <>
      <ScreenReaderAnnouncement message={useHasElapsed(ANNOUNCE_AFTER_MS) ? label : ''} />
      <View role="progressbar" accessible accessibilityLabel={label} style={style}>
        {children}
      </View>
    </>
  );
};

const LoadingIndicatorView = () => (
  <LoadingPlaceholder style={styles.container}>
    <Pulse>
      <Image source={images.LOADING} resizeMode="contain" style={styles.image} />
    </Pulse>
  </LoadingPlaceholder>
);

const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgb(254, 254, 254)',
  },
  image: { width: 200, height: 100, margin: 20 },
});

/**
 * Takes no props, so a parent that renders again does not render it again.
 */
export const LoadingIndicator = memo(LoadingIndicatorView);
