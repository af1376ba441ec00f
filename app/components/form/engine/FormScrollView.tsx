/*
 * Renders a scroll view and shares its ref through a context, so that a field anywhere inside can
 * reach the scroll view without a prop being passed down. Outside of it, the hook returns
 * undefined.
 */
import { createContext, type RefObject, useContext, useRef } from 'react';
import { Animated, ScrollView, type ScrollViewProps } from 'react-native';

const FormScrollContext = createContext<RefObject<ScrollView | null> | undefined>(undefined);

export const useFormScrollRef = () => useContext(FormScrollContext);

interface Props extends ScrollViewProps {
  ref?: RefObject<ScrollView | null>;
  onAnimatedScroll?: ScrollViewProps['onScroll'];
}

export const FormScrollView = ({ ref, onAnimatedScroll, ...props }: Props) => {
  const localRef = useRef<ScrollView>(null);
  // The parent's ref wins, and the local one keeps the context filled without it.
  const scrollRef = ref ?? localRef;
  // A scroll event bound to the native driver needs the animated variant of the component.
  const ScrollComponent = onAnimatedScroll ? Animated.ScrollView : ScrollView;
  return (
    <FormScrollContext value={scrollRef}>
      <ScrollComponent
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        {...props}
        {...(onAnimatedScroll && { onScroll: onAnimatedScroll, scrollEventThrottle: 16 })}
        ref={scrollRef}
      />
    </FormScrollContext>
  );
};
