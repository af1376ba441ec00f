import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { AnimatedCachedImage } from '#/components/layout/animated-cached-image';
import { hasNativeDriver, motionTime } from '#/components/page/motion';
import { colors, getCDNFullScreenImage } from '#/config/theme';

interface Props {
  uri: string;
  /** Brings the horizon below a card. */
  isLow?: boolean;
}

const SKY = [colors.QV_BRAND_BLUE, colors.QV_MEDIUM_BLUE, colors.QV_SKY_BLUE, '#FFB49A'] as const;

const Picture = ({ uri, onShown }: { uri: string; onShown: () => void }) => {
  const [opacity] = useState(() => new Animated.Value(0));
  const appear = () =>
    Animated.timing(opacity, {
      toValue: 1,
      duration: motionTime(300),
      useNativeDriver: hasNativeDriver,
    }).start(({ finished }) => finished && onShown());
  return (
    <AnimatedCachedImage
      onLoad={appear}
      source={{ uri: getCDNFullScreenImage(uri) }}
      style={[StyleSheet.absoluteFill, { opacity }]}
    />
  );
};

/** The picture behind the page in view. A new one fades in over the former. */
export const Backdrop = ({ uri, isLow = false }: Props) => {
  const [former, setFormer] = useState('');
  const uris = [...new Set([former, uri])].filter(Boolean);
  return (
    <View aria-hidden pointerEvents="none" style={[StyleSheet.absoluteFill, isLow && styles.low]}>
      <LinearGradient colors={SKY} locations={[0, 0.35, 0.7, 1]} style={StyleSheet.absoluteFill} />
      {uris.map((each) => (
        <Picture key={each} uri={each} onShown={() => setFormer(each)} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  low: { bottom: '-50%' },
});
