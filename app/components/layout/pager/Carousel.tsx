import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { metrics } from '#/config/theme';

import { PageDots } from './PageDots';
import Pager, { type PagerHandle } from './Pager';

interface Props {
  /** One card each. */
  children: readonly ReactNode[];
  /** What the cards show. */
  name?: string;
  isOnDark?: boolean;
  /** Lies over the margins of the page around it. */
  isFullBleed?: boolean;
  /** A single card has its dot, too. */
  alwaysShowsDots?: boolean;
}

/** Cards to swipe from one to the next, all of the same height, with a dot each. */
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
      <Pager ref={pager} hasCards onPageChange={setIndex}>
        {children}
      </Pager>
      {(children.length > 1 || (alwaysShowsDots && children.length > 0)) && (
        <PageDots
          {...{ name, index, isOnDark }}
          count={children.length}
          onPageChange={(place) => pager.current?.goTo(place)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  carousel: { gap: 12 },
  wide: { marginHorizontal: -metrics.padding },
});
