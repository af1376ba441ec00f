import { type RefObject, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import type { ScrollView, View } from 'react-native';

import type { CollapsingHeader } from '#/components/page/CollapsingHeader';

import type { FareSelectionState } from './useFareSelection';

const MARGIN_ABOVE = 12;

interface PressedView {
  view: View;
  pressedY: number;
}

const getY = (view: View): number => view.getBoundingClientRect().top;

const getScrollOffset = (scrollView: ScrollView | null): number =>
  scrollView?.getNativeScrollRef()?.scrollTop ?? 0;

interface Options {
  scrollRef: RefObject<ScrollView | null>;
  collapsingHeader: CollapsingHeader;
  choice: Pick<FareSelectionState, 'openLeg' | 'selectedFare'>;
}

/**
 * Scrolls the opened flight or fare to the lower edge of the collapsed header. First it corrects
 * the scroll position, so that the pressed element does not jump when content above it closes.
 */
export const useScrollToOpened = ({
  scrollRef,
  collapsingHeader,
  choice: { openLeg, selectedFare },
}: Options) => {
  const contentTopRef = useRef<View>(null);
  const pressed = useRef<PressedView>(undefined);
  const shrinkDistance = collapsingHeader.height - collapsingHeader.minHeight;
  useLayoutEffect(() => {
    if (!pressed.current || !contentTopRef.current) return;
    const { view, pressedY } = pressed.current;
    pressed.current = undefined;
    const { current } = scrollRef;
    const y = getY(view);
    const offsetInContent = y - getY(contentTopRef.current);
    current?.scrollTo({ y: getScrollOffset(current) + y - pressedY, animated: false });
    current?.scrollTo({ y: offsetInContent + shrinkDistance - MARGIN_ABOVE });
  }, [openLeg, selectedFare, shrinkDistance, scrollRef]);
  const rememberPressed = useCallback(
    (view: View | null) => {
      if (!view) return;
      // Stops a scroll animation that is still running.
      const { current } = scrollRef;
      current?.scrollTo({ y: getScrollOffset(current), animated: false });
      pressed.current = { view, pressedY: getY(view) };
    },
    [scrollRef],
  );
  return useMemo(() => ({ contentTopRef, rememberPressed }), [rememberPressed]);
};

export type ScrollToOpened = ReturnType<typeof useScrollToOpened>;
