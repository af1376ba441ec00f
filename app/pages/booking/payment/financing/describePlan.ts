import { MessageFormat } from '#/config/MessageFormat';
import TranslateManager from '#/config/TranslateManager';
import type { MoneyAndPoints } from '#/models/base/money';
import type { Installment } from '#/models/booking/bookingFormsOfPayment';

export const describePlan = (
  { numberOfMonths = 1, installmentFee }: Installment,
  { money, currencyCode }: MoneyAndPoints,
) => {
  const fee = installmentFee?.total ?? 0;
  const isOnePayment = numberOfMonths === 1;
  const amount = MessageFormat.formatPrice((money + fee) / numberOfMonths, currencyCode, {
    alwaysShowsCents: true,
  });
  return {
    title: isOnePayment
      ? TranslateManager.get('NATIVE_BOOKING_PAYMENT_FINANCING_PAYMENT_ONE_PAYMENT')
      : TranslateManager.get('NATIVE_BOOKING_PAYMENT_FINANCING_PAYMENT_MONTHS', {
          months: numberOfMonths,
        }),
    price: isOnePayment
      ? amount
      : TranslateManager.get('NATIVE_BOOKING_PAYMENT_FINANCING_PAYMENT_EACH', { price: amount }),
    short: `${numberOfMonths} × ${amount}`,
    description: TranslateManager.get('NATIVE_BOOKING_PAYMENT_FINANCING_PAYMENT_FEE', {
      // The text contains the currency sign.
      fee: MessageFormat.formatNumber(isOnePayment ? 0 : fee, { alwaysShowsCents: true }),
      currency: currencyCode ?? '',
    }),
  };
};
