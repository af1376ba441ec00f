import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Touchable from '#/components/controls/touchable/Touchable';
import { MaskedCreditCardNumber } from '#/components/form/cards/MaskedCreditCardNumber';
import { useStableCallback } from '#/components/page/useStableCallback';
import { VisualChecked } from '#/components/form/VisualChecked';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { ExtraCardTypes } from '#/models/forms/cards';
import {
  formatApiExpDateToCardDate,
  getCardNumber,
  isCardExpired,
  isCreditCard,
} from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import type { PaymentEntry } from '#/store/payment/paymentEntry';

import { PaymentCardsImagesEnum } from './paymentMethods';
import { PaymentImage } from './PaymentImage';
import { SecurityCodeInput } from './SecurityCodeInput';
import { toSavedCardEntry } from './toSavedCardEntry';

interface RowProps {
  card: SavedCard;
  isSelected: boolean;
  onPress: () => void;
}

const CardRow = ({ card, isSelected, onPress }: RowProps) => {
  const t = useTranslations();
  const picture = PaymentCardsImagesEnum[isCreditCard(card) ? card.cardType : ExtraCardTypes.UATP];
  const isExpired = isCardExpired(card.expiryDate);
  const expiry = t(
    isExpired ? 'NATIVE_PAYMENT_CARD_EXPIRED' : 'NATIVE_PAYMENT_FORM_EXPIRATION_DATE',
  );
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      disabled={isExpired}
      onPress={onPress}
      style={styles.row}
    >
      <VisualChecked checked={isSelected} color="green" width={22} height={22} />
      {picture && <PaymentImage name={picture} width={40} />}
      <View style={styles.line} />
      <View style={styles.texts}>
        <MaskedCreditCardNumber
          maskedCreditCard={getCardNumber(card)}
          cardNumberRowStyle={styles.number}
          circleContainerStyle={styles.group}
          circleStyle={styles.dot}
          cardNumberTextStyle={styles.end}
        />
        <Text fsClass="fs-exclude" variant="caption" tone={isExpired ? 'warning' : 'secondary'}>
          {`${expiry} ${formatApiExpDateToCardDate(card.expiryDate)}`}
        </Text>
      </View>
    </Touchable>
  );
};

/** Identifies a card even if another device has changed the list. */
const getCardKey = (card?: SavedCard): string | undefined =>
  card && `${card.id} ${getCardNumber(card)}`;

export const useSelectedSavedCard = (cards: readonly SavedCard[]) => {
  const [key, setKey] = useState<string>();
  return {
    selectedCard: cards.find((card) => key !== undefined && getCardKey(card) === key),
    select: useStableCallback((card?: SavedCard) => setKey(getCardKey(card))),
  };
};

interface SavedCardsProps {
  cards: readonly SavedCard[];
  selectedCard?: SavedCard;
  onSelect: (card?: SavedCard) => void;
  canDeselect?: boolean;
  failureCount: number;
  onEntryChange: (entry: PaymentEntry | undefined) => void;
}

export const SavedCards = memo((props: SavedCardsProps) => {
  const { cards, selectedCard, onSelect, canDeselect = false, failureCount, onEntryChange } = props;
  const t = useTranslations();
  const [code, setCode] = useState('');
  const startEntry = (card?: SavedCard) => {
    setCode('');
    onEntryChange(card && toSavedCardEntry(card, ''));
  };
  const reset = useStableCallback(() => startEntry(selectedCard));
  // Also runs when the selected card has been removed.
  useEffect(reset, [reset, failureCount, selectedCard === undefined]);
  const selectCard = (card: SavedCard) => {
    const next = card === selectedCard ? undefined : card;
    if (!next && !canDeselect) return;
    onSelect(next);
    startEntry(next);
  };
  return (
    <View role="radiogroup" aria-label={t('NATIVE_CHECKOUT_SAVED_CARDS')}>
      {cards.map((card, index) => (
        <View key={`${card.id}_${index}`} style={styles.card}>
          <CardRow
            card={card}
            isSelected={card === selectedCard}
            onPress={() => selectCard(card)}
          />
          {card === selectedCard && isCreditCard(card) && (
            <View style={styles.code}>
              <SecurityCodeInput
                cardType={card.cardType}
                code={code}
                failureCount={failureCount}
                onChange={(next) => {
                  setCode(next);
                  onEntryChange(toSavedCardEntry(card, next));
                }}
              />
            </View>
          )}
        </View>
      ))}
    </View>
  );
});

const scaled = metrics.getScaledRoundedValue;

const styles = StyleSheet.create({
  card: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.GREY_LIGHT_EXTRA },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 12,
    minHeight: scaled(100),
    paddingVertical: 8,
  },
  line: { width: StyleSheet.hairlineWidth, height: 40, backgroundColor: colors.GREY_LIGHT },
  texts: { flexGrow: 1, alignItems: 'flex-end', gap: 4 },
  number: { gap: 8, marginHorizontal: 0 },
  group: { width: 'auto', gap: 3 },
  dot: { width: scaled(6), height: scaled(6) },
  end: { color: colors.QV_BRAND_BLUE, fontSize: metrics.fontMedium },

  code: { width: '60%', paddingLeft: 34 },
});
