/*
 * Draws a picture behind a page, or as a strip in the free space of one, and fades from one
 * picture to the next. `Backdrop` derives the picture's height and position from the size of the
 * text, while `BackdropStrip` measures its own space. Both hand a scene to `CrossFade`, which
 * stacks a `Layer` for the old picture, the new one and those that may follow. Each `Layer` loads
 * its image, fades in when it is shown, and reports back through `onReady`; that report is what
 * lets the old picture go.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { hasNativeDriver, getAnimationDuration } from '#/components/page/motion';
import { colors, getCDNImageWithDimensions, metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { Gradient } from '#/platform/gradient';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getContentImageSource } from '#/services/content/imageUrls';
import { useIsOnline } from '#/store/storeHooks';

export type BackdropSource = { uri: string } | { image: ImageKey };

interface Scene {
  source: BackdropSource;
  /**
   * Source and height are enough here, as `CrossFade` takes `bottom` and `children` for these
   * layers from the current scene.
   */
  next?: readonly Pick<Scene, 'source' | 'height'>[];
  height: number;
  bottom?: number;
  children?: ReactNode;
}

const toImageSource = (source: BackdropSource, height: number): ImageSourcePropType =>
  'image' in source
    ? images[source.image]
    : getContentImageSource(
        getCDNImageWithDimensions(source.uri, { width: metrics.width, height }),
      );

interface LayerProps extends Scene {
  isShown: boolean;
  onReady: () => void;
}

const Layer = ({ source, height, bottom, children, isShown, onReady }: LayerProps) => {
  const isOnline = useIsOnline();
  const [loadResult, setLoadResult] = useState<'loaded' | 'failed' | 'failed offline'>();
  const [opacity] = useState(() => new Animated.Value(0));
  // Runs when `isShown` or `loadResult` changes, but reads the current `onReady`, so a new
  // callback does not restart the fade. A failed image reports ready without a fade: it stays at
  // opacity 0 and the old picture is removed, which leaves the background visible. An interrupted
  // fade reports nothing.
  const fadeIn = useEffectEvent(() => {
    if (!isShown) opacity.setValue(0);
    else if (loadResult === 'loaded') {
      Animated.timing(opacity, {
        toValue: 1,
        duration: getAnimationDuration(300),
        useNativeDriver: hasNativeDriver,
      }).start(({ finished }) => finished && onReady());
    } else if (loadResult) onReady();
  });
  useEffect(() => fadeIn(), [isShown, loadResult]);
  // Unmount the image while offline, so that it loads again once there is a connection.
  if (loadResult === 'failed offline' && !isOnline) return null;
  // Without `bottom`, the layer is only as high as the image. With it, the layer fills its parent,
  // so that the gradients in `children` can reach beyond the image.
  const isStrip = bottom === undefined;
  return (
    <Animated.View style={[styles.layer, isStrip && { height }, { opacity }]}>
      <Animated.Image
        onError={() => setLoadResult(isOnline ? 'failed' : 'failed offline')}
        onLoad={() => setLoadResult('loaded')}
        resizeMode="cover"
        source={toImageSource(source, height)}
        style={[styles.image, isStrip ? styles.fullHeight : { height, bottom }]}
      />
      {children}
    </Animated.View>
  );
};

/**
 * Identifies a picture for React and for the comparison of scenes. The height is part of it
 * because the image is requested at that size. A scene with an empty `uri` gets an empty key and
 * is not drawn.
 */
const getSceneKey = ({ source, height }: Scene) => {
  const name = 'uri' in source ? source.uri : source.image;
  return name && `${name} ${height}`;
};

const CrossFade = (scene: Scene) => {
  // The last scene that became ready. While the current scene has another key, both are drawn, the
  // new one on top. When the new layer calls `onReady` it is stored here, and the old layer
  // unmounts.
  const [previousScene, setPreviousScene] = useState<Scene>();
  const isNew = previousScene && getSceneKey(previousScene) !== getSceneKey(scene);
  // Same picture with new props: keep the latest ones, so that a later fade starts from the
  // current `bottom` and gradients. React renders again at once with the same `scene` object, so
  // the condition is then false.
  if (previousScene && !isNew && previousScene !== scene) setPreviousScene(scene);
  const visibleScenes = isNew ? [previousScene, scene] : [scene];
  const keys = visibleScenes.map(getSceneKey);
  // Preloading waits until a first picture is ready, so that it does not compete with it. These
  // layers stay at opacity 0. When one becomes the current scene, its key is the same, so React
  // keeps the layer with its loaded image and the fade can start immediately.
  const next = (previousScene ? (scene.next ?? []) : [])
    .map((layer) => ({ ...scene, ...layer }))
    .filter((layer) => !keys.includes(getSceneKey(layer)));
  return [...next, ...visibleScenes]
    .filter(getSceneKey)
    .map((layer) => (
      <Layer
        {...layer}
        key={getSceneKey(layer)}
        isShown={keys.includes(getSceneKey(layer))}
        onReady={() => setPreviousScene(layer)}
      />
    ));
};

const DARK_BLUE = colors.QV_BRAND_DARK_BLUE;
/**
 * Blue with alpha 0. The keyword `transparent` is black with alpha 0 and can gray the middle of a
 * fade.
 */
