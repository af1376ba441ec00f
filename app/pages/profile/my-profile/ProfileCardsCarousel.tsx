import { useDeferredValue, useRef } from 'react';
import { Image, type LayoutChangeEvent, StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import Pager, { PageDots, type PagerHandle } from '#/components/layout/pager';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import {
  CobrandCardsCarouselTitleEnum,
  NorvaneRewardsTierTitleEnum,
} from '#/models/profile/cobrandCards';

import { ProfileHeaderStyleConfigEnum, remoteCardImages } from '#/components/account/cardImages';
import type { MemberCard } from './memberCards';

type RewardsCard = keyof typeof NorvaneRewardsTierTitleEnum;

interface CardProps {
  card: MemberCard;
  isCurrent: boolean;
  name: string;
  balance?: number;
  onPress: () => void;
}

const ProfileCard = ({
  card: { code, name: cardName },
  isCurrent,
  name,
  balance,
  onPress,
}: CardProps) => {
  const t = useTranslations();
  // The remote image covers the bundled one.
  const remote = useDeferredValue(remoteCardImages[code], undefined);
  // The server has the names of the tiers only in Spanish.
  const accessibleName =
    code in NorvaneRewardsTierTitleEnum
      ? `${t(CobrandCardsCarouselTitleEnum[code])} ${t(NorvaneRewardsTierTitleEnum[code as RewardsCard])}`
      : cardName;
  const points = t('NATIVE_APP_PROFILE_LOYALTY_PROGRAM_QV_REWARDS_BENEFITS_CARDS_BALANCE', {
    balance: MessageFormat.formatPoints(balance),
  });
  return (
    <Touchable
      role="tab"
      aria-selected={isCurrent}
      accessibilityLabel={`${accessibleName}, ${name}, ${points}`}
      onPress={onPress}
      style={[softShadow, styles.card]}
    >
      <View style={styles.image}>
        <Image
          source={images[ProfileHeaderStyleConfigEnum[code]]}
          resizeMode="contain"
          style={styles.fitted}
        />
        {remote && <Image source={remote} resizeMode="contain" style={styles.fitted} />}
      </View>
      <View style={styles.text}>
        <Text variant="strong" numberOfLines={1}>
          {name}
        </Text>
        <Text tone="secondary" numberOfLines={2}>
          {points}
        </Text>
      </View>
    </Touchable>
  );
};

interface Props {
  cards: readonly MemberCard[];
  index: number;
  selected: MemberCard;
  name: string;
  balance?: number;
  onSnap: (index: number) => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

export const ProfileCardsCarousel = (props: Props) => {
  const { cards, index, selected, name, balance, onSnap, onLayout } = props;
  const t = useTranslations();
  const pager = useRef<PagerHandle>(null);
  return (
    <View onLayout={onLayout} style={styles.block}>
      <View style={styles.background} />
      <Text level={2} variant="title" tone="inverse" style={styles.title}>
        {t('NATIVE_PROFILE_LOYALTY_PROGRAM_BENEFITS_TITLE', {
          vendor: t(CobrandCardsCarouselTitleEnum[selected.code]),
        })}
      </Text>
      {/*
       * The keyboard focus moves from the selected card to its benefits, not to the other cards.
       */}
      <View role="tablist">
        <Pager ref={pager} hasCards onPageChange={onSnap}>
          {cards.map((card, cardIndex) => (
            <ProfileCard
              key={card.code}
              isCurrent={cardIndex === index}
              onPress={() => pager.current?.goTo(cardIndex)}
              {...{ card, name, balance }}
            />
          ))}
        </Pager>
      </View>
      <PageDots
        count={cards.length}
        index={index}
        onPageChange={(cardIndex) => pager.current?.goTo(cardIndex)}
      />
    </View>
  );
};

const { padding, scale } = metrics;

const CARD_HEIGHT = scale(97);
const OVERSCROLL_HEIGHT = 1000;

const styles = StyleSheet.create({
  block: { gap: scale(8) },
  background: {
    position: 'absolute',
    top: -OVERSCROLL_HEIGHT,
    left: 0,
    right: 0,
    bottom: 8 + scale(8) + CARD_HEIGHT / 2,
    backgroundColor: colors.QV_BRAND_BLUE,
  },
  title: { marginTop: scale(12), marginHorizontal: padding },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: CARD_HEIGHT,
    paddingHorizontal: 16,
    borderRadius: metrics.borderRadius,
    backgroundColor: colors.WHITE,
  },
  image: { width: scale(82), height: scale(82) },
  fitted: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  text: { flex: 1, gap: 2 },
});
