import { Animated, StyleSheet, View } from 'react-native';

import { Backdrop, type BackdropProps } from '#/components/layout/Backdrop';
import { metrics } from '#/config/theme';
import { isMotionReduced } from '#/platform/motion';

interface SceneProps {
  scene: BackdropProps;
  index: number;
  position: Animated.Value;
}

/** One point wider than the screen, so that the dark background separates two images by a line. */
const STEP = metrics.width + 1;
const OFFSET_BEFORE = -300;
const OFFSET_AFTER = 150;

const ParallaxScene = ({ scene, index, position }: SceneProps) => {
  const move = (...outputRange: [before: number, here: number, after: number]) => {
    const inputRange = [index - 1, index, index + 1];
    const translateX = position.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
    return { transform: [{ translateX }] };
  };
  return (
    <Animated.View style={[styles.scene, move(STEP, 0, -STEP)]}>
      <Animated.View style={[StyleSheet.absoluteFill, move(OFFSET_BEFORE, 0, OFFSET_AFTER)]}>
        <Backdrop {...scene} />
      </Animated.View>
    </Animated.View>
  );
};

interface Props extends Pick<SceneProps, 'position'> {
  scenes: readonly ((BackdropProps & { key: string }) | undefined)[];
  index: number;
}

/** Images move with the pages. If the user prefers reduced motion, a new image fades in instead. */
export const ParallaxBackdrop = ({ scenes, index, position }: Props) => {
  const current = scenes[index];
  if (isMotionReduced()) return current && <Backdrop {...current} />;
  return (
    <View aria-hidden style={styles.scene}>
      {scenes.map(
        (scene, index) =>
          scene && <ParallaxScene key={scene.key} {...{ scene, index, position }} />,
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  scene: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
});
