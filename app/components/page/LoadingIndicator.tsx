import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';

import { Said, useTexts } from '#/components/text';
import { images } from '#/config/theme/images';

import { Beating } from './motion/Beating';
import { useIsLong } from './useIsLong';

/** Others see a wait at once. Whoever hears the screen is told of one that lasts longer than its name takes to say. */
const TOLD_AFTER = 1500;

interface ComingProps {
  style: ViewStyle;
  children: ReactNode;
}

/** Stands in place of what was asked for, and tells whoever hears the screen that it is still coming. */
export const Coming = ({ style, children }: ComingProps) => {
  const t = useTexts();
  const words = t('NATIVE_A11Y_LOADING');
  return (
    <>
      <Said words={useIsLong(TOLD_AFTER) ? words : ''} />
      <View role="progressbar" accessible accessibilityLabel={words} style={style}>
        {children}
      </View>
    </>
  );
};

/** Stands in place of a screen's content while its data load. */
const LoadingIndicatorView = () => (
  <Coming style={styles.place}>
    <Beating>
      <Image source={images.LOADING} resizeMode="contain" style={styles.picture} />
    </Beating>
  </Coming>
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
