import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { KorvelBlue } from '#/components/controls/svg-icons';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { getCardNumber, getPaymentNumberMask } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import type { RootState } from '#/store/asyncActions';
import type { Payable } from '#/store/payment/payable';
import type { PaymentEntry } from '#/store/payment/paymentEntry';
import { getMember } from '#/store/sessionSelectors';

import { formatPurchaseTotal } from './PurchaseLines';

const getNumber = (entry?: PaymentEntry, selectedCard?: SavedCard): string | undefined => {
  if (selectedCard) return getCardNumber(selectedCard);
  if (entry?.kind === 'new-card') return entry.card.ccNumber;
  return entry?.kind === 'gift-card' ? entry.cardCode : undefined;
};

interface Props {
  due: Payable<unknown>['due'];
  entry?: PaymentEntry;
  selectedCard?: SavedCard;
  isAdding: boolean;
}

export const PaymentSplit = ({ due, entry, selectedCard, isAdding }: Props) => {
  const t = useTranslations();
  const number = useSelector((state: RootState) => getMember(state)?.ffNumber);
  const { money, points, currencyCode } = due;
  const cardNumber = getNumber(entry, selectedCard);
  const instruction = t(
    isAdding ? 'NATIVE_CHECKOUT_SUMMARY_ADD_CARD' : 'NATIVE_CHECKOUT_SUMMARY_SELECT_CARD',
  );
  const shares = [
    money > 0 && {
      name: cardNumber ? `**** ${getPaymentNumberMask(cardNumber)}` : instruction,
      isSelected: Boolean(cardNumber),
      amount: formatPurchaseTotal(money, 0, currencyCode),
    },
    points > 0 && {
      name: `Norvane Rewards ${number ?? ''}`.trim(),
      isSelected: true,
      amount: formatPurchaseTotal(0, points),
    },
  ].flatMap((share) => share || []);
  return (
    <View style={styles.shares}>
      {money > 0 && <Text variant="strong">{t('NATIVE_CHECKOUT_SUMMARY_TITLE')}</Text>}
      {shares.map(({ name, isSelected, amount }) => (
        <View key={amount} style={styles.share}>
          <View aria-hidden style={styles.frame}>
            <View style={!isSelected && styles.faint}>
              <KorvelBlue width={60} height={25} />
            </View>
          </View>
          <Text
            fsClass="fs-exclude"
            tone={isSelected ? 'default' : 'secondary'}
            style={styles.name}
          >
            {name}
          </Text>
          <Text variant="strong">{amount}</Text>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  shares: { gap: 8, marginTop: 16 },
  share: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 49,
    height: 32,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.GREY_LIGHT_EXTRA,
  },
  faint: { opacity: 0.2 },
  name: { flex: 1 },
});
