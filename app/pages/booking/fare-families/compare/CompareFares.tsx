import { useRef, useState } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';

import { ButtonIcon } from '#/components/controls/button-icon';
import { FormScrollView } from '#/components/form/engine/FormScrollView';
import Pager, { type PagerHandle } from '#/components/layout/pager';
import { Page } from '#/components/page/Page';
import { useEndRoom } from '#/components/page/useEndRoom';
import { Said, Text, useTexts } from '#/components/text';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import { colors, metrics } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { getFareLook } from '#/models/booking/brandedFareLooks';
import type { FareType } from '#/models/booking/fareTypes';
import { Gradient } from '#/platform/gradient';

import { getFaresToShow } from '../../shared/fares';
import { FareInfoCard, type FareInfoCardProps } from './FareInfoCard';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_COMPARE_FARES: Omit<FareInfoCardProps, 'family'>;
  }
}

const HEADS = {
  COACH_EC: { fare: 'BASIC', picture: 'COMPARE_BASIC_FARE_BG' },
  COACH_CL: { fare: 'CLASSIC', picture: 'COMPARE_CLASSIC_FARE_BG' },
  COACH_QV: { fare: 'DAZAVI', picture: 'COMPARE_DAZAVI_FARE_BG' },
} as const satisfies Partial<Record<FareType, { fare: string; picture: ImageKey }>>;

const ALTIVA = { fare: 'ALTIVA', picture: 'COMPARE_ALTIVA_FARE_BG' } as const;

const getHead = (family: FareType) =>
  family in HEADS ? HEADS[family as keyof typeof HEADS] : ALTIVA;

/** Behind the last card lies the first one again. Android's lists end. */
const goesRound = Platform.OS !== 'android';

interface PlacesProps {
  families: readonly FareType[];
  index: number;
  onPress: (index: number) => void;
}

/** Where somebody is among the cards, and the ways to those beside it. */
const Places = ({ families, index, onPress }: PlacesProps) => {
  const t = useTexts();
  const renderArrow = (by: -1 | 1) => {
    const next = index + by;
    const round = (next + families.length) % families.length;
    const isEnd = !goesRound && round !== next;
    return (
      <ButtonIcon
        icon={by > 0 ? 'ARROW_RIGHT' : 'ARROW_LEFT_2'}
        color={isEnd ? 'GREY_LIGHT' : 'QV_LIGHT_BLUE'}
        disabled={isEnd}
        accessibilityLabel={t(`NATIVE_COMPARE_FARES_${getHead(families[round]!).fare}_TITLE`)}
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
          style={[styles.dot, place === index && { backgroundColor: getFareLook(family).accent }]}
        />
      ))}
      {renderArrow(1)}
    </View>
  );
};

/** Lays the fares of a leg side by side, a card each. */
const CompareFares = ({ leg, fareTypeBenefits }: PropsOf<'BOOKING_COMPARE_FARES'>) => {
  const t = useTexts();
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const endRoom = useEndRoom();
  const families = getFaresToShow(leg)
    .map(({ family }) => family)
    .filter((family) => fareTypeBenefits[family]);
  const front = families[index];
  if (!front) return <Page />;

  const { fare, picture } = getHead(front);
  const round = goesRound ? [...families, families[0]!] : families;
  const rest = (place: number) => {
    setIndex(place % families.length);
    if (place === families.length) pager.current?.goTo(0, true);
  };
  const isLight = front === 'FIRST_FL' && leg.hasAllAltivaLightSegments();
  return (
    <Page padded={false} scrolls={false}>
      <FormScrollView bounces={false} contentContainerStyle={[styles.page, endRoom]}>
        <View style={styles.picture}>
          <Image
            accessible={false}
            source={images[isLight ? 'COMPARE_ALTIVA_LIGHT_FARE_BG' : picture]}
            style={styles.traveller}
          />
          <Gradient colors={INTO_INK} locations={[0, 0.4, 1]} style={styles.dusk} />
        </View>
        <Said words={t(`NATIVE_COMPARE_FARES_${fare}_TITLE`)} />
        <View style={styles.head}>
          <Text variant="heading" tone="light">
            {t(`NATIVE_COMPARE_FARES_${fare}_TITLE`)}
          </Text>
          <Text variant="lead" tone="light">
            {t(`NATIVE_COMPARE_FARES_${fare}_SUBTITLE`)}
          </Text>
        </View>
        <Pager ref={pager} index={index} onPage={rest} hasCards>
          {round.map((family, place) => (
            <FareInfoCard key={place} {...{ family, leg, fareTypeBenefits }} />
          ))}
        </Pager>
        <Places families={families} index={index} onPress={(place) => pager.current?.goTo(place)} />
      </FormScrollView>
    </Page>
  );
};

CompareFares.navigatorOptions = screenBar({
  title: 'NATIVE_COMPARE_FARES_TITLE',
  hasCross: true,
});

const { width, scale } = metrics;
const PICTURE_HEIGHT = scale(200);
const INTO_INK = ['rgba(12, 31, 63, 0)', 'rgba(12, 31, 63, 0.7)', colors.QV_BRAND_BLUE] as const;

const styles = StyleSheet.create({
  page: { gap: 16 },
  picture: { position: 'absolute', width: '100%', height: PICTURE_HEIGHT, overflow: 'hidden' },
  // Of the whole picture, who sits there.
  traveller: { width, height: (width * 660) / 390, top: -width * 0.42 },
  dusk: { position: 'absolute', bottom: 0, width: '100%', height: 130 },
  // The cards begin at the foot of the picture.
  head: { minHeight: PICTURE_HEIGHT - 32, justifyContent: 'flex-end', paddingHorizontal: 16 },
  places: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.GREY_MEDIUM },
});

export default CompareFares;
