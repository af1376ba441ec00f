import { type ReactNode, useMemo, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { useDeviceToken } from '#/components/account/useDeviceToken';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { device } from '#/platform/device';
import { useFirstSight } from '#/platform/navigation';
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

interface Props {
  onShow: () => void;
  onClose: () => void;
}

const NoAlertsNotice = ({ onShow, onClose }: Props) => {
  const t = useTexts();
  useFirstSight(onShow);
  return (
    <Notice
      picture="HOME_UPDATE_TOKEN"
      title={t('NATIVE_NOTIFICATIONS_REINSTALL_TITLE')}
      onClose={onClose}
    >
      {t('NATIVE_NOTIFICATIONS_REINSTALL_DESCRIPCION')}
    </Notice>
  );
};

/**
 * Without a push token nobody hears of a new gate. The notice of it stands on several pages of Home: it counts
 * as seen once, and is closed on all of them together.
 */
export const useNoAlertsNotice = (): ReactNode => {
  const dispatch = useDispatch<AppDispatch>();
  const hasNoToken = useDeviceToken() === '';
  const [isClosed, setIsClosed] = useState(false);
  const isTold = useRef(false);
  return useMemo(() => {
    if (!hasNoToken || isClosed) return null;
    const tell = () => {
      if (!isTold.current) void dispatch(tellShown());
      isTold.current = true;
    };
    return <NoAlertsNotice onShow={tell} onClose={() => setIsClosed(true)} />;
  }, [hasNoToken, isClosed, dispatch]);
};
