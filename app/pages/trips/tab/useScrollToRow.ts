import { type RefObject, useRef } from 'react';
import type { FlatList } from 'react-native';

import { useStableCallback } from '#/components/page/useStableCallback';

interface Row {
  index: number;
  viewOffset?: number;
  viewPosition?: number;
}

/**
 * Brings a row into view. A list knows where a row stands only once it has drawn all rows above: until then it comes
 * near, and goes on each time that it has drawn some more.
 */
export const useScrollToRow = <Item>(list: RefObject<FlatList<Item> | null>) => {
  const goal = useRef<Row>(undefined);
  const isThere = useRef(true);
  const scrollTo = (row: Row) => {
    goal.current = row;
    isThere.current = true;
    list.current?.scrollToIndex(row);
  };
  return {
    scrollTo,
    /** For `onContentSizeChange`. */
    continueScrolling: () => {
      if (goal.current && !isThere.current) scrollTo(goal.current);
    },
    /** For `onScrollToIndexFailed`. */
    scrollNear: useStableCallback((row: { index: number; averageItemLength: number }) => {
      isThere.current = false;
      list.current?.scrollToOffset({ offset: row.index * row.averageItemLength });
    }),
  };
};
