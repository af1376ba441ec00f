import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { hasNativeDriver, getAnimationDuration } from '#/components/page/motion';
import { colors, getCDNImageWithDimensions, metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { Gradient } from '#/platform/gradient';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getContentImageSource } from '#/services/content/imageUrls';
import { useIsOnline } from '#/store/storeHooks';

/** The address of a picture, or a built-in one. */
export type BackdropSource = { uri: string } | { image: ImageKey };

interface Scene {
  source: BackdropSource;
  /** What may be seen next is there by then. */
  next?: readonly Pick<Scene, 'source' | 'height'>[];
  /** At which the picture is drawn, as wide as the window. */
  height: number;
  /** Between the foot of the page and that of the picture. Without it there is no page, but a strip. */
  bottom?: number;
  /** Lies over the picture, and comes with it. */
  children?: ReactNode;
}

const toImageSource = (picture: BackdropSource, height: number): ImageSourcePropType =>
  'image' in picture
    ? images[picture.image]
    : getContentImageSource(
        getCDNImageWithDimensions(picture.uri, { width: metrics.width, height }),
      );

interface LayerProps extends Scene {
  isShown: boolean;
  /** Called when the picture stands there, or when it cannot be had: then the ground is seen. */
  onReady: () => void;
}

const Layer = ({ source, height, bottom, children, isShown, onReady }: LayerProps) => {
  const isOnline = useIsOnline();
  const [outcome, setOutcome] = useState<'loaded' | 'failed' | 'failed offline'>();
  const [opacity] = useState(() => new Animated.Value(0));
  const appear = useEffectEvent(() => {
    if (!isShown) opacity.setValue(0);
    else if (outcome === 'loaded') {
      Animated.timing(opacity, {
        toValue: 1,
        duration: getAnimationDuration(300),
        useNativeDriver: hasNativeDriver,
      }).start(({ finished }) => finished && onReady());
    } else if (outcome) onReady();
  });
  useEffect(() => appear(), [isShown, outcome]);
  // Drawn anew, it is loaded anew.
  if (outcome === 'failed offline' && !isOnline) return null;
  const isStrip = bottom === undefined;
  return (
    <Animated.View style={[styles.layer, isStrip && { height }, { opacity }]}>
      <Animated.Image
        onError={() => setOutcome(isOnline ? 'failed' : 'failed offline')}
        onLoad={() => setOutcome('loaded')}
        resizeMode="cover"
        source={toImageSource(source, height)}
        style={[styles.picture, isStrip ? styles.whole : { height, bottom }]}
      />
      {children}
    </Animated.View>
  );
};

/** A picture of another height is another file. */
const getSceneKey = ({ source, height }: Scene) => {
  const name = 'uri' in source ? source.uri : source.image;
  return name && `${name} ${height}`;
};

/** A new picture fades in over the former one, which stays where it was last. */
const CrossFade = (scene: Scene) => {
  const [former, setFormer] = useState<Scene>();
  const isNew = former && getSceneKey(former) !== getSceneKey(scene);
  if (former && !isNew && former !== scene) setFormer(scene);
  const shown = isNew ? [former, scene] : [scene];
  const keys = shown.map(getSceneKey);
  const next = (former ? (scene.next ?? []) : [])
    .map((layer) => ({ ...scene, ...layer }))
    .filter((layer) => !keys.includes(getSceneKey(layer)));
  return [...next, ...shown]
    .filter(getSceneKey)
    .map((layer) => (
      <Layer
        {...layer}
        key={getSceneKey(layer)}
        isShown={keys.includes(getSceneKey(layer))}
        onReady={() => setFormer(layer)}
      />
    ));
};

const INK = colors.QV_BRAND_DARK_BLUE;
const CLEAR = 'rgba(8, 23, 48, 0)';
const SKY = [colors.QV_BRAND_BLUE, colors.QV_MEDIUM_BLUE, INK] as const;
const FROM_INK = [INK, CLEAR] as const;
const INTO_INK = [CLEAR, INK] as const;
const HEAD = ['rgba(8, 23, 48, 0.6)', 'rgba(8, 23, 48, 0.6)', CLEAR] as const;

/** Below what a picture shows lies quiet ground, where white words can be read. */
const TEXT_AREA_HEIGHT = metrics.height * 0.375;

