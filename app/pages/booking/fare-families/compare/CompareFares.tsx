import { useRef, useState } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';

import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { FormScrollView } from '#/components/form/engine/FormScrollView';
import Pager, { type PagerHandle } from '#/components/layout/pager';
import { Page } from '#/components/page/Page';
import { useBottomPadding } from '#/components/page/useBottomPadding';
import { ScreenReaderAnnouncement, Text, useTranslations } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { colors, metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { getFareStyle } from '#/models/booking/brandedFareStyles';
import type { FareType } from '#/models/booking/fareTypes';
import { Gradient } from '#/platform/gradient';

import { getFaresToShow } from '../../shared/fares';
import { FareInfoCard, type FareInfoCardProps } from './FareInfoCard';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_COMPARE_FARES: Omit<FareInfoCardProps, 'family'>;
  }
}

const HEADERS = {
  COACH_EC: { fare: 'BASIC', picture: 'COMPARE_BASIC_FARE_BG' },
  COACH_CL: { fare: 'CLASSIC', picture: 'COMPARE_CLASSIC_FARE_BG' },
  COACH_QV: { fare: 'DAZAVI', picture: 'COMPARE_DAZAVI_FARE_BG' },
} as const satisfies Partial<Record<FareType, { fare: string; picture: ImageKey }>>;

const ALTIVA = { fare: 'ALTIVA', picture: 'COMPARE_ALTIVA_FARE_BG' } as const;

const getHeader = (family: FareType) =>
  family in HEADERS ? HEADERS[family as keyof typeof HEADERS] : ALTIVA;

/** Behind the last card lies the first one again. Android's lists end. */
const isCyclic = Platform.OS !== 'android';

interface CardNavigationProps {
  families: readonly FareType[];
  index: number;
  onPress: (index: number) => void;
}

/** Where somebody is among the cards, and the ways to those beside it. */
const CardNavigation = ({ families, index, onPress }: CardNavigationProps) => {
  const t = useTranslations();
  const renderArrow = (by: -1 | 1) => {
    const next = index + by;
    const round = (next + families.length) % families.length;
    const isEnd = !isCyclic && round !== next;
    return (
      <ButtonIcon
        icon={by > 0 ? 'ARROW_RIGHT' : 'ARROW_LEFT_2'}
        color={isEnd ? 'GREY_LIGHT' : 'QV_LIGHT_BLUE'}
        disabled={isEnd}
        accessibilityLabel={t(`NATIVE_COMPARE_FARES_${getHeader(families[round]!).fare}_TITLE`)}
        // After the last card the first one comes once more.
        onPress={() => onPress(by > 0 ? next : round)}
      />
    );
  };
  return (
    <View style={styles.places}>
      {renderArrow(-1)}
      {families.map((family, place) => (
        <View
          key={family}
          style={[styles.dot, place === index && { backgroundColor: getFareStyle(family).accent }]}
        />
      ))}
      {renderArrow(1)}
    </View>
  );
};

/** Lays the fares of a leg side by side, a card each. */
const CompareFares = ({ leg, fareTypeBenefits }: PropsOf<'BOOKING_COMPARE_FARES'>) => {
  const t = useTranslations();
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const endRoom = useBottomPadding();
  const families = getFaresToShow(leg)
    .map(({ family }) => family)
    .filter((family) => fareTypeBenefits[family]);
  const front = families[index];
  if (!front) return <Page />;

  const { fare, picture } = getHeader(front);
  const round = isCyclic ? [...families, families[0]!] : families;
  const rest = (place: number) => {
    setIndex(place % families.length);
    if (place === families.length) pager.current?.goTo(0, true);
  };
  const isLight = front === 'FIRST_FL' && leg.hasAllAltivaLightSegments();
  return (
    <Page padded={false} scrollable={false}>
      <FormScrollView bounces={false} contentContainerStyle={[styles.page, endRoom]}>
        <View style={styles.picture}>
          <Image
            accessible={false}
            source={images[isLight ? 'COMPARE_ALTIVA_LIGHT_FARE_BG' : picture]}
            style={styles.traveller}
          />
          <Gradient colors={FADE_COLORS} locations={[0, 0.4, 1]} style={styles.dusk} />
        </View>
        <ScreenReaderAnnouncement message={t(`NATIVE_COMPARE_FARES_${fare}_TITLE`)} />
        <View style={styles.head}>
          <Text variant="heading" tone="light">
            {t(`NATIVE_COMPARE_FARES_${fare}_TITLE`)}
          </Text>
          <Text variant="lead" tone="light">
            {t(`NATIVE_COMPARE_FARES_${fare}_SUBTITLE`)}
          </Text>
        </View>
        <Pager ref={pager} index={index} onPageChange={rest} hasCards>
          {round.map((family, place) => (
            <FareInfoCard key={place} {...{ family, leg, fareTypeBenefits }} />
          ))}
        </Pager>
        <CardNavigation
          families={families}
          index={index}
          onPress={(place) => pager.current?.goTo(place)}
        />
      </FormScrollView>
    </Page>
  );
};

CompareFares.navigatorOptions = createTopBar({
  title: 'NATIVE_COMPARE_FARES_TITLE',
  showClose: true,
});

const { width, scale } = metrics;
const IMAGE_HEIGHT = scale(200);
const FADE_COLORS = ['rgba(12, 31, 63, 0)', 'rgba(12, 31, 63, 0.7)', colors.QV_BRAND_BLUE] as const;

const styles = StyleSheet.create({
  page: { gap: 16 },
  picture: { position: 'absolute', width: '100%', height: IMAGE_HEIGHT, overflow: 'hidden' },
  // Of the whole picture, who sits there.
  traveller: { width, height: (width * 660) / 390, top: -width * 0.42 },
  dusk: { position: 'absolute', bottom: 0, width: '100%', height: 130 },
  // The cards begin at the foot of the picture.
  head: { minHeight: IMAGE_HEIGHT - 32, justifyContent: 'flex-end', paddingHorizontal: 16 },
  places: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.GREY_MEDIUM },
});

export default CompareFares;
