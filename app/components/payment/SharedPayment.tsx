import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { AmountRow } from '#/components/layout/AmountRow';
import { Text, useTexts } from '#/components/text';
import { getPaymentNumberMask, isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import type { RootState } from '#/store/asyncActions';
import type { Payable } from '#/store/payment/payable';
import type { PaymentEntry } from '#/store/payment/paymentEntry';
import { getMember } from '#/store/sessionSelectors';

import { formatPurchaseTotal } from './PurchaseLines';

/** The end of the card's number, by which its owner knows it. */
const getEnd = (entry?: PaymentEntry, chosen?: SavedCard): string | undefined => {
  if (chosen) {
    return getPaymentNumberMask(isCreditCard(chosen) ? chosen.maskedCreditCard : chosen.cardCode);
  }
  if (entry?.kind === 'new-card') return getPaymentNumberMask(entry.card.ccNumber);
  return entry?.kind === 'gift-card' ? getPaymentNumberMask(entry.cardCode) : undefined;
};

interface Props {
  due: Payable<unknown>['due'];
  /** Complete and valid. */
  entry?: PaymentEntry;
  /** One of the member's cards, also while its code is missing. */
  chosen?: SavedCard;
  /** A card is typed, not chosen. */
  isAdding: boolean;
}

/** What the card pays, and what the points pay. */
export const SharedPayment = ({ due, entry, chosen, isAdding }: Props) => {
  const t = useTexts();
  const number = useSelector((state: RootState) => getMember(state)?.ffNumber);
  const { money, points, currencyCode } = due;
  const end = getEnd(entry, chosen);
  const toDo = t(
    isAdding ? 'NATIVE_CHECKOUT_SUMMARY_ADD_CARD' : 'NATIVE_CHECKOUT_SUMMARY_SELECT_CARD',
  );
  const shares = [
    money > 0 && {
      name: end ? `•••• ${end}` : toDo,
      amount: formatPurchaseTotal(money, 0, currencyCode),
    },
    points > 0 && {
      name: `Norvane Rewards ${number ?? ''}`.trim(),
      amount: formatPurchaseTotal(0, points),
    },
  ].flatMap((share) => share || []);
  return (
    <View style={styles.shares}>
      {money > 0 && <Text variant="strong">{t('NATIVE_CHECKOUT_SUMMARY_TITLE')}</Text>}
      {shares.map(({ name, amount }) => (
        <AmountRow
          key={amount}
          name={
            <Text fsClass="fs-exclude" tone="quiet">
              {name}
            </Text>
          }
          amount={<Text variant="strong">{amount}</Text>}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ shares: { gap: 4, marginTop: 16 } });
