import { type ReactNode, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { PageDots } from './PageDots';
import Pager, { type PagerHandle } from './Pager';

interface Props {
  /** One card each. */
  children: readonly ReactNode[];
  /** What the cards show. */
  name?: string;
  isOnInk?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Cards to swipe from one to the next, all of the same height, with a dot each. */
export const Carousel = ({ children, name, isOnInk, style }: Props) => {
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  return (
    <View style={[styles.carousel, style]}>
      <Pager ref={pager} hasCards onPage={setIndex}>
        {children}
      </Pager>
      {children.length > 1 && (
        <PageDots
          {...{ name, index, isOnInk }}
          count={children.length}
          onTurn={(place) => pager.current?.goTo(place)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ carousel: { gap: 12 } });
