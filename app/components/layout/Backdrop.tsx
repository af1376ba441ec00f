import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { hasNativeDriver, motionTime } from '#/components/page/motion';
import { colors, getCDNImageWithDimensions, metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { Gradient } from '#/platform/gradient';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { contentPicture } from '#/services/content/pictureAddresses';
import { useIsOnline } from '#/store/storeHooks';

/** The address of a picture, or a built-in one. */
export type BackdropPicture = { uri: string } | { image: ImageKey };

interface Scene {
  picture: BackdropPicture;
  /** What may be seen next is there by then. */
  next?: readonly Pick<Scene, 'picture' | 'height'>[];
  /** At which the picture is drawn, as wide as the window. */
  height: number;
  /** Between the foot of the page and that of the picture. Without it there is no page, but a strip. */
  bottom?: number;
  /** Lies over the picture, and comes with it. */
  children?: ReactNode;
}

const sourceOf = (picture: BackdropPicture, height: number): ImageSourcePropType =>
  'image' in picture
    ? images[picture.image]
    : contentPicture(getCDNImageWithDimensions(picture.uri, { width: metrics.width, height }));

interface LayerProps extends Scene {
  isShown: boolean;
  /** Called when the picture stands there, or when it cannot be had: then the ground is seen. */
  onSettled: () => void;
}

const Layer = ({ picture, height, bottom, children, isShown, onSettled }: LayerProps) => {
  const isOnline = useIsOnline();
  const [outcome, setOutcome] = useState<'loaded' | 'failed' | 'failed offline'>();
  const [opacity] = useState(() => new Animated.Value(0));
  const appear = useEffectEvent(() => {
    if (!isShown) opacity.setValue(0);
    else if (outcome === 'loaded') {
      Animated.timing(opacity, {
        toValue: 1,
        duration: motionTime(300),
        useNativeDriver: hasNativeDriver,
      }).start(({ finished }) => finished && onSettled());
    } else if (outcome) onSettled();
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
        source={sourceOf(picture, height)}
        style={[styles.picture, isStrip ? styles.whole : { height, bottom }]}
      />
      {children}
    </Animated.View>
  );
};

/** A picture of another height is another file. */
const keyOf = ({ picture, height }: Scene) => {
  const name = 'uri' in picture ? picture.uri : picture.image;
  return name && `${name} ${height}`;
};

/** A new picture fades in over the former one, which stays where it was last. */
const Fading = (scene: Scene) => {
  const [former, setFormer] = useState<Scene>();
  const isNew = former && keyOf(former) !== keyOf(scene);
  if (former && !isNew && former !== scene) setFormer(scene);
  const shown = isNew ? [former, scene] : [scene];
  const keys = shown.map(keyOf);
  const next = (former ? (scene.next ?? []) : [])
    .map((layer) => ({ ...scene, ...layer }))
    .filter((layer) => !keys.includes(keyOf(layer)));
  return [...next, ...shown]
    .filter(keyOf)
    .map((layer) => (
      <Layer
        {...layer}
        key={keyOf(layer)}
        isShown={keys.includes(keyOf(layer))}
        onSettled={() => setFormer(layer)}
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
const GROUND = metrics.height * 0.375;

/** So much room a landmark needs between the head of the page and the words. */
const LANDMARK = metrics.height * 0.28;

/** Few heights are asked for, so that a picture stays when a card grows by a line. A lower one would cut its landmark. */
const STRIPS = [170, Math.ceil(metrics.width * 0.295)];
const findStrip = (room: number) => STRIPS.find((strip) => strip <= room);

/** Above the words. The sky of a strip may begin as far behind the head. */
const GAP = 8;

/** The words at the foot of the page, and how far below its head they begin. */
export interface SlideWords {
  height?: number;
  room?: number;
}

interface PictureWithWords {
  picture: BackdropPicture;
  words?: SlideWords;
}

export interface BackdropProps extends PictureWithWords {
  /** What may be seen next is there by then. */
  next?: readonly PictureWithWords[];
  /** Tabs stand at the head of the page, which on a low phone reach down to what the picture shows. */
  hasTabs?: boolean;
}

/** The height of the strip between head and words, where the whole picture's landmark would lie behind the head. */
const findStripAbove = ({ height = 0, room = LANDMARK }: SlideWords = {}) =>
  height > GROUND && room < LANDMARK ? findStrip(room + 2 * GAP) : undefined;

/**
 * A picture that fills the page. More words than its ground has room for lift it up, out of the night. Where its
 * landmark would come to lie behind the head, a strip of it stands between head and words.
 */
export const Backdrop = ({ picture, words, next, hasTabs = false }: BackdropProps) => {
  const height = words?.height ?? 0;
  const lift = Math.max(0, height - GROUND);
  const strip = findStripAbove(words);
  const bottom = strip ? height - GAP : lift;
  const dusk = strip ? bottom + 3 * GAP : Math.min(lift * 4, height);
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Gradient colors={SKY} locations={[0, 0.4, 1]} style={StyleSheet.absoluteFill} />
      <Fading
        picture={picture}
        next={next?.map((each) => ({
          picture: each.picture,
          height: findStripAbove(each.words) ?? metrics.height,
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
      </Fading>
    </View>
  );
};

/** Stands last in what scrolls, and shows a strip of the picture whole in the room that the cards leave. */
export const Horizon = ({ picture }: { picture: BackdropPicture }) => {
  const [room, setRoom] = useState(0);
  const height = findStrip(room);
  return (
    <View
      aria-hidden
      pointerEvents="none"
      onLayout={({ nativeEvent: { layout } }) => setRoom(Math.ceil(layout.height))}
      style={styles.horizon}
    >
      {height && (
        <View style={[styles.foot, { height }]}>
          <Fading picture={picture} height={height}>
            <Gradient colors={FROM_INK} style={styles.dusk} />
          </Fading>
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
