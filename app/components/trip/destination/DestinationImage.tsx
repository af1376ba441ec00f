import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import AnimatedCachedImage from '#/components/layout/animated-cached-image/AnimatedCachedImage';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { colors, getCDNImageWithDimensions, metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { getContentImageSource, getAirportImageUrl } from '#/services/content/imageUrls';
import type { RootState } from '#/store/asyncActions';

interface Props {
  airportCode?: string;
  fallbackImage?: ImageKey;
  width?: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  fsClass?: string;
}

const FADE_DURATION_MS = 300;

export const DestinationImage = ({
  airportCode = '',
  fallbackImage = 'NO_IMAGE',
  width = metrics.width,
  height,
  style,
  fsClass,
}: Props) => {
  const imageUrl = useSelector(({ destinations }: RootState) =>
    getAirportImageUrl(destinations.destinationInfo, airportCode),
  );
  const [isLoaded, setIsLoaded] = useState(false);
  const source = imageUrl
    ? getContentImageSource(getCDNImageWithDimensions(imageUrl, { width, height }))
    : images[fallbackImage];
  return (
    <View style={[styles.background, { height }, style]}>
      <TransitionView
        to={{ opacity: isLoaded ? 1 : 0 }}
        duration={FADE_DURATION_MS}
        style={styles.image}
      >
        <AnimatedCachedImage
          onLoad={() => setIsLoaded(true)}
          source={source}
          fsClass={fsClass}
          style={styles.image}
        />
      </TransitionView>
    </View>
  );
};

const SMALL_IMAGE_SIZE = 70;

/** Small images of all sizes use the same file. */
export const RoundDestinationImage = ({
  airportCode,
  size,
}: {
  airportCode: string;
  size: number;
}) => (
  <DestinationImage
    airportCode={airportCode}
    height={SMALL_IMAGE_SIZE}
    width={SMALL_IMAGE_SIZE}
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
);

const styles = StyleSheet.create({
  background: { overflow: 'hidden', backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  image: { width: '100%', height: '100%' },
});
