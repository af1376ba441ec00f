/*
 * Lets the user switch push notifications on or off and shows two values that identify the device.
 * The token decides what is possible: without one the switch stays off and a notice about
 * reinstalling appears. `change` is the single path for a press; it updates the store, tracks the
 * choice and hands the result to `usePushSwitch`, which talks to the push service.
 */
import { useEffect, useState } from 'react';

import { useDeviceToken } from '#/components/account/useDeviceToken';
import { Page } from '#/components/page/Page';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { useTranslations } from '#/components/text';
import { DeviceUtils } from '#/config/DeviceUtils';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { device } from '#/platform/device';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { notificationsUpdate } from '#/store/appActions';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { CopyableValue } from './CopyableValue';
import { InputCheckRow } from './InputCheckRow';
import { ReinstallNotice } from './ReinstallNotice';
import { usePushSwitch } from './usePushSwitch';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS_NOTIFICATIONS: {
      marketingCloudDeviceToken?: string;
    };
  }
}

interface Props extends PropsOf<'SETTINGS_NOTIFICATIONS'> {
  dispatch: AppDispatch;
}

/**
 * Gives an empty string until the device id arrives, then renders once more with it.
 */
const useContactKey = (): string => {
  const [key, setKey] = useState('');
  useEffect(() => void device.getUniqueId().then(setKey), []);
  return key;
};

const Notifications = ({ dispatch, marketingCloudDeviceToken }: Props) => {
  const t = useTranslations();
  const foundToken = useDeviceToken();
  const token = marketingCloudDeviceToken || foundToken;
  // Only an empty string means that there is no token. An undefined one is not known yet, and
  // treating it the same would flash the notice and track it too early.
  const hasNoToken = token === '';
  const [isOn, setIsOn] = usePushSwitch();
  const [hasTried, setHasTried] = useState(false);
  const contactKey = useContactKey();
  useTrackScreenView('settings - notifications');

  // Reports the notice only on iOS and only while the token is missing; otherwise it returns
  // before asking for the device id.
  const trackNotice = async (eventAction: string) => {
    if (!hasNoToken || !DeviceUtils.isIOS) return;
    dispatch(
      TrackingActions.trackImpressionBannerReinstalar({
        eventAction,
        eventCategory: 'BannerNotificaciones',
        eventLabel: await device.getUniqueId(),
        name: 'Instala la app nuevamente',
      }),
    );
  };
  const trackOpening = useEffectEvent(() => trackNotice('TapNotificacionOff'));
  // Runs on opening and again if `hasNoToken` changes, so a lookup that ends without a token after
  // the first render is still tracked.
  useEffect(() => void trackOpening(), [hasNoToken]);

  // Turning on needs a token. A press to on without one gives `isEnabled` false, so the store gets
  // `key1: false`, push is disabled and the switch stays off. `hasTried` then turns the notice
  // urgent, which shows the user why nothing moved.
  const change = (value: boolean) => {
    const isEnabled = value && Boolean(token);
    dispatch(notificationsUpdate({ key1: isEnabled }));
    dispatch(TrackingActions.trackEventNotificationsOptionUpdate(isEnabled));
    setHasTried(true);
    void trackNotice('TapNotificacionOn');
    setIsOn(isEnabled);
  };

  return (
    <Page background="white">
      <InputCheckRow
        name={t('NATIVE_NOTIFICATIONS_NAME_1')}
        description={t('NATIVE_NOTIFICATIONS_DESCRIPTION_1')}
        value={Boolean(token) && isOn}
        onValueChange={change}
      />
      {hasNoToken && <ReinstallNotice isUrgent={hasTried} />}
      <CopyableValue title={t('NATIVE_MARKETING_CLOUD_TOKEN')} value={token ?? ''} />
      <CopyableValue title={t('NATIVE_NOTIFICATIONS_CONTACT_KEY')} value={contactKey} />
    </Page>
  );
};

Notifications.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_SETTINGS_NOTIFICATIONS',
  showClose: true,
});

export default Notifications;
