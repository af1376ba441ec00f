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
  isOnInk?: boolean;
  /** Lies over the margins of the page around it. */
  isWide?: boolean;
  /** A single card has its dot, too. */
  hasDotAlways?: boolean;
}

/** Cards to swipe from one to the next, all of the same height, with a dot each. */
export const Carousel = ({ children, name, isOnInk, isWide, hasDotAlways = false }: Props) => {
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  return (
    <View style={[styles.carousel, isWide && styles.wide]}>
      <Pager ref={pager} hasCards onPage={setIndex}>
        {children}
      </Pager>
      {(children.length > 1 || (hasDotAlways && children.length > 0)) && (
        <PageDots
          {...{ name, index, isOnInk }}
          count={children.length}
          onTurn={(place) => pager.current?.goTo(place)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  carousel: { gap: 12 },
  wide: { marginHorizontal: -metrics.padding },
});
