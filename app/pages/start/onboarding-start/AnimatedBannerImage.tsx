import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { hasNativeDriver } from '#/components/page/motion';
import { metrics } from '#/config/theme';
import { isMotionReduced } from '#/platform/motion';

import { type AnimatedImageRecord, getImageSource } from './banners';

const MOVES: Readonly<Record<string, { from: number; to: number }>> = {
  offScreenC2R: { from: 0, to: metrics.width },
  enterScreenL2C: { from: -metrics.width, to: 0 },
  enterScreenR2C: { from: metrics.width, to: 0 },
};

interface Props {
  animatedImage: AnimatedImageRecord;
  pageIndex: number;
  isCurrent: boolean;
}

const createSpring = (value: Animated.Value, toValue: number) =>
  Animated.spring(value, { toValue, stiffness: 50, useNativeDriver: hasNativeDriver });

/** Plays once, when its page is first current. Later, the image stays at its final position. */
const AnimatedBannerImage = ({ animatedImage, pageIndex, isCurrent }: Props) => {
  const move = MOVES[animatedImage.animation ?? ''];
  const [offset] = useState(() => new Animated.Value(move?.from ?? 0));
  const [opacity] = useState(() => new Animated.Value(0));
  const [hasPlayed, setHasPlayed] = useState(false);
  const shouldPlay = isCurrent && Number(animatedImage.promoIndexAnimation) === pageIndex;
  if (shouldPlay && !hasPlayed) setHasPlayed(true);

  useEffect(() => {
    if (!hasPlayed || !move) return;
    if (isMotionReduced()) {
      opacity.setValue(1);
      offset.setValue(move.to);
      return;
    }
    createSpring(opacity, 1).start();
    const timer = setTimeout(() => createSpring(offset, move.to).start(), animatedImage.delay ?? 0);
    return () => clearTimeout(timer);
  }, [hasPlayed, move, offset, opacity, animatedImage.delay]);

  if (!move) return null;
  return (
    <Animated.Image
      accessible={false}
      source={getImageSource(animatedImage.image)}
      resizeMode="contain"
      style={[styles.image, { opacity, transform: [{ translateX: offset }] }]}
    />
  );
};

export default AnimatedBannerImage;

const styles = StyleSheet.create({
  image: { position: 'absolute', width: '100%', height: '100%' },
});
