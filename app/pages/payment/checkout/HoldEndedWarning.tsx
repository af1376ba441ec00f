import { useSelector } from 'react-redux';

import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { useTranslations } from '#/components/text';
import { useTripPolling } from '#/components/trip/status-polling';
import { getHoldOffer } from '#/components/trip/hold/getHoldOffer';
import { NavigationService } from '#/config/NavigationService';
import { showBookingTab } from '#/config/showBookingTab';
import { showTrips } from '#/config/showTrips';
import type { RootState } from '#/store/asyncActions';
import { findPaidDuplicateTrip } from '#/store/purchases/findPaidDuplicateTrip';
import { usePurchaseStatus } from '#/store/purchases/purchaseStatus';

/**
 * Tells the user that a held trip can't be paid for any more: the deadline has passed, or it was
 * paid for elsewhere. Its button opens a new search, or the trip.
 */
export const HoldEndedWarning = ({ pnrCode }: { pnrCode: string }) => {
  const t = useTranslations();
  useTripPolling();
  const status = usePurchaseStatus(pnrCode);
  const isPaidHere = useSelector(
    ({ confirmation }: RootState) => confirmation.confirmationModel !== null,
  );
  const paidPnrCode = useSelector((state: RootState) => findPaidDuplicateTrip(state, pnrCode));
  const { title, text, action } = getHoldOffer(status, { isMember: true, paidPnrCode });
  const search = async () => {
    showBookingTab();
    await NavigationService.dismissAllModals();
  };
  if (status.kind === 'paid') {
    return (
      <OverlayWarning
        visible={!isPaidHere}
        title={t('NATIVE_PAYMENT_ONHOLD_PAID_TITLE')}
        description={t('NATIVE_PAYMENT_ONHOLD_PAID_TEXT')}
        buttonRed={t('NATIVE_BOOKING_CONFIRMATION_TO_TRIPS')}
        actionRedButton={showTrips}
      />
    );
  }
  const canBookAgain = action === 'book';
  return (
    <OverlayWarning
      visible={status.kind === 'expired' || status.kind === 'cancelled'}
      title={t(title)}
      description={t(text, { code: paidPnrCode ?? '' })}
      buttonRed={t(
        canBookAgain ? 'NATIVE_HOME_PNR_ONHOLD_BOOK' : 'NATIVE_BOOKING_CONFIRMATION_TO_TRIPS',
      )}
      actionRedButton={canBookAgain ? search : showTrips}
    />
  );
};
