import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import AnimatedCachedImage from '#/components/layout/animated-cached-image/AnimatedCachedImage';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { colors } from '#/config/theme';
import { getContentImageSource } from '#/services/content/imageUrls';

export const AnimatedLoadImage = ({ imgSrc }: { imgSrc: string }) => {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <View style={styles.container}>
      {!isLoaded && <ActivityIndicator aria-hidden color={colors.QV_LIGHT_BLUE} />}
      <TransitionView to={{ opacity: isLoaded ? 1 : 0 }} duration={400} style={styles.image}>
        <AnimatedCachedImage
          source={getContentImageSource(imgSrc)}
          onLoad={() => setIsLoaded(true)}
          style={styles.image}
        />
      </TransitionView>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'center', backgroundColor: colors.GREY_LIGHT_EXTRA },
  image: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
