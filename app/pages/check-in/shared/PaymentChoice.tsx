import { StyleSheet, View } from 'react-native';

import { KorvelBlue } from '#/components/controls/svg-icons';
import { SelectableOption } from '#/components/form/SelectableGroup';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  money: { total: number; currencyCode?: string };
  points: number;
  /** What the member has left for it. */
  balance: number;
  paysWithPoints: boolean;
  onChange: (paysWithPoints: boolean) => void;
}

/** Lets a member pay a seat or a bag with money or with points. */
export const PaymentChoice = ({ money, points, balance, paysWithPoints, onChange }: Props) => {
  const t = useTexts();
  const isAffordable = points <= balance;
  return (
    <View style={styles.choice}>
      <View style={styles.head}>
        <Text variant="strong">{t('NATIVE_SEATS_SELECT_PAYMENT_OPTION')}</Text>
        <KorvelBlue width={50} height={25} />
      </View>
      <View
        role="radiogroup"
        aria-label={t('NATIVE_SEATS_SELECT_PAYMENT_OPTION')}
        style={styles.options}
      >
        <SelectableOption
          title={MessageFormat.formatPrice(money.total, money.currencyCode)}
          isSelected={!paysWithPoints}
          onSelectHandler={() => onChange(false)}
        />
        <SelectableOption
          title={`${MessageFormat.formatPoints(points)} ${t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}`}
          isSelected={paysWithPoints}
          disabled={!isAffordable}
          onSelectHandler={() => onChange(true)}
        />
      </View>
      {!isAffordable && (
        <Text variant="caption" tone="quiet">
          {t('NATIVE_MYB_INSUFFICIENT_POINTS')}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  choice: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
