import { Answers } from '#/components/page/Answers';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';

import { showTrips } from './useWayOut';

interface Props {
  isPaid: boolean;
  /** It could not be read, and nothing can be done for it yet. */
  isMissing: boolean;
  /** The payment is about to open. */
  isStarting: boolean;
  pay: () => void;
}

/** To the trips, and to the payment where one is due. */
export const WayOn = ({ isPaid, isMissing, isStarting, pay }: Props) => {
  const t = useTexts();
  const toTrips = t('NATIVE_BOOKING_CONFIRMATION_TO_TRIPS');
  const payment = {
    text: t('NATIVE_MY_TRIPS_ON_HOLD_PAY'),
    requireInternet: true,
    isBusy: isStarting,
    onPress: pay,
  };
  return (
    <Answers
      accept={isPaid ? { text: toTrips, onPress: showTrips } : payment}
      onCancel={isPaid ? undefined : showTrips}
      cancelText={toTrips}
    >
      {isMissing && <Notice kind="warning">{t('NATIVE_BOOKING_CONFIRMATION_TRIP_MISSING')}</Notice>}
    </Answers>
  );
};
