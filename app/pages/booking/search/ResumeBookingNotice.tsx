import { useDispatch } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { canResumeBooking, resumeBooking } from '#/flows/resumeBooking';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

/** Leads back to a booking in whose middle the app was closed, for instance to begin anew with a newer version. */
export const ResumeBookingNotice = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const canGoOn = useTimeAwareSelector(canResumeBooking);
  if (!canGoOn) return null;
  const action = {
    label: t('NATIVE_BOOK_A_FLIGHT_KEPT_BOOKING_CTA'),
    onPress: () => dispatch(resumeBooking(componentId)),
  };
  return (
    <Notice title={t('NATIVE_BOOK_A_FLIGHT_KEPT_BOOKING_TITLE')} action={action}>
      {t('NATIVE_BOOK_A_FLIGHT_KEPT_BOOKING_TEXT')}
    </Notice>
  );
};
