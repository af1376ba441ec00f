import { useDispatch } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';
import { canResumeBooking, resumeBooking } from '#/flows/resumeBooking';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

/**
 * Lets the user resume a booking that was interrupted when the app closed, for example to load a
 * newer version.
 */
export const ResumeBookingNotice = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const canResume = useTimeAwareSelector(canResumeBooking);
  if (!canResume) return null;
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
