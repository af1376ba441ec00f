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
import { colors } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import { getFareLook } from '#/models/booking/brandedFareLooks';
import type { FareType } from '#/models/booking/fareTypes';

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
        <Image
          accessible={false}
          source={images[isLight ? 'COMPARE_ALTIVA_LIGHT_FARE_BG' : picture]}
          style={styles.picture}
        />
        <Said words={t(`NATIVE_COMPARE_FARES_${fare}_TITLE`)} />
        <Text variant="heading" tone="light" style={styles.head}>
          {t(`NATIVE_COMPARE_FARES_${fare}_SUBTITLE`)}
        </Text>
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

const styles = StyleSheet.create({
  page: { gap: 16 },
  // The cards begin over it.
  picture: { position: 'absolute', top: 0, left: 0, right: 0, width: '100%', height: 280 },
  head: { padding: 16, paddingTop: 24 },
  places: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.GREY_MEDIUM },
});

export default CompareFares;
