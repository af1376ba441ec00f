import { useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native';

import AnimatedCachedImage from '#/components/layout/animated-cached-image';
import { hasNativeDriver, motionTime } from '#/components/page/motion';
import { colors } from '#/config/theme';
import { contentPicture } from '#/services/content/pictureAddresses';

/** A remote picture that fades in over its place when it is there. */
export const AnimatedLoadImage = ({ imgSrc }: { imgSrc: string }) => {
  const [opacity] = useState(() => new Animated.Value(0));
  const [isLoading, setLoading] = useState(true);
  const appear = () =>
    Animated.timing(opacity, {
      toValue: 1,
      duration: motionTime(400),
      useNativeDriver: hasNativeDriver,
    }).start(() => setLoading(false));
  return (
    <View style={styles.place}>
      {isLoading && <ActivityIndicator aria-hidden color={colors.QV_LIGHT_BLUE} />}
      <AnimatedCachedImage
        source={contentPicture(imgSrc)}
        onLoad={appear}
        style={[styles.picture, { opacity }]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'center', backgroundColor: colors.GREY_LIGHT_EXTRA },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
