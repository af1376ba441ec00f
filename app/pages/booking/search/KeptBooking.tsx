import { useDispatch, useSelector } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { canGoOnBooking, goOnBooking } from '#/flows/goOnBooking';
import { useMinute } from '#/platform/clock/useMinute';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';

/** Leads back to a booking in whose middle the app was closed, for instance to begin anew with a newer version. */
export const KeptBooking = () => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  // The cart expires without a change of the state.
  useMinute();
  const canGoOn = useSelector((state: RootState) => canGoOnBooking(state));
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
