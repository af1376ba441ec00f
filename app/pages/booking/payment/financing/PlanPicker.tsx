import { useTranslations } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import type { MoneyAndPoints } from '#/models/base/money';
import type { Installment } from '#/models/booking/bookingFormsOfPayment';

import { OptionList } from './OptionList';
import { describePlan } from './describePlan';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PAYMENT_FINANCING_PAYMENT_PICKER_MODAL: {
      installments: readonly Installment[];
      selected: Installment;
      total: MoneyAndPoints;
      onItemSelected: (plan: Installment) => void;
    };
  }
}

const PlanPicker = ({
  installments,
  selected,
  total,
  onItemSelected,
}: PropsOf<'BOOKING_PAYMENT_FINANCING_PAYMENT_PICKER_MODAL'>) => {
  const t = useTranslations();
  return (
    <OptionList
      heading={t('NATIVE_BOOKING_PAYMENT_FINANCING_PAYMENT_HEADING')}
      items={installments.map((plan) => describePlan(plan, total))}
      selectedIndex={installments.findIndex(
        ({ numberOfMonths }) => numberOfMonths === selected.numberOfMonths,
      )}
      onSelect={(index) => onItemSelected(installments[index]!)}
    />
  );
};

PlanPicker.navigatorOptions = createTopBar({
  title: 'NATIVE_BOOKING_PAYMENT_FINANCING_PAYMENT_PAGE_TITLE',
  showClose: true,
});

export default PlanPicker;
