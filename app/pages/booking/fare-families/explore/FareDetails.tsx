import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  Image,
  type LayoutChangeEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { useSelector } from 'react-redux';

import Icon from '#/components/controls/icon/Icon';
import Link from '#/components/controls/link/Link';
import Touchable from '#/components/controls/touchable/Touchable';
import { useTransitionValue } from '#/components/page/motion/useTransitionValue';
import { useBottomPadding } from '#/components/page/useBottomPadding';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import { MARKETS } from '#/models/cart/markets';
import type { RootState } from '#/store/asyncActions';

import type { ExploredFamily } from './fareFamilies';

const EXPAND_DURATION_MS = 300;
const BUTTON_SIZE = 56;

const useBenefits = ({ benefits }: ExploredFamily) => {
  const t = useTranslations();
  const market = useSelector(({ booking }: RootState) => booking.detailedFares?.market);
  return benefits.map(({ icon, text }) => {
    const isDomestic = text === 'NATIVE_FARE_BENEFITS_BASIC_2' && market === MARKETS.DOMESTIC;
    return { icon, text: t(isDomestic ? 'NATIVE_FARE_BENEFITS_BASIC_2_DOMESTIC' : text) };
  });
};

const Details = ({ family }: { family: ExploredFamily }) => {
  const t = useTranslations();
  const color = colors[family.color];
  return (
    <View style={styles.details}>
      <Text variant="lead">{t(family.description)}</Text>
      <Text level={3} variant="title">
        {t('NATIVE_BOOK_A_FLIGHT_EXPLORE_FARES_BENEFITS')}
      </Text>
      {useBenefits(family).map(({ icon, text }) => (
        <View key={text} style={styles.benefit}>
          <View style={[styles.circle, { borderColor: color }]}>
            <Icon color={family.color} lineHeight={24} name={icon} size={24} />
          </View>
          <Text style={styles.benefitText}>{text}</Text>
        </View>
      ))}
      <Link
        onPress={() =>
          NavigationService.showModal({
            screen: ScreenNames.BOOKING_FARES_TERMS,
            passProps: { fareName: family.fareName },
          })
        }
        underline
      >
        {t('NATIVE_BOOK_A_FLIGHT_EXPLORE_FARES_TERMS')}
      </Link>
    </View>
  );
};

export const COLLAPSED_SCALE = 0.86;

interface Props {
  family: ExploredFamily;
  isOpen: boolean;
  onToggle: () => void;
  top: number;
}

export const FareDetails = ({ family, isOpen, onToggle, top }: Props) => {
  const t = useTranslations();
  const scrollRef = useRef<ScrollView>(null);
  const bottomPadding = useBottomPadding();
  const [height, setHeight] = useState(0);
  const [headerHeight, setHeaderHeight] = useState(0);
  const growth = useTransitionValue(isOpen ? 1 : 0, {
    duration: EXPAND_DURATION_MS,
    affectsLayout: true,
  });
  useEffect(() => scrollRef.current?.scrollTo({ y: 0, animated: false }), [isOpen]);

  const interpolateGrowth = (closed: number, open: number) =>
    growth.interpolate({ inputRange: [0, 1], outputRange: [closed, open] });
  const measureHeight = (set: (size: number) => void) => (event: LayoutChangeEvent) =>
    set(event.nativeEvent.layout.height);
  const name = t('NATIVE_FARE_TITLE_OF', { fare: t(family.name) });
  const imageHeight = interpolateGrowth(height - headerHeight, top + BUTTON_SIZE / 2);

  return (
    <Animated.View
      onLayout={measureHeight(setHeight)}
      style={[
        styles.card,
        {
          borderRadius: interpolateGrowth(16, 0),
          transform: [{ scale: interpolateGrowth(COLLAPSED_SCALE, 1) }],
        },
      ]}
    >
      <ScrollView ref={scrollRef} contentContainerStyle={bottomPadding} scrollEnabled={isOpen}>
        <Animated.View style={{ height: imageHeight }} />
        <View onLayout={measureHeight(setHeaderHeight)} style={styles.header}>
          <Icon color={family.color} lineHeight={42} name={family.icon} size={42} />
          <Text level={2} variant="display">
            {name}
          </Text>
          <Text tone="secondary" variant="lead">
            {t(family.intro)}
          </Text>
        </View>
        {isOpen && <Details family={family} />}
      </ScrollView>
      <Animated.View style={[styles.imageFrame, { height: imageHeight }]}>
        <Touchable
          aria-hidden
          focusable={false}
          onPress={onToggle}
          onPressOpacity={1}
          style={styles.fill}
        >
          <Animated.View style={[styles.fill, { opacity: interpolateGrowth(1, 0.5) }]}>
            <Image resizeMode="cover" source={images[family.image]} style={styles.image} />
          </Animated.View>
        </Touchable>
      </Animated.View>
      <Animated.View
        style={[
          styles.button,
          { top: interpolateGrowth(height - headerHeight - BUTTON_SIZE / 2, top) },
        ]}
      >
        <Touchable
          aria-expanded={isOpen}
          aria-label={name}
          onPress={onToggle}
          style={[styles.toggle, { backgroundColor: colors[family.color] }]}
        >
          <Icon
            color="WHITE"
            lineHeight={14}
            name="ARROW_LEFT_1"
            size={14}
            style={{ transform: [{ rotate: isOpen ? '-90deg' : '90deg' }] }}
          />
        </Touchable>
      </Animated.View>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  card: { flex: 1, overflow: 'hidden', backgroundColor: colors.WHITE },
  fill: { flex: 1 },
  header: { gap: 8, padding: 24, paddingTop: 32 },
  imageFrame: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    backgroundColor: colors.BLACK,
  },
  image: { width: '100%', height: '100%' },
  button: { position: 'absolute', right: 20 },
  toggle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
  },
  details: { gap: 16, paddingHorizontal: 24, paddingBottom: metrics.padding },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  benefitText: { flex: 1 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 54,
    height: 54,
    borderWidth: 1,
    borderRadius: 27,
  },
});
