import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Pager from '#/components/layout/pager';
import { ScrollViewIndicator } from '#/components/layout/ScrollViewIndicator';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { NoPromotions } from '../shared/NoPromotions';
import { readText } from '#/services/content/contentRecord';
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

const pictureOf = ({ Image }: Promotion): string => readText((Image as { src?: unknown })?.src);

/** The payment cards of the programme, side by side. */
const Loyalty = ({ dispatch, language, storefront }: Props) => {
  const loyaltyCards = useSelector(({ promotions }: RootState) => promotions.loyalty);
  const [currentIndex, setCurrentIndex] = useState(0);
  const cards = loyaltyCards.filter(pictureOf);

  const open = (card: Promotion) => {
    dispatch(TrackingActions.trackEventSettingsLqTierEvent(readText(card.title)));
    const url = readText(card[`${language}_${storefront}`]);
    return NavigationService.showModal({
      screen: ScreenNames.SETTINGS_LOYALTY_DETAILS,
      passProps: { url },
    });
  };

  if (cards.length === 0) return <NoPromotions />;
  return (
    <View style={styles.page}>
      <Pager onPage={setCurrentIndex}>
        {cards.map((card, index) => (
          <LoyaltyCard
            key={index}
            picture={pictureOf(card)}
            title={readText(card.Title)}
            features={readText(card.Text_list)}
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

Loyalty.navigatorOptions = screenBar({ title: 'NATIVE_PAGETITLE_SETTINGS_LOYALTY' });

export default Loyalty;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  dots: { position: 'relative', marginBottom: 24 },
  dot: { borderColor: colors.BLACK_60_ALPHA },
  activeDot: { backgroundColor: colors.BLACK_60_ALPHA },
});
