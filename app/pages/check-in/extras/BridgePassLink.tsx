import Link from '#/components/controls/link/Link';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { CartPNR } from '#/models/cart/CartPNR';
import { generateZIVData } from '#/models/trips/bridgePasses';

interface Props {
  cart: CartPNR;
  legCode: string;
  pnrCode: string;
}

export const BridgePassLink = ({ cart, legCode, pnrCode }: Props) => {
  const t = useTranslations();
  const zivData = generateZIVData(cart.getAllTravelers(), legCode);
  if (!zivData?.length) return null;
  const open = () =>
    NavigationService.showModal({
      screen: ScreenNames.ZIV_BOARDING_PASS,
      passProps: { zivData, pnrCode },
    });
  return <Link onPress={open}>{t('NATIVE_ZIV_PASS_TITLE')}</Link>;
};
