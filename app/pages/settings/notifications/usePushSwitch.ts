import { usePushEnabled } from '#/components/account/usePushEnabled';
import { enablePushNotifications } from '#/config/enablePushNotifications';
import { externalServices } from '#/platform/external-services';

/** The switch for whether the service sends notifications to this device. */
export const usePushSwitch = () => {
  const [isOn = false, setIsOn] = usePushEnabled();
  const turn = async (next: boolean) => {
    setIsOn(next);
    if (next) setIsOn(await enablePushNotifications());
    else externalServices.marketing.disablePush();
  };
  return [isOn, turn] as const;
};
