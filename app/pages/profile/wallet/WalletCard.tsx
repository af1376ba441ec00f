import { Image, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { MaskedCreditCardNumber } from '#/components/form/cards/MaskedCreditCardNumber';
import { softShadow } from '#/components/layout/card/softShadow';
import { FavoriteButton, type FavoriteButtonProps } from '#/components/payment/FavoriteButton';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors, metrics } from '#/config/theme';
import { findImage } from '#/config/theme/images';
import { isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';

const GiftCardNumber = ({ cardCode }: { cardCode: string }) => {
  const recording = { fsClass: 'fs-exclude' };
  return (
    <Text {...recording} variant="figure" style={styles.number}>
      {cardCode.match(/.{1,4}/g)?.join(' ')}
    </Text>
  );
};

interface Props {
  card: SavedCard;
  favorite?: FavoriteButtonProps;
}

export const WalletCard = ({ card, favorite }: Props) => {
  const t = useTranslations();
  const isBankCard = isCreditCard(card);
  const open = () =>
    NavigationService.showModal({ screen: ScreenNames.EDIT_CARD, passProps: { card } });
  const name = favorite && t('NATIVE_FORM_CARD_ENDING_IN', { data: favorite.lastDigits });
  return (
    <View role="group" aria-label={name ?? t('NATIVE_ADD_CARD_GIFT_CARDS')}>
      <Touchable onPress={open} style={[softShadow, styles.card]}>
        <View style={styles.line}>
          <Image
            source={findImage(isBankCard ? `PAYMENT_METHOD_${card.cardType}` : 'NORVANE_LOGO_ICON')}
            alt={isBankCard ? card.cardType : t('NATIVE_ADD_CARD_GIFT_CARDS')}
            resizeMode="contain"
            style={styles.brand}
          />
          {isBankCard ? (
            <MaskedCreditCardNumber
              maskedCreditCard={card.maskedCreditCard}
              cardNumberRowStyle={[styles.number, styles.masked]}
              circleContainerStyle={styles.dots}
              circleStyle={styles.dot}
              cardNumberTextStyle={styles.end}
            />
          ) : (
            <GiftCardNumber cardCode={card.cardCode} />
          )}
        </View>
        <View style={[styles.line, styles.lower]}>
          {isBankCard && <Text tone="secondary">{t('NATIVE_ADD_CARD_EDIT_CARD_DETAILS')}</Text>}
          <Icon name="ARROW_RIGHT" size={16} lineHeight={20} color="QV_BRAND_BLUE" />
        </View>
      </Touchable>
      {favorite && (
        <View style={styles.star}>
          <FavoriteButton {...favorite} />
        </View>
      )}
    </View>
  );
};

const FOOTER_HEIGHT = 48;

const styles = StyleSheet.create({
  card: { borderRadius: metrics.borderRadius, backgroundColor: colors.WHITE },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 64, padding: 16 },
  brand: { width: 56, height: 32 },
  number: { flex: 1, paddingLeft: 16, borderLeftWidth: 1, borderLeftColor: colors.GREY_LIGHT },
  masked: { gap: 8, marginHorizontal: 0 },
  dots: { width: 'auto', gap: 3 },
  dot: { width: 5, height: 5 },
  end: { color: colors.QV_BRAND_BLUE },
  lower: {
    justifyContent: 'flex-end',
    gap: 8,
    minHeight: FOOTER_HEIGHT,
    paddingVertical: 0,
    borderTopWidth: 1,
    borderTopColor: colors.GREY_LIGHT_EXTRA,
  },
  star: {
    position: 'absolute',
    left: 16,
    bottom: 0,
    height: FOOTER_HEIGHT,
    justifyContent: 'center',
  },
});
