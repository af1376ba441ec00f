import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';

import { useDeviceToken } from '#/components/account/device-token/useDeviceToken';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { device } from '#/platform/device';
import type { AppDispatch, AppThunk } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

const tellShown = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(
    TrackingActions.trackImpressionBannerReinstalar({
      eventAction: 'TapNotificacionOn',
      eventCategory: 'BannerHome',
      eventLabel: await device.getUniqueId(),
      name: 'Instala la app nuevamente',
    }),
  );
};

/** Without a push token nobody hears of a new gate. */
export const NoAlertsNotice = () => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const hasNoToken = useDeviceToken() === '';
  const [isClosed, setIsClosed] = useState(false);
  useEffect(() => {
    if (hasNoToken) void dispatch(tellShown());
  }, [hasNoToken, dispatch]);
  if (!hasNoToken || isClosed) return null;
  return (
    <Notice title={t('NATIVE_NOTIFICATIONS_REINSTALL_TITLE')} onClose={() => setIsClosed(true)}>
      {t('NATIVE_NOTIFICATIONS_REINSTALL_DESCRIPCION')}
    </Notice>
  );
};
