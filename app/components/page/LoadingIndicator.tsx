import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { Said, useTexts } from '#/components/text';
import { images } from '#/config/theme/images';

import { Beating } from './motion/Beating';
import { useIsLong } from './useIsLong';

/** Others see a wait at once. Whoever hears the screen is told of one that lasts longer than its name takes to say. */
const TOLD_AFTER = 1500;

/** Tells that what was asked for is still coming. */
export const SaidLoading = () => {
  const t = useTexts();
  return <Said words={useIsLong(TOLD_AFTER) ? t('NATIVE_A11Y_LOADING') : ''} />;
};

/** Stands in place of a screen's content while its data load. */
const LoadingIndicatorView = () => {
  const t = useTexts();
  return (
    <>
      <SaidLoading />
      <View
        role="progressbar"
        accessible
        accessibilityLabel={t('NATIVE_A11Y_LOADING')}
        style={styles.place}
      >
        <Beating>
          <Image source={images.LOADING} resizeMode="contain" style={styles.picture} />
        </Beating>
      </View>
    </>
  );
};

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
