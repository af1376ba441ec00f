import { type RefObject, useRef } from 'react';
import type { FlatList } from 'react-native';

import { useStableCallback } from '#/components/page/useStableCallback';

interface Row {
  index: number;
  viewOffset?: number;
  viewPosition?: number;
}

/**
 * Scrolls to a row. A list knows the position of a row only once it has rendered all rows above it.
 * Until then, this scrolls near the row, and again each time that the list has rendered more rows.
 */
export const useScrollToRow = <Item>(list: RefObject<FlatList<Item> | null>) => {
  const target = useRef<Row>(undefined);
  const hasArrived = useRef(true);
  const scrollTo = (row: Row) => {
    target.current = row;
    hasArrived.current = true;
    list.current?.scrollToIndex(row);
  };
  return {
    scrollTo,
    continueScrolling: () => {
      if (target.current && !hasArrived.current) scrollTo(target.current);
    },
    scrollNear: useStableCallback((row: { index: number; averageItemLength: number }) => {
      hasArrived.current = false;
      list.current?.scrollToOffset({ offset: row.index * row.averageItemLength });
    }),
  };
};
