import { createContext, type RefObject, useContext, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

const ScrollerContext = createContext<RefObject<ScrollView | null> | undefined>(undefined);

/** The scrolling part of the page on which a field stands, if it stands in a `FormScrollView`. */
export const useFormScroller = () => useContext(ScrollerContext);

interface Props extends ScrollViewProps {
  ref?: RefObject<ScrollView | null>;
}

/**
 * The scrolling page of a form. The field in focus stays above the keyboard, and a refused submission scrolls to its
 * first error.
 */
export const FormScrollView = ({ ref, ...props }: Props) => {
  const ownRef = useRef<ScrollView>(null);
  const scroller = ref ?? ownRef;
  return (
    <ScrollerContext value={scroller}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        {...props}
        ref={scroller}
      />
    </ScrollerContext>
  );
};
