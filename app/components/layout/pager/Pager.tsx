import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';

import { PagerPage } from './PagerPage';

import { isMotionReduced } from '#/platform/motion';

export interface PagerHandle {
  /** Moves there, or is there at once when pages have come or gone. */
  goTo(index: number, isAtOnce?: boolean): void;
}

interface Props {
  ref?: Ref<PagerHandle>;
  /** One page each, as wide as the window. */
  children: readonly ReactNode[];
  /** The page in view, where those beside it are not to be reached. */
  index?: number;
  /** The page that has come to rest. */
  onPage: (index: number) => void;
  /** Where the pages stand between two rests: 0.5 is halfway from the first to the second. */
  onMove?: (position: number) => void;
}

/** A browser does not tell when a swipe is over. */
const REST_TIME = 100;

/** Pages side by side that snap into place. */
const Pager = ({ ref, children, index: current, onPage, onMove }: Props) => {
  const { width } = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(resting.current), []);

  useImperativeHandle(ref, () => ({
    goTo: (index, isAtOnce = false) =>
      scroller.current?.scrollTo({
        x: index * width,
        animated: !isAtOnce && !isMotionReduced(),
      }),
  }));

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const position = nativeEvent.contentOffset.x / width;
    onMove?.(position);
    clearTimeout(resting.current);
    resting.current = setTimeout(() => onPage(Math.round(position)), REST_TIME);
  };

  return (
    <ScrollView
      ref={scroller}
      horizontal
      keyboardShouldPersistTaps="handled"
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
      style={styles.scroller}
      contentContainerStyle={styles.pages}
      testID="PAGER"
    >
      {children.map((page, index) => (
        <PagerPage key={index} isAside={current !== undefined && current !== index} width={width}>
          {page}
        </PagerPage>
      ))}
    </ScrollView>
  );
};

export default Pager;

const styles = StyleSheet.create({ scroller: { flex: 1 }, pages: { height: '100%' } });