/** So much room a landmark needs between the head of the page and the words. */
const MIN_LANDMARK_HEIGHT = metrics.height * 0.28;

/** Few heights are asked for, so that a picture stays when a card grows by a line. A lower one would cut its landmark. */
const STRIP_HEIGHTS = [170, Math.ceil(metrics.width * 0.295)];
const findStripHeight = (room: number) => STRIP_HEIGHTS.find((strip) => strip <= room);

/** Above the words. The sky of a strip may begin as far behind the head. */
const GAP = 8;

/** The words at the foot of the page, and how far below its head they begin. */
export interface SlideTextArea {
  height?: number;
  spaceAbove?: number;
}

interface BackdropSlide {
  source: BackdropSource;
  textArea?: SlideTextArea;
}

export interface BackdropProps extends BackdropSlide {
  /** What may be seen next is there by then. */
  next?: readonly BackdropSlide[];
  /** Tabs stand at the head of the page, which on a low phone reach down to what the picture shows. */
  hasTabs?: boolean;
}

/** The height of the strip between head and words, where the whole picture's landmark would lie behind the head. */
const findStripHeightAboveText = ({
  height = 0,
  spaceAbove = MIN_LANDMARK_HEIGHT,
}: SlideTextArea = {}) =>
  height > TEXT_AREA_HEIGHT && spaceAbove < MIN_LANDMARK_HEIGHT
    ? findStripHeight(spaceAbove + 2 * GAP)
    : undefined;

/**
 * A picture that fills the page. More words than its ground has room for lift it up, out of the night. Where its
 * landmark would come to lie behind the head, a strip of it stands between head and words.
 */
export const Backdrop = ({ source, textArea, next, hasTabs = false }: BackdropProps) => {
  const height = textArea?.height ?? 0;
  const lift = Math.max(0, height - TEXT_AREA_HEIGHT);
  const strip = findStripHeightAboveText(textArea);
  const bottom = strip ? height - GAP : lift;
  const dusk = strip ? bottom + 3 * GAP : Math.min(lift * 4, height);
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Gradient colors={SKY} locations={[0, 0.4, 1]} style={StyleSheet.absoluteFill} />
      <CrossFade
        source={source}
        next={next?.map((each) => ({
          source: each.source,
          height: findStripHeightAboveText(each.textArea) ?? metrics.height,
        }))}
        height={strip ?? metrics.height}
        bottom={bottom}
      >
        {strip ? (
          <Gradient
            colors={FROM_INK}
            style={[styles.foot, { bottom: bottom + strip * 0.6, height: strip * 0.4 }]}
          />
        ) : (
          (lift > 0 || (hasTabs && metrics.isLow)) && (
            <Gradient colors={HEAD} locations={[0, 0.6, 1]} style={styles.head} />
          )
        )}
        {lift > 0 && (
          <Gradient
            colors={INTO_INK}
            locations={[0, 1 - bottom / dusk]}
            style={[styles.foot, { height: dusk }]}
          />
        )}
      </CrossFade>
    </View>
  );
};

/** Stands last in what scrolls, and shows a strip of the picture whole in the room that the cards leave. */
export const BackdropStrip = ({ picture }: { picture: BackdropSource }) => {
  const [room, setRoom] = useState(0);
  const height = findStripHeight(room);
  return (
    <View
      aria-hidden
      pointerEvents="none"
      onLayout={({ nativeEvent: { layout } }) => setRoom(Math.ceil(layout.height))}
      style={styles.horizon}
    >
      {height && (
        <View style={[styles.foot, { height }]}>
          <CrossFade source={picture} height={height}>
            <Gradient colors={FROM_INK} style={styles.dusk} />
          </CrossFade>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: '100%',
    maxHeight: '100%',
    backgroundColor: INK,
  },
  picture: { position: 'absolute', left: 0, width: '100%' },
  whole: { height: '100%' },
  head: { position: 'absolute', top: 0, left: 0, right: 0, height: 180 },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  // The gap above it is room for it, too.
  horizon: { flexGrow: 1, minHeight: 28, marginTop: -12, marginHorizontal: -metrics.padding },
  dusk: { position: 'absolute', top: 0, left: 0, right: 0, height: '40%' },
});
