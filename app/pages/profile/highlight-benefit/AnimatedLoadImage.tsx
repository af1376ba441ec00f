import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import AnimatedCachedImage from '#/components/layout/animated-cached-image/AnimatedCachedImage';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { colors } from '#/config/theme';
import { getContentImageSource } from '#/services/content/imageUrls';

export const AnimatedLoadImage = ({ imgSrc }: { imgSrc: string }) => {
  const [isLoaded, setLoaded] = useState(false);
  return (
    <View style={styles.place}>
      {!isLoaded && <ActivityIndicator aria-hidden color={colors.QV_LIGHT_BLUE} />}
      <TransitionView to={{ opacity: isLoaded ? 1 : 0 }} duration={400} style={styles.picture}>
        <AnimatedCachedImage
          source={getContentImageSource(imgSrc)}
          onLoad={() => setLoaded(true)}
          style={styles.picture}
        />
      </TransitionView>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center', backgroundColor: colors.GREY_LIGHT_EXTRA },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
