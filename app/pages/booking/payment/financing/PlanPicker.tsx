import { useTexts } from '#/components/text';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import type { Due } from '#/models/base/money';
import type { Installment } from '#/models/booking/bookingFormsOfPayment';

import { ChoiceList } from './ChoiceList';
import { describePlan } from './describePlan';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PAYMENT_FINANCING_PAYMENT_PICKER_MODAL: {
      installments: readonly Installment[];
      selected: Installment;
      /** What is paid, without the fee of a plan. */
      total: Due;
      onItemSelected: (plan: Installment) => void;
    };
  }
}

/** Asks in how many months a booking is paid, and tells what each costs. */
const PlanPicker = ({
  installments,
  selected,
  total,
  onItemSelected,
}: PropsOf<'BOOKING_PAYMENT_FINANCING_PAYMENT_PICKER_MODAL'>) => {
  const t = useTexts();
  return (
    <ChoiceList
      heading={t('NATIVE_BOOKING_PAYMENT_FINANCING_PAYMENT_HEADING')}
      items={installments.map((plan) => describePlan(plan, total))}
      chosen={installments.findIndex(
        ({ numberOfMonths }) => numberOfMonths === selected.numberOfMonths,
      )}
      onChoose={(place) => onItemSelected(installments[place]!)}
    />
  );
};

PlanPicker.navigatorOptions = screenBar({
  title: 'NATIVE_BOOKING_PAYMENT_FINANCING_PAYMENT_PAGE_TITLE',
  hasCross: true,
});

export default PlanPicker;
