import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import Touchable from '#/components/controls/touchable/Touchable';
import Pager, { type PagerHandle } from '#/components/layout/pager';
import { FreezeWhenCovered } from '#/components/page/FreezeWhenCovered';
import { useTranslations } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import { colors, metrics } from '#/config/theme';

import { SlideInView } from './SlideInView';
import { COLLAPSED_SCALE, FareDetails } from './FareDetails';
import { exploredFamilies } from './fareFamilies';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_EXPLORE_FARES: NoProps;
  }
}

interface DotsProps {
  index: number;
  onPress: (index: number) => void;
}

/** Where somebody is among the cards; a press leads to another one. */
const Dots = ({ index, onPress }: DotsProps) => {
  const t = useTranslations();
  return (
    <View style={[styles.dots, { bottom: useSafeAreaInsets().bottom }]}>
      {exploredFamilies.map(({ name }, place) => (
        <Touchable
          key={name}
          aria-current={place === index}
          aria-label={t(name)}
          onPress={() => onPress(place)}
          style={styles.dotArea}
        >
          <View style={[styles.dot, place === index && styles.currentDot]} />
        </Touchable>
      ))}
    </View>
  );
};

/** So much of each following card shows beside the one before it. */
const STEP = 9;

/** The edges of the next cards, which lie behind the one in view. */
const CardsBehind = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, place) => (
    <View
      key={place}
      style={[
        styles.behind,
        {
          opacity: 0.6 / (count - place),
          transform: [{ translateX: (count - place) * STEP }, { scale: COLLAPSED_SCALE }],
        },
      ]}
    />
  ));

/** The screen BOOKING_EXPLORE_FARES: what each fare family is like, a card each, on the family's colour. */
const ExploreFares = () => {
  const { top } = useSafeAreaInsets();
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const [openCard, setOpenCard] = useState<number>();
  const isOpen = openCard !== undefined;
  const [position] = useState(() => new Animated.Value(0));
  const backgroundColor = position.interpolate({
    inputRange: exploredFamilies.map((_family, place) => place),
    outputRange: exploredFamilies.map(({ color }) => colors[color]),
    extrapolate: 'clamp',
  });
  return (
    <FreezeWhenCovered>
      <Animated.View style={[styles.page, { backgroundColor }]}>
        <SlideInView>
          {!isOpen && <CardsBehind count={Math.min(2, exploredFamilies.length - 1 - index)} />}
          <Pager
            ref={pager}
            index={index}
            isLocked={isOpen}
            onPositionChange={(place) => position.setValue(place)}
            onPageChange={setIndex}
          >
            {exploredFamilies.map((family, place) => (
              <FareDetails
                key={family.name}
                family={family}
                isOpen={place === openCard}
                onToggle={() => setOpenCard(isOpen ? undefined : place)}
                top={top + metrics.navHeight}
              />
            ))}
          </Pager>
        </SlideInView>
        {!isOpen && <Dots index={index} onPress={(place) => pager.current?.goTo(place)} />}
      </Animated.View>
    </FreezeWhenCovered>
  );
};

ExploreFares.navigatorStyle = {
  drawUnderNavBar: true,
  navBarTransparent: true,
  statusBarColor: colors.TRANSPARENT,
};
ExploreFares.navigatorOptions = createTopBar({
  title: 'NATIVE_BOOK_A_FLIGHT_EXPLORE_FARES_PAGE_TITLE',
  showClose: true,
});

export default ExploreFares;

const styles = StyleSheet.create({
  page: { flex: 1 },
  behind: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    borderRadius: 16,
    backgroundColor: colors.WHITE,
  },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  dotArea: { alignItems: 'center', justifyContent: 'center', width: 32, height: 44 },
  dot: { width: 8, height: 8, borderWidth: 1, borderRadius: 4, borderColor: colors.WHITE },
  currentDot: { backgroundColor: colors.WHITE },
});
