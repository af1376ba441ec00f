import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { metrics } from '#/config/theme';
import type { Benefit } from '#/models/profile/benefits';
import { CobrandCardsUnlockTitleEnum, getNextCard } from '#/models/profile/cobrandCards';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { BenefitList } from './BenefitList';
import type { MemberCard } from './memberCards';

type UnlockingCard = keyof typeof CobrandCardsUnlockTitleEnum;

interface Props {
  card: MemberCard;
  benefits: readonly Benefit[];
}

export const BenefitListsContainer = ({ card, benefits }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const nextCard = getNextCard(card.code) as UnlockingCard | undefined;
  const open = (isLocked: boolean) => (benefit: Benefit) => {
    dispatch(
      TrackingActions.trackEventVisaRedeem({
        screenName: 'Profile',
        benefit: benefit.shortTitle,
        cardName: card.name,
      }),
    );
    return NavigationService.showOverlay({
      screen: ScreenNames.MY_PROFILE_BENEFIT_DETAIL,
      passProps: { benefit, isLocked },
    });
  };
  return (
    <View style={styles.lists}>
      <BenefitList
        data={benefits.filter((benefit) => benefit.isLocked === '0')}
        onPress={open(false)}
      />
      {nextCard && (
        <BenefitList
          data={benefits.filter((benefit) => benefit.isLocked === '1')}
          title={t(CobrandCardsUnlockTitleEnum[nextCard])}
          onPress={open(true)}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  lists: { gap: 24, marginHorizontal: metrics.padding },
});
