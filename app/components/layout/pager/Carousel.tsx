/*
 * Shows its children as pages with dots below them. The pager decides which page is current: a
 * press on the dots asks it to move through the ref, and the dots follow once it reports the page
 * through `onPageChange`.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { metrics } from '#/config/theme';

import { PageDots } from './PageDots';
import Pager, { type PagerHandle } from './Pager';

interface Props {
  children: readonly ReactNode[];
  name?: string;
  isOnDark?: boolean;
  isFullBleed?: boolean;
  /**
   * Shows the dot of a single page too, which is left out otherwise. Without pages there are no
   * dots in either case.
   */
  alwaysShowsDots?: boolean;
}

export const Carousel = ({
  children,
  name,
  isOnDark,
  isFullBleed,
  alwaysShowsDots = false,
}: Props) => {
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  return (
    <View style={[styles.carousel, isFullBleed && styles.wide]}>
      {(children.length > 1 || (alwaysShowsDots && children.length > 0)) && (
        <PageDots
          {...{ name, index, isOnDark }}
          count={children.length}
          onPageChange={(newIndex) => pager.current?.goTo(newIndex)}
        />
      )}
      <Pager ref={pager} hasCards onPageChange={setIndex}>
        {children}
      </Pager>
    </View>
  );
};

/**
 * `wide` cancels the horizontal page padding, so it suits a parent that has exactly this padding.
 */
const styles = StyleSheet.create({
  // The dots are below the pages, but screen readers read them first: they say how many pages follow.
  carousel: { flexDirection: 'column-reverse', gap: 12 },
  wide: { marginHorizontal: -metrics.padding },
});
