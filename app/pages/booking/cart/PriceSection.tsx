import { useSelector } from 'react-redux';

import { useTranslations } from '#/components/text';
import { sumAmounts } from '#/models/base/money';
import type { FareChoiceUIModel } from '#/models/booking/FareChoiceUIModel';
import { getTotalBookingCartAndTaxes } from '#/models/booking/flightTotals';
import type { RootState } from '#/store/asyncActions';

import { FareLock } from '../shared/fare-lock/FareLock';
import { PassengerPriceBreakdown, PriceLine } from '../shared/purchase/PassengerPriceBreakdown';

interface Props {
  choices: readonly FareChoiceUIModel[];
  total: number;
  canLockFare: boolean;
  onFareLockChange: () => unknown;
}

export const PriceSection = ({ choices, total, canLockFare, onFareLockChange }: Props) => {
  const t = useTranslations();
  const { passengers, totalWithoutTaxes, totalTax } = getTotalBookingCartAndTaxes(choices);
  const planFee = useSelector(({ booking }: RootState) => booking.MSIdetails?.total ?? 0);
  const cashFee = useSelector(
    ({ booking }: RootState) => booking.cashFeeCharge?.cashFeeCharge ?? 0,
  );
  const otherCharges = sumAmounts([total, -totalWithoutTaxes, -totalTax, -planFee, -cashFee]);
  return (
    <>
      <PassengerPriceBreakdown passengers={passengers} />
      <PriceLine
        variant="strong"
        name={t('NATIVE_BOOKING_CART_TAXES_TITLE_SUBTOTAL')}
        amount={totalWithoutTaxes}
      />
      <PriceLine
        variant="strong"
        name={t('NATIVE_BOOKING_CART_TAXES_TITLE_TAX_TOTAL')}
        amount={totalTax}
      />
      {otherCharges > 0 && (
        <PriceLine variant="strong" name={t('NATIVE_BOOKING_CART_OTHERS')} amount={otherCharges} />
      )}
      {planFee > 0 && (
        <PriceLine variant="strong" name={t('NATIVE_BOOKING_MSI_DESCRIPTION')} amount={planFee} />
      )}
      {cashFee > 0 && (
        <PriceLine
          variant="strong"
          name={t('NATIVE_BOOKING_FEE_CASH_PAYMENT_DESCRIPTION')}
          amount={cashFee}
        />
      )}
      {canLockFare && <FareLock onChange={onFareLockChange} />}
    </>
  );
};
