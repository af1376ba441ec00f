import { StyleSheet, View } from 'react-native';

import { ButtonFlat } from '#/components/controls/button-flat';
import { CheckRow } from '#/components/extras/CheckRow';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

import type { Holder } from './chosenExtras';

interface Props {
  /** What they hold, for those who only hear the button. */
  name: string;
  /** For one of them. */
  price: number;
  currencyCode: string;
  /** What it costs for all of them, on each leg where they get it. */
  total: number;
  holders: readonly Holder[];
  onToggle: (holder: Holder) => unknown;
  onRemove: () => unknown;
}

/** Everybody who can have an extra: who has it, who gets it, and what that costs. */
export const HolderList = (props: Props) => {
  const { name, price, currencyCode, total, holders, onToggle, onRemove } = props;
  const t = useTexts();
  const hasCosts =
    holders.some(({ isChosen }) => isChosen) || !holders.some(({ isPaid }) => isPaid);
  return (
    <View style={styles.people}>
      <Text variant="strong">{t('NATIVE_ANCILLARIES_ADDED_FOR')}</Text>
      {holders.map((holder) => (
        <CheckRow
          key={holder.who}
          name={holder.name}
          color="green"
          note={
            holder.isPaid
              ? t('NATIVE_ANCILLARIES_ALREADY_ACQUIRED')
              : MessageFormat.formatCurrency(price)
          }
          isChecked={holder.isChosen || holder.isPaid}
          isLocked={holder.isPaid}
          onPress={() => onToggle(holder)}
        />
      ))}
      {hasCosts && (
        <View style={styles.row}>
          <Text variant="figure" style={styles.price}>
            {`${t('NATIVE_PAYMENT_RECEIPT_COST')} ${MessageFormat.formatCurrency(total, true)} `}
            <Text variant="caption">{currencyCode}</Text>
          </Text>
          <ButtonFlat
            isFullWidth={false}
            icon="CROSS"
            iconSize={8}
            textColor="GREY"
            borderColor="GREY"
            accessibilityLabel={`${t('NATIVE_ANCILLARIES_REMOVE')}: ${name}`}
            onPress={onRemove}
          >
            {t('NATIVE_ANCILLARIES_REMOVE')}
          </ButtonFlat>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  price: { flex: 1 },
  people: { gap: 4 },
});
