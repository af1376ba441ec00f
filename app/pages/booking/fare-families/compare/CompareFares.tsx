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
  COACH_EC: { fare: 'BASIC', image: 'COMPARE_BASIC_FARE_BG' },
  COACH_CL: { fare: 'CLASSIC', image: 'COMPARE_CLASSIC_FARE_BG' },
  COACH_QV: { fare: 'DAZAVI', image: 'COMPARE_DAZAVI_FARE_BG' },
} as const satisfies Partial<Record<FareType, { fare: string; image: ImageKey }>>;

const ALTIVA = { fare: 'ALTIVA', image: 'COMPARE_ALTIVA_FARE_BG' } as const;

const getHeader = (family: FareType) =>
  family in HEADERS ? HEADERS[family as keyof typeof HEADERS] : ALTIVA;

/** After the last card the first one follows again. Android's pager does not support that. */
const isCyclic = Platform.OS !== 'android';

interface CardNavigationProps {
  families: readonly FareType[];
  index: number;
  onPress: (index: number) => void;
}

const CardNavigation = ({ families, index, onPress }: CardNavigationProps) => {
  const t = useTranslations();
  const renderArrow = (step: -1 | 1) => {
    const next = index + step;
    const targetIndex = (next + families.length) % families.length;
    const isEnd = !isCyclic && targetIndex !== next;
    return (
      <ButtonIcon
        icon={step > 0 ? 'ARROW_RIGHT' : 'ARROW_LEFT_2'}
        color={isEnd ? 'GREY_LIGHT' : 'QV_LIGHT_BLUE'}
        disabled={isEnd}
        accessibilityLabel={t(
          `NATIVE_COMPARE_FARES_${getHeader(families[targetIndex]!).fare}_TITLE`,
        )}
        // Behind the last card, the pager contains the first one again.
        onPress={() => onPress(step > 0 ? next : targetIndex)}
      />
    );
  };
  return (
    <View style={styles.navigation}>
      {renderArrow(-1)}
      {families.map((family, dotIndex) => (
        <View
          key={family}
          style={[
            styles.dot,
            dotIndex === index && { backgroundColor: getFareStyle(family).accent },
          ]}
        />
      ))}
      {renderArrow(1)}
    </View>
  );
};

const CompareFares = ({ leg, fareTypeBenefits }: PropsOf<'BOOKING_COMPARE_FARES'>) => {
  const t = useTranslations();
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const bottomPadding = useBottomPadding();
  const families = getFaresToShow(leg)
    .map(({ family }) => family)
    .filter((family) => fareTypeBenefits[family]);
  const currentFamily = families[index];
  if (!currentFamily) return <Page />;

  const { fare, image } = getHeader(currentFamily);
  const cards = isCyclic ? [...families, families[0]!] : families;
  const handlePageChange = (page: number) => {
    setIndex(page % families.length);
    if (page === families.length) pager.current?.goTo(0, { animated: false });
  };
  const isLight = currentFamily === 'FIRST_FL' && leg.hasAllAltivaLightSegments();
  return (
    <Page padded={false} scrollable={false}>
      <FormScrollView bounces={false} contentContainerStyle={[styles.page, bottomPadding]}>
        <View style={styles.imageFrame}>
          <Image
            accessible={false}
            source={images[isLight ? 'COMPARE_ALTIVA_LIGHT_FARE_BG' : image]}
            style={styles.passengerImage}
          />
          <Gradient colors={FADE_COLORS} locations={[0, 0.4, 1]} style={styles.gradient} />
        </View>
        <ScreenReaderAnnouncement message={t(`NATIVE_COMPARE_FARES_${fare}_TITLE`)} />
        <View style={styles.header}>
          <Text variant="heading" tone="inverse">
            {t(`NATIVE_COMPARE_FARES_${fare}_TITLE`)}
          </Text>
          <Text variant="lead" tone="inverse">
            {t(`NATIVE_COMPARE_FARES_${fare}_SUBTITLE`)}
          </Text>
        </View>
        <Pager ref={pager} index={index} onPageChange={handlePageChange} hasCards>
          {cards.map((family, cardIndex) => (
            <FareInfoCard key={cardIndex} {...{ family, leg, fareTypeBenefits }} />
          ))}
        </Pager>
        <CardNavigation
          families={families}
          index={index}
          onPress={(page) => pager.current?.goTo(page)}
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
  imageFrame: { position: 'absolute', width: '100%', height: IMAGE_HEIGHT, overflow: 'hidden' },
  passengerImage: { width, height: (width * 660) / 390, top: -width * 0.42 },
  gradient: { position: 'absolute', bottom: 0, width: '100%', height: 130 },
  header: { minHeight: IMAGE_HEIGHT - 32, justifyContent: 'flex-end', paddingHorizontal: 16 },
  navigation: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.GREY_MEDIUM },
});

export default CompareFares;
