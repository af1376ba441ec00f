import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import AnimatedCachedImage from '#/components/layout/animated-cached-image/AnimatedCachedImage';
import { TransitionView } from '#/components/page/motion/TransitionView';
import { colors } from '#/config/theme';
import { findImage, type ImageKey } from '#/config/theme/images';
import type { AncillaryContent } from '#/models/booking/bookingOffers';
import { addBaseUrlToRoute, getContentImageSource } from '#/services/content/imageUrls';

interface Props {
  text?: AncillaryContent | null;
  fallbackImage?: ImageKey;
  height: number;
}

const HIDDEN = { opacity: 0 };
const SHOWN = { opacity: 1 };

export const ExtraImage = ({ text, fallbackImage, height }: Props) => {
  const [isLoaded, setIsLoaded] = useState(false);
  const imagePath = text?.Imagebackup || text?.backgroundImage || text?.imgURL;
  const source = imagePath
    ? getContentImageSource(addBaseUrlToRoute(imagePath))
    : findImage(fallbackImage ?? `BOOKING_ANCILLARY_${text?.type}`);
  return (
    <View style={[styles.background, { height }]}>
      {source && (
        <TransitionView from={HIDDEN} to={isLoaded ? SHOWN : HIDDEN} duration={350}>
          <AnimatedCachedImage
            source={source}
            style={{ width: '100%', height }}
            onLoad={() => setIsLoaded(true)}
          />
        </TransitionView>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  background: { overflow: 'hidden', backgroundColor: colors.QV_LIGHT_BLUE_ULTRA },
});
