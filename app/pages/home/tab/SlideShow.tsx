import { Children, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { useStableCallback } from '#/components/page/useStableCallback';
import { useHasEnoughWidth } from '#/components/layout/useHasEnoughWidth';
import Pager, { type PagerHandle } from '#/components/layout/pager';
import { getAnimationDuration } from '#/components/page/motion';
import { useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { useVisibleEffect } from '#/platform/navigation';

import { ScrollHintArrow } from '#/components/page/motion/ScrollHintArrow';

interface Props {
  /** One slide each, stacked from top to bottom. */
  children: ReactNode;
  index: number;
  /** The slide that fills more than half of the view. */
  onSlideChange: (index: number) => void;
  /** Milliseconds after which the next slide comes by itself, if it does. */
  intervalMs?: number;
  /** The first slide follows the last one. */
  isEndless?: boolean;
  /** Whether the page with the slides is in view. */
  isCurrent: boolean;
}

/** Goes on by itself until somebody touches it or comes to it by keyboard; then the slides wait for the person. */
const useAutoAdvance = (next: () => void, interval: number | undefined, isCurrent: boolean) => {
  const [isTouched, setIsTouched] = useState(false);
  const isRunning = interval !== undefined && isCurrent && !isTouched;
  const go = useStableCallback(next);
  useVisibleEffect(() => {
    // Where the device asks for less motion, nothing moves by itself.
    if (!isRunning || getAnimationDuration(1) === 0) return undefined;
    const timer = setInterval(go, interval);
    return () => clearInterval(timer);
  }, [isRunning, interval]);
  return () => setIsTouched(true);
};

/** Slides of the page's own height that snap into place. */
export const SlideShow = (props: Props) => {
  const { children, index, onSlideChange, intervalMs, isEndless = false, isCurrent } = props;
  const t = useTranslations();
  const hasRoom = useHasEnoughWidth();
  const slides = Children.toArray(children);
  const [height, setHeight] = useState(0);
  const pager = useRef<PagerHandle>(null);
  const show = (next: number) => pager.current?.goTo(next);
  const hasEcho = isEndless && slides.length > 1;
  const next = hasEcho ? index + 1 : (index + 1) % slides.length;
  const stop = useAutoAdvance(() => show(next), intervalMs, isCurrent);
  const follow = (place: number) => onSlideChange(Math.round(place) % slides.length);
  const rest = (place: number) => {
    // Behind the last slide stands the first one again, and from there nobody sees the way back to it.
    if (place === slides.length) pager.current?.goTo(0, true);
    follow(place);
  };

  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onTouchStart={stop}
      onFocus={stop}
      style={styles.fill}
    >
      {height > 0 && (
        <Pager
          ref={pager}
          index={isEndless ? index : undefined}
          itemHeight={height}
          onPositionChange={follow}
          onPageChange={rest}
        >
          {hasEcho ? [...slides, slides[0]] : slides}
        </Pager>
      )}
      {slides.length > 1 && hasRoom && !metrics.isLow && <ScrollHintArrow isCurrent={isCurrent} />}
      {slides.length > 1 && (
        <View style={styles.dots}>
          <View>
            <View style={styles.rail} />
            {slides.map((_slide, place) => (
              <Touchable
                key={place}
                aria-current={place === index}
                aria-label={t('NATIVE_A11Y_OFFER', { place: place + 1, total: slides.length })}
                onPress={() => {
                  stop();
                  show(place);
                }}
                style={styles.dotArea}
              >
                <View style={[styles.dot, place === index && styles.shownDot]} />
              </Touchable>
            ))}
          </View>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dots: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  /** The dots are seen on any picture. */
  rail: {
    position: 'absolute',
    top: -6,
    right: 5,
    bottom: -6,
    left: 5,
    borderRadius: 11,
    backgroundColor: 'rgba(8, 23, 48, 0.45)',
  },
  dotArea: { alignItems: 'center', justifyContent: 'center', width: 32, height: 24 },
  dot: {
    width: 8,
    height: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.WHITE,
  },
  shownDot: { backgroundColor: colors.WHITE },
});
