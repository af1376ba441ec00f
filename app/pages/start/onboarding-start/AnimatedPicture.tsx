import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { hasNativeDriver } from '#/components/page/motion';
import { metrics } from '#/config/theme';
import { isMotionReduced } from '#/platform/motion';

import { type AnimatedPictureRecord, sourceOf } from './banners';

/** From where to where a picture moves, by its code. */
const MOVES: Readonly<Record<string, { from: number; to: number }>> = {
  offScreenC2R: { from: 0, to: metrics.width },
  enterScreenL2C: { from: -metrics.width, to: 0 },
  enterScreenR2C: { from: metrics.width, to: 0 },
};

interface Props {
  picture: AnimatedPictureRecord;
  /** The page on which it stands, and whether that is the one in view. */
  pageIndex: number;
  isCurrent: boolean;
}

const spring = (value: Animated.Value, toValue: number) =>
  Animated.spring(value, { toValue, stiffness: 50, useNativeDriver: hasNativeDriver });

/** Plays once, when its page first comes to rest; a page revisited shows it where it ended. */
const AnimatedPicture = ({ picture, pageIndex, isCurrent }: Props) => {
  const move = MOVES[picture.animation ?? ''];
  const [offset] = useState(() => new Animated.Value(move?.from ?? 0));
  const [opacity] = useState(() => new Animated.Value(0));
  const [hasPlayed, setHasPlayed] = useState(false);
  const isDue = isCurrent && Number(picture.promoIndexAnimation) === pageIndex;
  if (isDue && !hasPlayed) setHasPlayed(true);

  useEffect(() => {
    if (!hasPlayed || !move) return;
    if (isMotionReduced()) {
      opacity.setValue(1);
      offset.setValue(move.to);
      return;
    }
    spring(opacity, 1).start();
    const timer = setTimeout(() => spring(offset, move.to).start(), picture.delay ?? 0);
    return () => clearTimeout(timer);
  }, [hasPlayed, move, offset, opacity, picture.delay]);

  if (!move) return null;
  return (
    <Animated.Image
      accessible={false}
      source={sourceOf(picture.image)}
      resizeMode="contain"
      style={[styles.picture, { opacity, transform: [{ translateX: offset }] }]}
    />
  );
};

export default AnimatedPicture;

const styles = StyleSheet.create({
  picture: { position: 'absolute', width: '100%', height: '100%' },
});
