import {
  type ReactNode,
  type Ref,
  useDeferredValue,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';

import { metrics } from '#/config/theme';
import { focusOn } from '#/platform/focus';
import { waitForPaint } from '#/platform/idle';
import { isMotionReduced } from '#/platform/motion';

import { PagerPage } from './PagerPage';
import { getSnapProps } from './getSnapProps';

export interface PagerHandle {
  goTo(index: number, options?: { animated?: boolean }): void;
  /**
   * Also moves the focus of the keyboard and the screen reader to the page. Call it only when the
   * user has asked for the page.
   */
  goToAndFocus(index: number): void;
}

interface Props {
  ref?: Ref<PagerHandle>;
  children: readonly ReactNode[];
  /** Index of the current page. If it is set, the other pages are inert. */
  index?: number;
  /**
   * Name for screen readers. It also lets the user turn the pages with the arrow keys. Leave it out
   * if there are tabs.
   */
  name?: string;
  onPageChange: (index: number) => void;
  /** Called while the pages scroll. 0.5 is halfway between the first two pages. */
  onPositionChange?: (position: number) => void;
  /**
   * The pages are cards, aligned with the content above and below. The edges of the neighboring
   * cards are visible, and the pager is as high as the highest card. Without it, the pages are as
   * large as the pager, which fills its parent.
   */
  hasCards?: boolean;
  /**
   * The edges of the neighboring pages are visible. Pages that are not cards must have half of
   * `NEIGHBOR_GAP` as padding on both sides.
   */
  showsNeighbors?: boolean;
  itemHeight?: number;
  isLocked?: boolean;
}

/** A swipe has ended after this time without scroll events. Browsers do not report its end. */
const SCROLL_END_DELAY_MS = 100;

const Pager = (props: Props) => {
  const { ref, children, index: current, name, onPageChange, onPositionChange } = props;
  const { hasCards = false, showsNeighbors = hasCards, itemHeight, isLocked } = props;
  const windowSize = useWindowDimensions();
  const [width, setWidth] = useState(windowSize.width);
  const scrollRef = useRef<ScrollView>(null);
  const scrollEndTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(scrollEndTimer.current), []);

  const isVertical = itemHeight !== undefined;
  const size = itemHeight ?? (showsNeighbors ? width - NEIGHBOR_WIDTH : width);
  const snap = getSnapProps(isVertical, showsNeighbors ? size : undefined);
  const rendersAllPages = useDeferredValue(true, hasCards);

  const goTo = (index: number, { animated = true } = {}) =>
    scrollRef.current?.scrollTo({
      [isVertical ? 'y' : 'x']: index * size,
      animated: animated && !isMotionReduced(),
    });
  const pageRefs = useRef<(View | null)[]>([]);
  const indexToFocus = useRef<number>(undefined);
  const goToAndFocus = (index: number) => {
    indexToFocus.current = index === current ? undefined : index;
    goTo(index);
  };
  useEffect(() => {
    if (current === undefined || current !== indexToFocus.current) return;
    indexToFocus.current = undefined;
    void waitForPaint().then(() => focusOn(pageRefs.current[current] ?? null));
  }, [current]);
  useImperativeHandle(ref, () => ({ goTo, goToAndFocus }));

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const position = nativeEvent.contentOffset[isVertical ? 'y' : 'x'] / size;
    onPositionChange?.(position);
    clearTimeout(scrollEndTimer.current);
    scrollEndTimer.current = setTimeout(
      () => onPageChange(Math.round(position)),
      SCROLL_END_DELAY_MS,
    );
  };

  return (
    <ScrollView
      ref={scrollRef}
      horizontal={!isVertical}
      keyboardShouldPersistTaps="handled"
      scrollEnabled={!isLocked}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={handleScroll}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || windowSize.width)}
      {...(name && { role: 'group', 'aria-label': name, tabIndex: 0 })}
      {...snap}
      style={[hasCards ? styles.cards : styles.scroll, snap.style]}
      contentContainerStyle={[
        showsNeighbors && styles.withNeighbors,
        !hasCards && !isVertical && styles.pages,
      ]}
      testID="PAGER"
    >
      {children.map((page, index) => (
        <PagerPage
          key={index}
          isInert={current !== undefined && current !== index}
          onActivate={() => goTo(index)}
          width={isVertical ? '100%' : size}
          height={itemHeight ?? (hasCards ? undefined : '100%')}
        >
          {(rendersAllPages || index === (current ?? 0)) &&
            (hasCards ? (
              <View ref={(view) => void (pageRefs.current[index] = view)} style={styles.card}>
                {page}
              </View>
            ) : (
              page
            ))}
        </PagerPage>
      ))}
    </ScrollView>
  );
};

export default Pager;

export const NEIGHBOR_GAP = 8;
const NEIGHBOR_WIDTH = 2 * metrics.padding - NEIGHBOR_GAP;
/**
 * Space for the shadows of the cards, which the scroll view would cut off. A negative margin
 * compensates for it.
 */
const SHADOW_PADDING = 12;

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  cards: { flexGrow: 0, marginVertical: -SHADOW_PADDING },
  withNeighbors: { paddingHorizontal: NEIGHBOR_WIDTH / 2 },
  card: { flexGrow: 1, paddingHorizontal: NEIGHBOR_GAP / 2, paddingVertical: SHADOW_PADDING },
  pages: { height: '100%' },
});
