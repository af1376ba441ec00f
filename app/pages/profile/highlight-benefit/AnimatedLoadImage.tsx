import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { AnimatedCachedImage } from '#/components/layout/animated-cached-image';
import { Moving } from '#/components/page/motion/Moving';
import { colors } from '#/config/theme';
import { contentPicture } from '#/services/content/pictureAddresses';

/** A remote picture that fades in over its place when it is there. */
export const AnimatedLoadImage = ({ imgSrc }: { imgSrc: string }) => {
  const [isLoaded, setLoaded] = useState(false);
  return (
    <View style={styles.place}>
      {!isLoaded && <ActivityIndicator aria-hidden color={colors.QV_LIGHT_BLUE} />}
      <Moving to={{ opacity: isLoaded ? 1 : 0 }} duration={400} style={styles.picture}>
        <AnimatedCachedImage
          source={contentPicture(imgSrc)}
          onLoad={() => setLoaded(true)}
          style={styles.picture}
        />
      </Moving>
    </View>
  );
};

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center', backgroundColor: colors.GREY_LIGHT_EXTRA },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