const TRANSPARENT_BLUE = 'rgba(8, 23, 48, 0)';
const SKY_GRADIENT = [colors.QV_BRAND_BLUE, colors.QV_MEDIUM_BLUE, DARK_BLUE] as const;
const FADE_OUT_GRADIENT = [DARK_BLUE, TRANSPARENT_BLUE] as const;
const FADE_IN_GRADIENT = [TRANSPARENT_BLUE, DARK_BLUE] as const;
const HEADER_GRADIENT = ['rgba(8, 23, 48, 0.6)', 'rgba(8, 23, 48, 0.6)', TRANSPARENT_BLUE] as const;

/**
 * Height of the lower part of the images. It has no details, so that white text is readable there.
 */
const TEXT_AREA_HEIGHT = metrics.height * 0.375;

/** Space that the landmark in an image needs between the header and the text. */
const MIN_LANDMARK_HEIGHT = metrics.height * 0.28;

/**
 * There are only two heights, so that the image does not reload when a card grows by a line. A
 * lower strip would cut off the landmark.
 */
const STRIP_HEIGHTS = [170, Math.ceil(metrics.width * 0.295)];
/**
 * Takes the first height that fits. On a screen 390 wide the heights are 170 and 116: a space of
 * 180 gives 170, 150 gives 116, and 100 gives undefined, which means no strip.
 */
const findStripHeight = (availableHeight: number) =>
  STRIP_HEIGHTS.find((strip) => strip <= availableHeight);

/**
 * How far a strip may reach behind the text, and also behind the header. Both edges fade out
 * there.
 */
const OVERLAP = 8;

export interface SlideTextArea {
  height?: number;
  spaceAbove?: number;
}

interface BackdropSlide {
  source: BackdropSource;
  textArea?: SlideTextArea;
}

export interface BackdropProps extends BackdropSlide {
  next?: readonly BackdropSlide[];
  /** Darkens the upper edge on phones with a low screen, where the tabs overlap the landmark. */
  hasTabs?: boolean;
}

const findStripHeightAboveText = ({
  height = 0,
  spaceAbove = MIN_LANDMARK_HEIGHT,
}: SlideTextArea = {}) =>
  height > TEXT_AREA_HEIGHT && spaceAbove < MIN_LANDMARK_HEIGHT
    ? findStripHeight(spaceAbove + 2 * OVERLAP)
    : undefined;

/**
 * An image that fills the page. Long text moves it up. If its landmark would then be behind the
 * header, only a strip of the image is visible, between header and text.
 */
export const Backdrop = ({ source, textArea, next, hasTabs = false }: BackdropProps) => {
  const height = textArea?.height ?? 0;
  // On a screen 800 high, the text area is 300. Text of 360 moves the image up by 60; text of 300
  // or less leaves it in place.
  const imageOffset = Math.max(0, height - TEXT_AREA_HEIGHT);
  const stripHeight = findStripHeightAboveText(textArea);
  const bottom = stripHeight ? height - OVERLAP : imageOffset;
  // The blue is solid up to the image's lower edge and fades out above it. With an offset of 60,
  // the gradient is 240 high and turns solid at 1 - 60 / 240 = 0.75. Above a strip's lower edge,
  // the fade takes 24 points. An offset of 0 would divide by zero below, so the gradient is left
  // out then.
  const gradientHeight = stripHeight ? bottom + 3 * OVERLAP : Math.min(imageOffset * 4, height);
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Gradient colors={SKY_GRADIENT} locations={[0, 0.4, 1]} style={StyleSheet.absoluteFill} />
      <CrossFade
        source={source}
        next={next?.map((slide) => ({
          source: slide.source,
          height: findStripHeightAboveText(slide.textArea) ?? metrics.height,
        }))}
        height={stripHeight ?? metrics.height}
        bottom={bottom}
      >
        {stripHeight ? (
          <Gradient
            colors={FADE_OUT_GRADIENT}
            style={[
              styles.footer,
              { bottom: bottom + stripHeight * 0.6, height: stripHeight * 0.4 },
            ]}
          />
        ) : (
          (imageOffset > 0 || (hasTabs && metrics.isLow)) && (
            <Gradient colors={HEADER_GRADIENT} locations={[0, 0.6, 1]} style={styles.header} />
          )
        )}
        {imageOffset > 0 && (
          <Gradient
            colors={FADE_IN_GRADIENT}
            locations={[0, 1 - bottom / gradientHeight]}
            style={[styles.footer, { height: gradientHeight }]}
          />
        )}
      </CrossFade>
    </View>
  );
};

export const BackdropStrip = ({ source }: { source: BackdropSource }) => {
  // Starts at 0, for which no strip fits, so nothing is loaded before the first layout. The strip
  // is positioned absolutely and therefore cannot change the height that is measured here.
  const [availableHeight, setAvailableHeight] = useState(0);
  const height = findStripHeight(availableHeight);
  return (
    <View
      aria-hidden
      pointerEvents="none"
      onLayout={({ nativeEvent: { layout } }) => setAvailableHeight(Math.ceil(layout.height))}
      style={styles.strip}
    >
      {height && (
        <View style={[styles.footer, { height }]}>
          <CrossFade source={source} height={height}>
            <Gradient colors={FADE_OUT_GRADIENT} style={styles.fade} />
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
    backgroundColor: DARK_BLUE,
  },
  image: { position: 'absolute', left: 0, width: '100%' },
  fullHeight: { height: '100%' },
  header: { position: 'absolute', top: 0, left: 0, right: 0, height: 180 },
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  strip: { flexGrow: 1, minHeight: 28, marginTop: -12, marginHorizontal: -metrics.padding },
  fade: { position: 'absolute', top: 0, left: 0, right: 0, height: '40%' },
});
