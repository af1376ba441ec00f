import { useDispatch } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useHasElapsed } from '#/components/page/useHasElapsed';
import { useTranslations } from '#/components/text';
import type { AppDispatch } from '#/store/asyncActions';
import { reconcileOrders } from '#/store/orders/reconcileOrders';

/** Most new trips arrive within this time. */
export const PENDING_TRIP_DELAY_MS = 3000;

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
