import { ConfirmFooter } from '#/components/page/ConfirmFooter';
import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { showTrips } from '#/config/showTrips';
import { isPurchaseVoid, type PurchaseStatus } from '#/models/purchases/purchaseStatus';

interface Props {
  status: PurchaseStatus;
  /** The trip could not be loaded, so it cannot be paid or changed yet. */
  isTripMissing: boolean;
  isOpeningPayment: boolean;
  pay: () => void;
  bookAgain: () => void;
}

export const ConfirmationFooter = ({
  status,
  isTripMissing,
  isOpeningPayment,
  pay,
  bookAgain,
}: Props) => {
  const t = useTranslations();
  const toTrips = { text: t('NATIVE_BOOKING_CONFIRMATION_TO_TRIPS'), onPress: showTrips };
  const payment = {
    text: t('NATIVE_MY_TRIPS_ON_HOLD_PAY'),
    // A user who has chosen to pay in a shop needs the references above, not this button.
    color: status.kind === 'held' && status.reason === 'cash' ? 'QV_LIGHT_BLUE' : undefined,
    requireInternet: true,
    isBusy: isOpeningPayment,
    onPress: pay,
  };
  const newBooking = { text: t('NATIVE_HOME_PNR_ONHOLD_BOOK'), onPress: bookAgain };
  const next = status.kind === 'held' ? payment : isPurchaseVoid(status) ? newBooking : undefined;
  return (
    <ConfirmFooter
      accept={next ?? toTrips}
      onCancel={next && toTrips.onPress}
      cancelText={toTrips.text}
    >
      {isTripMissing && (
        <Notice kind="warning">{t('NATIVE_BOOKING_CONFIRMATION_TRIP_MISSING')}</Notice>
      )}
    </ConfirmFooter>
  );
};
