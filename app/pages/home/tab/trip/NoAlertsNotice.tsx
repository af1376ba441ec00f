import { useState } from 'react';

import { useDeviceToken } from '#/components/account/device-token/useDeviceToken';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';

/** Without a push token nobody hears of a new gate. */
export const NoAlertsNotice = () => {
  const t = useTexts();
  const hasNoToken = useDeviceToken() === '';
  const [isClosed, setIsClosed] = useState(false);
  if (!hasNoToken || isClosed) return null;
  return (
    <Notice
      title={t('NATIVE_NOTIFICATIONS_REINSTALL_TITLE')}
      action={{ label: t('NATIVE_BUTTON_CLOSE'), onPress: () => setIsClosed(true) }}
    >
      {t('NATIVE_NOTIFICATIONS_REINSTALL_DESCRIPCION')}
    </Notice>
  );
};
