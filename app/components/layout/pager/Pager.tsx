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
  /** Moves there, or is there at once when pages have come or gone. */
  goTo(index: number, isAtOnce?: boolean): void;
  /** Moves there with the keyboard, and with who listens: the page has been asked for. */
  goToAndFocus(index: number): void;
}

interface Props {
  ref?: Ref<PagerHandle>;
  /** One page each. */
  children: readonly ReactNode[];
  /** The page in view, where those beside it are not to be reached. */
  index?: number;
  /** What lies here. It makes the arrow keys turn the pages, where no tabs lead to them. */
  name?: string;
  /** The page that has come to rest. */
  onPageChange: (index: number) => void;
  /** Where the pages stand between two rests: 0.5 is halfway from the first to the second. */
  onPositionChange?: (position: number) => void;
  /**
   * The pages are cards in line with what stands above and below them, and the edges of their neighbours show. The
   * pager is then as high as the highest. Otherwise pages are as large as the pager, and it fills its place.
   */
  hasCards?: boolean;
  /** The edges of the neighbours show, and pages keep half of `NEIGHBOR_GAP` free at their sides. */
  showsNeighbors?: boolean;
  /** The pages lie below one another, each as high as this. */
  itemHeight?: number;
  /** Nobody can swipe. */
  isLocked?: boolean;
}

/** A browser does not tell when a swipe is over. */
const SCROLL_END_DELAY_MS = 100;

/** Pages that snap into place, side by side or below one another. One flick moves one page. */
const Pager = (props: Props) => {
  const { ref, children, index: current, name, onPageChange, onPositionChange } = props;
  const { hasCards = false, showsNeighbors = hasCards, itemHeight, isLocked } = props;
  const windowSize = useWindowDimensions();
  const [width, setWidth] = useState(windowSize.width);
  const scroller = useRef<ScrollView>(null);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(resting.current), []);

  const isVertical = itemHeight !== undefined;
  const size = itemHeight ?? (showsNeighbors ? width - NEIGHBOR_WIDTH : width);
  const snap = getSnapProps(isVertical, showsNeighbors ? size : undefined);
  // Nobody waits for pages that are out of sight.
  const areAllDrawn = useDeferredValue(true, hasCards);

  const goTo = (index: number, isAtOnce = false) =>
    scroller.current?.scrollTo({
      [isVertical ? 'y' : 'x']: index * size,
      animated: !isAtOnce && !isMotionReduced(),
    });
  const pages = useRef<(View | null)[]>([]);
  const awaited = useRef<number>(undefined);
  const goToAndFocus = (index: number) => {
    awaited.current = index === current ? undefined : index;
    goTo(index);
  };
  // Until it is in view nothing in it can be reached.
  useEffect(() => {
    if (current === undefined || current !== awaited.current) return;
    awaited.current = undefined;
    void waitForPaint().then(() => focusOn(pages.current[current] ?? null));
  }, [current]);
  useImperativeHandle(ref, () => ({ goTo, goToAndFocus }));

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const position = nativeEvent.contentOffset[isVertical ? 'y' : 'x'] / size;
    onPositionChange?.(position);
    clearTimeout(resting.current);
    resting.current = setTimeout(() => onPageChange(Math.round(position)), SCROLL_END_DELAY_MS);
  };

  return (
    <ScrollView
      ref={scroller}
      horizontal={!isVertical}
      keyboardShouldPersistTaps="handled"
      scrollEnabled={!isLocked}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || windowSize.width)}
      {...(name && { role: 'group', 'aria-label': name, tabIndex: 0 })}
      {...snap}
      style={[hasCards ? styles.low : styles.scroller, snap.style]}
      contentContainerStyle={[
        showsNeighbors && styles.neighbours,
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
          {(areAllDrawn || index === (current ?? 0)) &&
            (hasCards ? (
              <View ref={(view) => void (pages.current[index] = view)} style={styles.card}>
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

/** Between two pages whose edges both show. */
export const NEIGHBOR_GAP = 8;
/** So much of the pager is left to the neighbours of a card, at both sides together. */
const NEIGHBOR_WIDTH = 2 * metrics.padding - NEIGHBOR_GAP;
/** Keeps the cards' shadows whole, and takes no place. */
const SHADOW = 12;

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  low: { flexGrow: 0, marginVertical: -SHADOW },
  neighbours: { paddingHorizontal: NEIGHBOR_WIDTH / 2 },
  card: { flexGrow: 1, paddingHorizontal: NEIGHBOR_GAP / 2, paddingVertical: SHADOW },
  pages: { height: '100%' },
});
