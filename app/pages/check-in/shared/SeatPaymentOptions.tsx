import { StyleSheet, View } from 'react-native';

import { KorvelBlue } from '#/components/controls/svg-icons';
import { RadioRow } from '#/components/form/RadioRow';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors } from '#/config/theme';

interface Props {
  money: { total: number; currencyCode?: string };
  points: number;
  balance: number;
  paysWithPoints: boolean;
  onChange: (paysWithPoints: boolean) => void;
}

export const SeatPaymentOptions = ({ money, points, balance, paysWithPoints, onChange }: Props) => {
  const t = useTranslations();
  const isAffordable = points <= balance;
  return (
    <View>
      <View style={styles.header}>
        <Text variant="strong">{t('NATIVE_SEATS_SELECT_PAYMENT_OPTION')}</Text>
        <KorvelBlue width={50} height={25} />
      </View>
      <View role="radiogroup" aria-label={t('NATIVE_SEATS_SELECT_PAYMENT_OPTION')}>
        <RadioRow isCompact isSelected={!paysWithPoints} onPress={() => onChange(false)}>
          <Text>{MessageFormat.formatPrice(money.total, money.currencyCode)}</Text>
        </RadioRow>
        <View style={styles.line} />
        <RadioRow
          isCompact
          isSelected={paysWithPoints}
          isDisabled={!isAffordable}
          onPress={() => onChange(true)}
        >
          <View style={styles.text}>
            <Text tone={isAffordable ? 'default' : 'secondary'}>
              {`${MessageFormat.formatPoints(points)} ${t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}`}
            </Text>
            {!isAffordable && (
              <Text variant="caption" tone="secondary">
                {t('NATIVE_MYB_INSUFFICIENT_POINTS')}
              </Text>
            )}
          </View>
        </RadioRow>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.GREY_LIGHT },
  text: { flex: 1 },
});
