import { StyleSheet, View } from 'react-native';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import { CheckboxRow } from '#/components/extras/CheckboxRow';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

import type { EligibleTraveler } from './extraSelection';

interface Props {
  name: string;
  price: number;
  currencyCode: string;
  total: number;
  travelers: readonly EligibleTraveler[];
  onToggle: (holder: EligibleTraveler) => unknown;
  onRemove: () => unknown;
}

export const EligibleTravelerList = (props: Props) => {
  const { name, price, currencyCode, total, travelers, onToggle, onRemove } = props;
  const t = useTranslations();
  const hasCosts =
    travelers.some(({ isSelected }) => isSelected) || !travelers.some(({ isPaid }) => isPaid);
  return (
    <View style={styles.passengers}>
      <Text variant="strong">{t('NATIVE_ANCILLARIES_ADDED_FOR')}</Text>
      {travelers.map((holder) => (
        <CheckboxRow
          key={holder.travelerIndex}
          name={holder.name}
          isRound
          color="green"
          note={
            holder.isPaid
              ? t('NATIVE_ANCILLARIES_ALREADY_ACQUIRED')
              : MessageFormat.formatCurrency(price)
          }
          isChecked={holder.isSelected || holder.isPaid}
          isLocked={holder.isPaid}
          onPress={() => onToggle(holder)}
        />
      ))}
      {hasCosts && (
        <View style={styles.row}>
          <Text variant="figure" style={styles.price}>
            {`${t('NATIVE_PAYMENT_RECEIPT_COST')} ${MessageFormat.formatCurrency(total, { alwaysShowsCents: true })} `}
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
  passengers: { gap: 4 },
});
