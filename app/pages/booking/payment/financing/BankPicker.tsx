import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';

import { OptionList } from './OptionList';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PAYMENT_FINANCING_BANK_PICKER_MODAL: {
      banks: readonly string[];
      selected?: string;
      onItemSelected: (bank: string) => void;
    };
  }
}

const BankPicker = ({
  banks,
  selected = '',
  onItemSelected,
}: PropsOf<'BOOKING_PAYMENT_FINANCING_BANK_PICKER_MODAL'>) => (
  <OptionList
    items={banks.map((title) => ({ title }))}
    selectedIndex={banks.indexOf(selected)}
    onSelect={(index) => onItemSelected(banks[index]!)}
  />
);

BankPicker.navigatorOptions = createTopBar({
  title: 'NATIVE_BOOKING_PAYMENT_FINANCING_BANK_PAGE_TITLE',
  showClose: true,
});

export default BankPicker;
