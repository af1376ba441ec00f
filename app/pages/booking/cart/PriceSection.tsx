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
  /** Of everything that is in the cart. */
  total: number;
  /** The travellers are known: the fare can be held for them. */
  canLockFare: boolean;
  /** Runs when the fare is held, or no longer. */
  onFareLockChange: () => unknown;
}

/** What the total is made of. */
export const PriceSection = ({ choices, total, canLockFare, onFareLockChange }: Props) => {
  const t = useTranslations();
  const { passengers, totalWithoutTaxes, totalTax } = getTotalBookingCartAndTaxes(choices);
  const planFee = useSelector(({ booking }: RootState) => booking.MSIdetails?.total ?? 0);
  const cashFee = useSelector(
    ({ booking }: RootState) => booking.cashFeeCharge?.cashFeeCharge ?? 0,
  );
  const others = sumAmounts([total, -totalWithoutTaxes, -totalTax, -planFee, -cashFee]);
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
      {others > 0 && (
        <PriceLine variant="strong" name={t('NATIVE_BOOKING_CART_OTHERS')} amount={others} />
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
