import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';

import { ScreenReaderAnnouncement, useTranslations } from '#/components/text';
import { images } from '#/config/theme/images';

import { Pulse } from './motion/Pulse';
import { useHasElapsed } from './useHasElapsed';

/** Others see a wait at once. Whoever hears the screen is told of one that lasts longer than its name takes to say. */
const ANNOUNCE_AFTER_MS = 1500;

interface LoadingPlaceholderProps {
  style: ViewStyle;
  children: ReactNode;
}

/** Stands in place of what was asked for, and tells whoever hears the screen that it is still coming. */
export const LoadingPlaceholder = ({ style, children }: LoadingPlaceholderProps) => {
  const t = useTranslations();
  const words = t('NATIVE_A11Y_LOADING');
  return (
    <>
      <ScreenReaderAnnouncement message={useHasElapsed(ANNOUNCE_AFTER_MS) ? words : ''} />
      <View role="progressbar" accessible accessibilityLabel={words} style={style}>
        {children}
      </View>
    </>
  );
};

/** Stands in place of a screen's content while its data load. */
const LoadingIndicatorView = () => (
  <LoadingPlaceholder style={styles.place}>
    <Pulse>
      <Image source={images.LOADING} resizeMode="contain" style={styles.picture} />
    </Pulse>
  </LoadingPlaceholder>
);

const styles = StyleSheet.create({
  place: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgb(254, 254, 254)',
  },
  picture: { width: 200, height: 100, margin: 20 },
});

export const LoadingIndicator = memo(LoadingIndicatorView);
