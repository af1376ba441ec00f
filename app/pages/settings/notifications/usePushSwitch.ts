import { useHasPush } from '#/components/account/useHasPush';
import { allowPush } from '#/config/allowPush';
import { outside } from '#/platform/outside';

/** The switch for whether the service sends notifications to this device. */
export const usePushSwitch = () => {
  const [isOn = false, setIsOn] = useHasPush();
  const turn = async (next: boolean) => {
    setIsOn(next);
    if (next) setIsOn(await allowPush());
    else outside.marketing.disablePush();
  };
  return [isOn, turn] as const;
};
