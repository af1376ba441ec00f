import { AmountRow } from '#/components/layout/AmountRow';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { getAncillaryType } from '#/models/booking/ancillarySelection';
import {
  getPaidInsurances,
  getPriceBreakdown,
  type PriceCategory,
} from '#/models/booking/priceBreakdown';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { getInsuranceTitle } from '#/models/cart/getInsuranceTitle';

const NAMES: Readonly<
  Record<Exclude<PriceCategory, 'insurance'> | 'plan' | 'cash', TranslationKey>
> = {
  flights: 'NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS',
  seats: 'NATIVE_BOOKING_CART_STEP_TITLE_SEATS',
  extras: 'NATIVE_BOOKING_CART_STEP_TITLE_EXTRA',
  plan: 'NATIVE_BOOKING_MSI_DESCRIPTION',
  cash: 'NATIVE_BOOKING_FEE_CASH_PAYMENT_DESCRIPTION',
};

interface Props {
  cart: BookingShoppingCartUIModel;
  fees: { plan?: number; cash?: number };
  /** Part of the cart's total that is such a fee. It is 0 until the booking is ordered. */
  feeInTotal?: number;
  isWithoutFlights?: boolean;
}

export const BookingPriceBreakdown = ({
  cart,
  fees: { plan = 0, cash = 0 },
  feeInTotal = 0,
  isWithoutFlights = false,
}: Props) => {
  const t = useTranslations();
  const amounts = [
    ...getPriceBreakdown(cart, feeInTotal),
    { kind: 'plan' as const, amount: plan },
    { kind: 'cash' as const, amount: cash },
  ];
  const names = {
    ...NAMES,
    insurance: getInsuranceTitle(getPaidInsurances(cart).map(getAncillaryType)),
  };
  return amounts
    .filter(({ kind, amount }) => amount !== 0 && !(isWithoutFlights && kind === 'flights'))
    .map(({ kind, amount }) => (
      <AmountRow
        key={kind}
        name={<Text tone="secondary">{t(names[kind])}</Text>}
        amount={
          <Text variant="figure">
            {MessageFormat.formatCurrency(amount, { alwaysShowsCents: true })}
          </Text>
        }
      />
    ));
};
