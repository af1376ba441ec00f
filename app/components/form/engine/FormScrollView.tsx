import { createContext, type RefObject, useContext, useRef } from 'react';
import { Animated, ScrollView, type ScrollViewProps } from 'react-native';

const ScrollerContext = createContext<RefObject<ScrollView | null> | undefined>(undefined);

/** The scrolling part of the page on which a field stands, if it stands in a `FormScrollView`. */
export const useFormScroller = () => useContext(ScrollerContext);

interface Props extends ScrollViewProps {
  ref?: RefObject<ScrollView | null>;
  /** An `Animated.event` that something moves by. */
  onFollow?: ScrollViewProps['onScroll'];
}

/**
 * The scrolling page of a form. The field in focus stays above the keyboard, and a refused submission scrolls to its
 * first error.
 */
export const FormScrollView = ({ ref, onFollow, ...props }: Props) => {
  const ownRef = useRef<ScrollView>(null);
  const scroller = ref ?? ownRef;
  const Scroller = onFollow ? Animated.ScrollView : ScrollView;
  return (
    <ScrollerContext value={scroller}>
      <Scroller
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        {...props}
        {...(onFollow && { onScroll: onFollow, scrollEventThrottle: 16 })}
        ref={scroller}
      />
    </ScrollerContext>
  );
};
