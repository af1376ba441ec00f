import { useDispatch } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { canGoOnBooking, goOnBooking } from '#/flows/goOnBooking';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { useTimed } from '#/store/trips/useTimed';

/** Leads back to a booking in whose middle the app was closed, for instance to begin anew with a newer version. */
export const KeptBooking = () => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const canGoOn = useTimed(canGoOnBooking);
  if (!canGoOn) return null;
  const action = {
    label: t('NATIVE_BOOK_A_FLIGHT_KEPT_BOOKING_CTA'),
    onPress: () => dispatch(goOnBooking(componentId)),
  };
  return (
    <Notice title={t('NATIVE_BOOK_A_FLIGHT_KEPT_BOOKING_TITLE')} action={action}>
      {t('NATIVE_BOOK_A_FLIGHT_KEPT_BOOKING_TEXT')}
    </Notice>
  );
};
