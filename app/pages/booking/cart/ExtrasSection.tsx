import { useSelector } from 'react-redux';

import { SummaryItem } from '#/components/purchase/SummaryItem';
import { useTranslations } from '#/components/text';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { RootState } from '#/store/asyncActions';

import { TravelersExtras } from '../shared/purchase/TravelersExtras';

interface Props {
  cart: BookingShoppingCartUIModel;
}

export const ExtrasSection = ({ cart }: Props) => {
  const t = useTranslations();
  const plan = useSelector(({ booking }: RootState) => booking.MSIdetails);
  const cashFee = useSelector(({ booking }: RootState) => booking.cashFeeCharge?.cashFeeCharge);
  const currencyCode = cart.getCurrencyCode();
  return (
    <>
      <TravelersExtras cart={cart} />
      {(plan?.numberOfMonths ?? 1) > 1 && (
        <SummaryItem
          title={t('NATIVE_BOOKING_MSI_DESCRIPTION')}
          price={plan?.total}
          currencyCode={currencyCode}
        />
      )}
      {Boolean(cashFee) && (
        <SummaryItem
          title={t('NATIVE_BOOKING_FEE_CASH_PAYMENT_DESCRIPTION')}
          price={cashFee}
          currencyCode={currencyCode}
        />
      )}
    </>
  );
};
