import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import { AnimatedCachedImage } from '#/components/layout/animated-cached-image';
import { Moving } from '#/components/page/motion/Moving';
import { colors, getCDNImageWithDimensions, metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { contentPicture, getAirportImageUrl } from '#/services/content/pictureAddresses';
import type { RootState } from '#/store/asyncActions';

interface Props {
  airportCode?: string;
  /** Seen where nobody has drawn the destination. */
  unknown?: ImageKey;
  /** At which it is drawn, in points. */
  width?: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  /** Of the picture, for session recording. */
  fsClass?: string;
}

const FADE_TIME = 300;

/** What a destination looks like, faded in once it has loaded; a plain sky where nobody has drawn it. */
export const DestinationPicture = ({
  airportCode = '',
  unknown = 'NO_IMAGE',
  width = metrics.width,
  height,
  style,
  fsClass,
}: Props) => {
  const address = useSelector(({ destinations }: RootState) =>
    getAirportImageUrl(destinations.destinationInfo, airportCode),
  );
  const [isLoaded, setLoaded] = useState(false);
  const source = address
    ? contentPicture(getCDNImageWithDimensions(address, { width, height }))
    : images[unknown];
  return (
    <View style={[styles.ground, { height }, style]}>
      <Moving to={{ opacity: isLoaded ? 1 : 0 }} duration={FADE_TIME} style={styles.picture}>
        <AnimatedCachedImage
          onLoad={() => setLoaded(true)}
          source={source}
          fsClass={fsClass}
          style={styles.picture}
        />
      </Moving>
    </View>
  );
};

const SMALL = 70;

/** A small one beside words. All ask for the same file. */
export const RoundPicture = ({ airportCode, size }: { airportCode: string; size: number }) => (
  <DestinationPicture
    airportCode={airportCode}
    height={SMALL}
    width={SMALL}
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
);

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
  picture: { width: '100%', height: '100%' },
});
