import { useDispatch } from 'react-redux';

import { Notice } from '#/components/page/Notice';
import { useIsLong } from '#/components/page/useIsLong';
import { useTexts } from '#/components/text';
import type { AppDispatch } from '#/store/asyncActions';
import { settleOrders } from '#/store/orders/settleOrders';

/** A trip that was just booked mostly comes at once. */
export const PATIENCE = 3000;

/** Tells above the other trips of one that was just booked, and has yet to come to this device. */
export const AwaitedTripNotice = ({ code }: { code: string }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  if (!useIsLong(PATIENCE)) return null;
  return (
    <Notice
      kind="warning"
      title={t('NATIVE_MY_TRIPS_AWAITED_TITLE', { code })}
      action={{ label: t('NATIVE_SCREEN_FAILURE_RETRY'), onPress: () => dispatch(settleOrders()) }}
    >
      {t('NATIVE_MY_TRIPS_AWAITED_TEXT')}
    </Notice>
  );
};
