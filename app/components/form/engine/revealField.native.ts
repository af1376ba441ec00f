import type { ScrollView, View } from 'react-native';

/** Room above the field, so that one sees that the page goes on there. */
const MARGIN_ABOVE = 16;

/** Brings a field into view, with the error below it. */
export const revealField = (field: View | null, scroller: ScrollView | null | undefined): void => {
  const page = scroller?.getNativeScrollRef();
  if (field && page) {
    // The place on the whole page, however far it is scrolled.
    field.measureLayout(page, (_left, top) =>
      scroller?.scrollTo({ y: Math.max(0, top - MARGIN_ABOVE) }),
    );
  }
};
