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
  children: ReactNode;
  index: number;
  /** Called while scrolling, too, with the slide that fills more than half of the view. */
  onSlideChange: (index: number) => void;
  intervalMs?: number;
  isEndless?: boolean;
  isCurrent: boolean;
}

const useAutoAdvance = (next: () => void, interval: number | undefined, isCurrent: boolean) => {
  const [isTouched, setIsTouched] = useState(false);
  const isRunning = interval !== undefined && isCurrent && !isTouched;
  const advance = useStableCallback(next);
  useVisibleEffect(() => {
    // Nothing moves by itself if the user prefers reduced motion.
    if (!isRunning || getAnimationDuration(1) === 0) return undefined;
    const timer = setInterval(advance, interval);
    return () => clearInterval(timer);
  }, [isRunning, interval]);
  return () => setIsTouched(true);
};

export const SlideShow = (props: Props) => {
  const { children, index, onSlideChange, intervalMs, isEndless = false, isCurrent } = props;
  const t = useTranslations();
  const isWideEnough = useHasEnoughWidth();
  const slides = Children.toArray(children);
  const [height, setHeight] = useState(0);
  const pager = useRef<PagerHandle>(null);
  const goToSlide = (next: number) => pager.current?.goTo(next);
  const repeatsFirstSlide = isEndless && slides.length > 1;
  const next = repeatsFirstSlide ? index + 1 : (index + 1) % slides.length;
  const stop = useAutoAdvance(() => goToSlide(next), intervalMs, isCurrent);
  const updateSlide = (position: number) => onSlideChange(Math.round(position) % slides.length);
  const onPageChange = (position: number) => {
    // The last page is a copy of the first slide. Jump from there to the first slide without
    // animation.
    if (position === slides.length) pager.current?.goTo(0, { animated: false });
    updateSlide(position);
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
          onPositionChange={updateSlide}
          onPageChange={onPageChange}
        >
          {repeatsFirstSlide ? [...slides, slides[0]] : slides}
        </Pager>
      )}
      {slides.length > 1 && isWideEnough && !metrics.isLow && (
        <ScrollHintArrow isCurrent={isCurrent} />
      )}
      {slides.length > 1 && (
        <View style={styles.dots}>
          <View>
            <View style={styles.rail} />
            {slides.map((_slide, slideIndex) => (
              <Touchable
                key={slideIndex}
                aria-current={slideIndex === index}
                aria-label={t('NATIVE_A11Y_OFFER', { place: slideIndex + 1, total: slides.length })}
                onPress={() => {
                  stop();
                  goToSlide(slideIndex);
                }}
                style={styles.dotArea}
              >
                <View style={[styles.dot, slideIndex === index && styles.shownDot]} />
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
