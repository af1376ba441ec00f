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

const Dots = ({ index, onPress }: DotsProps) => {
  const t = useTranslations();
  return (
    <View style={[styles.dots, { bottom: useSafeAreaInsets().bottom }]}>
      {exploredFamilies.map(({ name }, cardIndex) => (
        <Touchable
          key={name}
          aria-current={cardIndex === index}
          aria-label={t(name)}
          onPress={() => onPress(cardIndex)}
          style={styles.dotArea}
        >
          <View style={[styles.dot, cardIndex === index && styles.currentDot]} />
        </Touchable>
      ))}
    </View>
  );
};

const CARD_OFFSET = 9;

const CardsBehind = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, cardIndex) => (
    <View
      key={cardIndex}
      style={[
        styles.cardBehind,
        {
          opacity: 0.6 / (count - cardIndex),
          transform: [
            { translateX: (count - cardIndex) * CARD_OFFSET },
            { scale: COLLAPSED_SCALE },
          ],
        },
      ]}
    />
  ));

const ExploreFares = () => {
  const { top } = useSafeAreaInsets();
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const [openCard, setOpenCard] = useState<number>();
  const isOpen = openCard !== undefined;
  const [position] = useState(() => new Animated.Value(0));
  const backgroundColor = position.interpolate({
    inputRange: exploredFamilies.map((_family, cardIndex) => cardIndex),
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
            onPositionChange={(newPosition) => position.setValue(newPosition)}
            onPageChange={setIndex}
          >
            {exploredFamilies.map((family, cardIndex) => (
              <FareDetails
                key={family.name}
                family={family}
                isOpen={cardIndex === openCard}
                onToggle={() => setOpenCard(isOpen ? undefined : cardIndex)}
                top={top + metrics.navHeight}
              />
            ))}
          </Pager>
        </SlideInView>
        {!isOpen && <Dots index={index} onPress={(cardIndex) => pager.current?.goTo(cardIndex)} />}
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
  cardBehind: {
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
