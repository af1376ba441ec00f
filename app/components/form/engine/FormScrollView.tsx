import { createContext, type RefObject, useContext, useRef } from 'react';
import { Animated, ScrollView, type ScrollViewProps } from 'react-native';

const FormScrollContext = createContext<RefObject<ScrollView | null> | undefined>(undefined);

/** The scrolling part of the page on which a field stands, if it stands in a `FormScrollView`. */
export const useFormScrollRef = () => useContext(FormScrollContext);

interface Props extends ScrollViewProps {
  ref?: RefObject<ScrollView | null>;
  /** An `Animated.event` that something moves by. */
  onAnimatedScroll?: ScrollViewProps['onScroll'];
}

/**
 * The scrolling page of a form. The field in focus stays above the keyboard, and a refused submission scrolls to its
 * first error.
 */
export const FormScrollView = ({ ref, onAnimatedScroll, ...props }: Props) => {
  const ownRef = useRef<ScrollView>(null);
  const scroller = ref ?? ownRef;
  const Scroller = onAnimatedScroll ? Animated.ScrollView : ScrollView;
  return (
    <FormScrollContext value={scroller}>
      <Scroller
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        {...props}
        {...(onAnimatedScroll && { onScroll: onAnimatedScroll, scrollEventThrottle: 16 })}
        ref={scroller}
      />
    </FormScrollContext>
  );
};
