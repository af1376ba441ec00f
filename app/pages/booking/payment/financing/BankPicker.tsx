import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';

import { ChoiceList } from './ChoiceList';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PAYMENT_FINANCING_BANK_PICKER_MODAL: {
      banks: readonly string[];
      selected?: string;
      onItemSelected: (bank: string) => void;
    };
  }
}

/** Asks which bank a card is of: each has its own plans to pay by the month. */
const BankPicker = ({
  banks,
  selected = '',
  onItemSelected,
}: PropsOf<'BOOKING_PAYMENT_FINANCING_BANK_PICKER_MODAL'>) => (
  <ChoiceList
    items={banks.map((title) => ({ title }))}
    chosen={banks.indexOf(selected)}
    onChoose={(place) => onItemSelected(banks[place]!)}
  />
);

BankPicker.navigatorOptions = screenBar({
  title: 'NATIVE_BOOKING_PAYMENT_FINANCING_BANK_PAGE_TITLE',
  hasCross: true,
});

export default BankPicker;
