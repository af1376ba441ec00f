/*
 * Offers the push state as a value and a setter: unknown counts as off, and turning on shows at
 * once, then follows the device's answer.
 */
import { usePushEnabled } from '#/components/account/usePushEnabled';
import { enablePushNotifications } from '#/config/enablePushNotifications';
import { externalServices } from '#/platform/external-services';

export const usePushSwitch = () => {
  const [isOn = false, setIsOn] = usePushEnabled();
  const switchPush = async (next: boolean) => {
    setIsOn(next);
    if (next) setIsOn(await enablePushNotifications());
    else externalServices.marketing.disablePush();
  };
  return [isOn, switchPush] as const;
};
