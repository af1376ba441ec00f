import { useTranslations } from '#/components/text';
import type { BridgePass } from '#/models/trips/bridgePasses';

export const useBridgePassTexts = ({ paxFullName, isExitingTijuana }: BridgePass) => {
  const t = useTranslations();
  return {
    title: t('NATIVE_ZIV_BOARDING_PASS_QR_TITLE'),
    name: paxFullName,
    direction: t(
      isExitingTijuana
        ? 'NATIVE_ZIV_BOARDING_PASS_QR_NORTHBOUND'
        : 'NATIVE_ZIV_BOARDING_PASS_QR_SOUTHBOUND',
    ),
  };
};
