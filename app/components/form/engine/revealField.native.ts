/*
 * Scrolls to 16 points above a field's top, but not to a negative offset: a top of 200 gives 184,
 * a top of 10 gives 0.
 */
import type { ScrollView, View } from 'react-native';

const MARGIN_ABOVE = 16;

export const revealField = (
  field: View | null,
  scrollView: ScrollView | null | undefined,
): void => {
  const scrollNode = scrollView?.getNativeScrollRef();
  if (field && scrollNode) {
    // This position is independent of the scroll offset.
    field.measureLayout(scrollNode, (_left, top) =>
      scrollView?.scrollTo({ y: Math.max(0, top - MARGIN_ABOVE) }),
    );
  }
};
