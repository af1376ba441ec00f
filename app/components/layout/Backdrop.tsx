import { useState } from 'react';
import { Animated, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { hasNativeDriver, motionTime } from '#/components/page/motion';
import { colors, getCDNFullScreenImage, metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { Gradient } from '#/platform/gradient';
import { contentPicture } from '#/services/content/pictureAddresses';
import { useIsOnline } from '#/store/storeHooks';

/** The address of a picture, or a built-in one. */
export type BackdropPicture = { uri: string } | { image: ImageKey };

interface PictureProps {
  source: ImageSourcePropType;
  /** Called when the picture stands there, or when it cannot be had: then the sky is seen. */
  onSettled: () => void;
}

const SKY = [colors.QV_BRAND_BLUE, colors.QV_MEDIUM_BLUE, colors.QV_SKY_BLUE, '#FFB49A'] as const;
/** The picture fades behind the words: nothing runs across them. On a low phone they reach over all of it. */
const SHADE = [
  `rgba(8, 23, 48, ${metrics.isLow ? 0.62 : 0})`,
  'rgba(8, 23, 48, 0.75)',
  'rgb(8, 23, 48)',
] as const;

/** Calms what shows between the cards. */
const LOW_SHADE = ['rgba(8, 23, 48, 0)', 'rgba(8, 23, 48, 0.7)'] as const;

const HEAD = [colors.QV_BRAND_DARK_BLUE, 'rgba(8, 23, 48, 0)'] as const;

const Picture = ({ source, onSettled }: PictureProps) => {
  const isOnline = useIsOnline();
  const [hasFailedOffline, setFailedOffline] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  const appear = () =>
    Animated.timing(opacity, {
      toValue: 1,
      duration: motionTime(300),
      useNativeDriver: hasNativeDriver,
    }).start(({ finished }) => finished && onSettled());
  const fail = () => {
    setFailedOffline(!isOnline);
    onSettled();
  };
  // Drawn anew, it is loaded anew.
  if (hasFailedOffline && !isOnline) return null;
  return (
    <Animated.Image
      onError={fail}
      onLoad={appear}
      resizeMode="cover"
      source={source}
      style={[StyleSheet.absoluteFill, styles.picture, { opacity }]}
    />
  );
};

const keyOf = (picture: BackdropPicture) => ('uri' in picture ? picture.uri : picture.image);

const toSource = (key: string): ImageSourcePropType =>
  key in images ? images[key as ImageKey] : contentPicture(getCDNFullScreenImage(key));

interface Props {
  picture: BackdropPicture;
  /** Brings the horizon below a card. */
  isLow?: boolean;
}

/** The picture behind the page in view, over a clear sky. A new one fades in over the former. */
export const Backdrop = ({ picture, isLow = false }: Props) => {
  const [former, setFormer] = useState('');
  const keys = [...new Set([former, keyOf(picture)])].filter(Boolean);
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <View style={[StyleSheet.absoluteFill, isLow && styles.low]}>
        <Gradient colors={SKY} locations={[0, 0.35, 0.7, 1]} style={StyleSheet.absoluteFill} />
        {keys.map((key) => (
          <Picture key={key} source={toSource(key)} onSettled={() => setFormer(key)} />
        ))}
      </View>
      {/* White letters at the head and at the foot are to be read on any picture. */}
      <Gradient colors={HEAD} locations={[0.6, 1]} style={styles.head} />
      {isLow ? (
        <Gradient colors={LOW_SHADE} locations={[0, 0.4]} style={styles.shade} />
      ) : (
        <Gradient colors={SHADE} locations={[0, 0.3, 0.6]} style={styles.shade} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  low: { bottom: '-50%' },
  head: { position: 'absolute', top: 0, left: 0, right: 0, height: 160 },
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: metrics.isLow ? '100%' : '60%',
  },
});
