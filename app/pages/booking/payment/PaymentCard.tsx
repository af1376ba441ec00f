import { Image, StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import { MaskedCreditCardNumber } from '#/components/form/cards/MaskedCreditCardNumber';
import { styles as field } from '#/components/form/text/textField.styles';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { FavoriteButton, type FavoriteButtonProps } from '#/components/payment/FavoriteButton';
import { SecurityCodeInput } from '#/components/payment/SecurityCodeInput';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { findImage } from '#/config/theme/images';
import {
  formatApiExpDateToCardDate,
  getCardNumber,
  getPaymentNumberMask,
  isCardExpired,
  isCreditCard,
} from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';

interface Props {
  card: SavedCard;
  code: string;
  failureCount: number;
  isPaying: boolean;
  isNew: boolean;
  favorite?: FavoriteButtonProps;
  onCodeChange: (code: string) => void;
  onEdit: () => void;
}

const useCardTitle = () => {
  const t = useTranslations();
  return (card: SavedCard): string =>
    isCreditCard(card)
      ? card.cardType || t('NATIVE_ADD_CARD_CREDIT_CARD')
      : t('NATIVE_BOOKING_PAYMENT_UATP_TITLE');
};

export const useCardName = () => {
  const getTitle = useCardTitle();
  return (card: SavedCard): string =>
    `${getTitle(card)} ${getPaymentNumberMask(getCardNumber(card))}`;
};

/** Gift card numbers are shown in groups of four digits, of which the last one may be shorter. */
const getLastDigitGroup = (number: string) => number.match(/\d{1,4}/g)?.at(-1) ?? '';

export const PaymentCard = ({
  card,
  code,
  failureCount,
  isPaying,
  isNew: autoFocus,
  favorite,
  onCodeChange,
  onEdit,
}: Props) => {
  const t = useTranslations();
  const isBankCard = isCreditCard(card);
  const number = getCardNumber(card);
  const title = useCardTitle()(card);
  const name = useCardName()(card);
  const editLabel = t('NATIVE_BOOKING_PAYMENT_CARD_EDIT_LINK');
  const isExpired = isCardExpired(card.expiryDate);
  return (
    <Card padding={16} style={[softShadow, styles.card]}>
      <View style={styles.row}>
        {favorite && <FavoriteButton {...favorite} />}
        <Text variant="title" style={styles.title}>
          {title}
        </Text>
        <Image
          source={findImage(`PAYMENT_CARD_${isBankCard ? card.cardType : 'UATP'}`)}
          resizeMode="contain"
          style={styles.brand}
        />
      </View>
      <View style={styles.row}>
        <MaskedCreditCardNumber
          maskedCreditCard={number}
          lastDigits={isBankCard ? undefined : getLastDigitGroup(number)}
          cardNumberRowStyle={styles.number}
          circleContainerStyle={styles.group}
          circleStyle={styles.dot}
          cardNumberTextStyle={styles.lastDigits}
        />
        <Link underline accessibilityLabel={`${editLabel}: ${name}`} onPress={onEdit}>
          {editLabel}
        </Link>
      </View>
      <View style={[styles.row, styles.details]}>
        <View style={styles.expiry}>
          <Text variant="caption" tone={isExpired ? 'warning' : 'secondary'}>
            {t(isExpired ? 'NATIVE_PAYMENT_CARD_EXPIRED' : 'NATIVE_BOOKING_PAYMENT_CARD_EXPIRE')}
          </Text>
          <View style={field.row}>
            <Text fsClass="fs-exclude" variant="figure">
              {formatApiExpDateToCardDate(card.expiryDate)}
            </Text>
          </View>
        </View>
        {isExpired && (
          <Text variant="caption" style={styles.code}>
            {t('NATIVE_PAYMENT_CARD_RENEWED')}
          </Text>
        )}
        {isBankCard && !isExpired && (
          <View style={styles.code}>
            <SecurityCodeInput
              {...{ code, failureCount, isPaying, autoFocus }}
              cardType={card.cardType}
              cardLabel={name}
              onChange={onCodeChange}
            />
          </View>
        )}
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  brand: { width: 44, height: 28 },
  number: { flex: 1, justifyContent: 'flex-start', gap: 10, marginHorizontal: 0 },
  group: { width: 'auto', gap: 3 },
  dot: { width: 6, height: 6, backgroundColor: colors.GREY },
  lastDigits: { color: colors.QV_BRAND_BLUE },
  // The space that is reserved for an error of the code replaces the lower padding of the card.
  details: { alignItems: 'flex-start', minHeight: 72, marginBottom: -16 },
  expiry: { minWidth: 72 },
  code: { flex: 1 },
});
