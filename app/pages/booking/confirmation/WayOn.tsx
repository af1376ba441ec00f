import { Answers } from '#/components/page/Answers';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { showTrips } from '#/config/showTrips';
import { isPurchaseOver, type PurchaseStatus } from '#/models/purchases/purchaseStatus';

interface Props {
  status: PurchaseStatus;
  /** It could not be read, and nothing can be done for it yet. */
  isMissing: boolean;
  /** The payment is about to open. */
  isStarting: boolean;
  pay: () => void;
  bookAgain: () => void;
}

/** To the trips, and to the payment where one is due. */
export const WayOn = ({ status, isMissing, isStarting, pay, bookAgain }: Props) => {
  const t = useTexts();
  const toTrips = { text: t('NATIVE_BOOKING_CONFIRMATION_TO_TRIPS'), onPress: showTrips };
  const payment = {
    text: t('NATIVE_MY_TRIPS_ON_HOLD_PAY'),
    requireInternet: true,
    isBusy: isStarting,
    onPress: pay,
  };
  const newBooking = { text: t('NATIVE_HOME_PNR_ONHOLD_BOOK'), onPress: bookAgain };
  const next = status.kind === 'held' ? payment : isPurchaseOver(status) ? newBooking : undefined;
  return (
    <Answers accept={next ?? toTrips} onCancel={next && toTrips.onPress} cancelText={toTrips.text}>
      {isMissing && <Notice kind="warning">{t('NATIVE_BOOKING_CONFIRMATION_TRIP_MISSING')}</Notice>}
    </Answers>
  );
};
