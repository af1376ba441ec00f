import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { UIInputText } from '#/components/form/text/UIInputText';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { MoneyAndPoints } from '#/models/base/money';
import { getBanks, getInstallments } from '#/models/booking/financing';
import type { RootState } from '#/store/asyncActions';

import type { PaymentSelection } from '../usePaymentSelection';
import { describePlan } from './describePlan';

const { BOOKING_PAYMENT_FINANCING_BANK_PICKER_MODAL: BANK_PICKER } = ScreenNames;
const { BOOKING_PAYMENT_FINANCING_PAYMENT_PICKER_MODAL: PLAN_PICKER } = ScreenNames;

interface Props {
  choice: PaymentSelection;
  total: MoneyAndPoints;
}

export const Financing = ({ choice, total }: Props) => {
  const t = useTranslations();
  const paymentMethods = useSelector(({ booking }: RootState) => booking.paymentMethods);
  const { cardType, bank, installments: selected, setBank, setInstallments } = choice;
  if (choice.isFareLocked) return null;
  const banks = getBanks(paymentMethods, cardType);
  const installments = getInstallments(paymentMethods, cardType, bank);

  const openBanks = () =>
    void NavigationService.showModal({
      screen: BANK_PICKER,
      passProps: { banks, selected: bank, onItemSelected: setBank },
    });
  const openPlans = () =>
    void NavigationService.showModal({
      screen: PLAN_PICKER,
      passProps: { installments, selected, total, onItemSelected: setInstallments },
    });
  const { title, short: shortText } = describePlan(selected, total);
  if (banks.length === 0 && installments.length === 1) return null;
  return (
    <Card padding={16} style={softShadow}>
      <View style={styles.fields}>
        {banks.length > 0 && (
          <UIInputText
            label={t('NATIVE_BOOKING_PAYMENT_BANK')}
            placeholder={t('NATIVE_BOOKING_PAYMENT_BANK_PLACEHOLDER')}
            editable={false}
            showValidationIcon={false}
            icon="ARROW_DOWN"
            value={bank ?? ''}
            onPress={openBanks}
          />
        )}
        {installments.length > 1 && (
          <UIInputText
            label={t('NATIVE_BOOKING_PAYMENT_PLAN')}
            editable={false}
            showValidationIcon={false}
            icon="ARROW_DOWN"
            value={selected.numberOfMonths === 1 ? title : shortText}
            onPress={openPlans}
          />
        )}
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({ fields: { marginBottom: -16 } });
