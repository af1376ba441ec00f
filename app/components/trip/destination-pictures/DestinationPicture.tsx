import { useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import { AnimatedCachedImage } from '#/components/layout/animated-cached-image';
import { hasNativeDriver, motionTime } from '#/components/page/motion';
import { colors, getCDNImageWithDimensions, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import { contentPicture, getAirportImageUrl } from '#/services/content/pictureAddresses';
import type { RootState } from '#/store/asyncActions';

interface Props {
  airportCode: string;
  /** At which it is drawn, in points. */
  width?: number;
  height: number;
  style?: StyleProp<ViewStyle>;
}

const FADE_TIME = 300;

/** Few sizes are asked for, so that a screen finds the picture that the one before has loaded. */
const HEIGHTS = [112, 240, metrics.height];

const getSize = (width: number, height: number) => ({
  width: Math.round(width),
  height:
    (width === metrics.width && HEIGHTS.find((shared) => shared >= height)) || Math.round(height),
});

/** What a destination looks like, faded in once it has loaded; a plain sky where nobody has drawn it. */
export const DestinationPicture = ({
  airportCode,
  width = metrics.width,
  height,
  style,
}: Props) => {
  const address = useSelector(({ destinations }: RootState) =>
    getAirportImageUrl(destinations.destinationInfo, airportCode),
  );
  const [opacity] = useState(() => new Animated.Value(0));
  const source = address
    ? contentPicture(getCDNImageWithDimensions(address, getSize(width, height)))
    : images.NO_IMAGE;
  const fadeIn = () =>
    Animated.timing(opacity, {
      toValue: 1,
      duration: motionTime(FADE_TIME),
      useNativeDriver: hasNativeDriver,
    }).start();
  return (
    <View style={[styles.ground, { height }, style]}>
      <AnimatedCachedImage onLoad={fadeIn} source={source} style={[styles.picture, { opacity }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  picture: { width: '100%', height: '100%' },
});
