import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Pager from '#/components/layout/pager';
import { ScrollViewIndicator } from '#/components/layout/ScrollViewIndicator';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { PromotionsPlaceholder } from '../shared/PromotionsPlaceholder';
import { toText } from '#/services/content/contentRecord';
import type { Promotion } from '#/reducers/promotions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { LoyaltyCard } from './LoyaltyCard';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS_LOYALTY: NoProps;
  }
}

interface Props {
  dispatch: AppDispatch;
  language: string;
  storefront: string;
}

const getImageUrl = ({ Image }: Promotion): string => toText((Image as { src?: unknown })?.src);

const Loyalty = ({ dispatch, language, storefront }: Props) => {
  const loyaltyCards = useSelector(({ promotions }: RootState) => promotions.loyalty);
  const [currentIndex, setCurrentIndex] = useState(0);
  const cards = loyaltyCards.filter(getImageUrl);

  const open = (card: Promotion) => {
    dispatch(TrackingActions.trackEventSettingsLqTierEvent(toText(card.title)));
    const url = toText(card[`${language}_${storefront}`]);
    return NavigationService.showModal({
      screen: ScreenNames.SETTINGS_LOYALTY_DETAILS,
      passProps: { url },
    });
  };

  if (cards.length === 0) return <PromotionsPlaceholder />;
  return (
    <View style={styles.page}>
      <Pager onPageChange={setCurrentIndex}>
        {cards.map((card, index) => (
          <LoyaltyCard
            key={index}
            imageUrl={getImageUrl(card)}
            title={toText(card.Title)}
            features={toText(card.Text_list)}
            onPress={() => open(card)}
          />
        ))}
      </Pager>
      <ScrollViewIndicator
        numPages={cards.length}
        currentIndex={currentIndex}
        style={styles.dots}
        dotStyle={styles.dot}
        activeDotStyle={styles.activeDot}
      />
    </View>
  );
};

Loyalty.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_SETTINGS_LOYALTY' });

export default Loyalty;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  dots: { position: 'relative', marginBottom: 24 },
  dot: { borderColor: colors.BLACK_60_ALPHA },
  activeDot: { backgroundColor: colors.BLACK_60_ALPHA },
});
