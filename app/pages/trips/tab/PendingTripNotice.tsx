import { useDispatch } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useHasElapsed } from '#/components/page/useHasElapsed';
import { useTranslations } from '#/components/text';
import type { AppDispatch } from '#/store/asyncActions';
import { reconcileOrders } from '#/store/orders/reconcileOrders';

/** A trip that was just booked mostly comes at once. */
export const PENDING_TRIP_DELAY_MS = 3000;

/** Tells above the other trips of one that was just booked, and has yet to come to this device. */
export const PendingTripNotice = ({ code }: { code: string }) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  if (!useHasElapsed(PENDING_TRIP_DELAY_MS)) return null;
  return (
    <Notice
      kind="warning"
      title={t('NATIVE_MY_TRIPS_AWAITED_TITLE', { code })}
      action={{
        label: t('NATIVE_SCREEN_FAILURE_RETRY'),
        onPress: () => dispatch(reconcileOrders()),
      }}
    >
      {t('NATIVE_MY_TRIPS_AWAITED_TEXT')}
    </Notice>
  );
};
