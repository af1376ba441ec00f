import { Image, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { useFavoriteCard } from '#/components/payment/useFavoriteCard';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import { isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

import { FavoriteHint } from './FavoriteHint';
import { FavoriteReminder } from './FavoriteReminder';
import { WalletCard } from './WalletCard';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PAYMENT_METHODS: NoProps;
  }
}

const EmptyWallet = () => {
  const t = useTranslations();
  return (
    <View style={styles.empty}>
      <Text variant="heading" center>
        {t('NATIVE_MY_PAYMENT_EMPTY')}
      </Text>
      <Image source={images.PAYMENT_METHOD_EMPTY} resizeMode="contain" style={styles.image} />
      <Text tone="secondary" center>
        {t('NATIVE_MY_PAYMENT_COUNTRIES')}
      </Text>
    </View>
  );
};

const openAddCard = () => NavigationService.showModal({ screen: ScreenNames.ADD_CARD });

/** Payments offer the favorite card first. */
const MyPaymentMethods = () => {
  const t = useTranslations();
  const member = useSelector(getMember);
  const hasFavorite = useSelector(
    ({ profile }: RootState) => profile.favoriteCreditCardID !== null,
  );
  const { getFavoriteButtonProps, notice } = useFavoriteCard();
  const bankCards = member?.personalCreditCards.items ?? [];
  const groups: { title: string; cards: readonly SavedCard[] }[] = [
    { title: t('NATIVE_ADD_CARD_LIST_CREDIT_CARDS'), cards: bankCards },
    { title: t('NATIVE_ADD_CARD_LIST_GIFT_CARDS'), cards: member?.uatpCreditCards.items ?? [] },
  ].filter(({ cards }) => cards.length > 0);

  return (
    <Page
      footer={
        <>
          {notice}
          <PageFooter>
            <ButtonGeneral size="big" onPress={openAddCard}>
              {t('NATIVE_MY_PAYMENT_METHODS_ADD_CARD')}
            </ButtonGeneral>
          </PageFooter>
        </>
      }
    >
      {groups.length === 0 && <EmptyWallet />}
      {bankCards.length > 0 && !hasFavorite && <FavoriteReminder />}
      {groups.map(({ title, cards }, groupIndex) => (
        <View key={title} style={[styles.group, groupIndex === 0 && styles.explained]}>
          <Text level={2} tone="secondary">
            {title}
          </Text>
          {cards.map((card, index) => (
            <View key={card.id} style={index === 0 && styles.explained}>
              <WalletCard card={card} favorite={getFavoriteButtonProps(card)} />
              {index === 0 && isCreditCard(card) && <FavoriteHint />}
            </View>
          ))}
        </View>
      ))}
    </Page>
  );
};

MyPaymentMethods.navigatorStyle = {
  navBarBackgroundColor: colors.BLACK,
  statusBarColor: colors.BLACK,
};
MyPaymentMethods.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_PROFILE_MY_PAYMENT_METHODS',
});

export default MyPaymentMethods;

const styles = StyleSheet.create({
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
  image: { width: 220, height: 160 },
  group: { gap: 12 },
  explained: { zIndex: 1 },
});
