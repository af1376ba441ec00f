import { useTexts } from '#/components/text';
import type { BridgePass } from '#/models/trips/bridgePasses';

/** What a pass says beside its code, on the screen and on paper. */
export const usePassWords = ({ paxFullName, isExitingTijuana }: BridgePass) => {
  const t = useTexts();
  return {
    title: t('NATIVE_ZIV_BOARDING_PASS_QR_TITLE'),
    name: paxFullName,
    way: t(
      isExitingTijuana
        ? 'NATIVE_ZIV_BOARDING_PASS_QR_NORTHBOUND'
        : 'NATIVE_ZIV_BOARDING_PASS_QR_SOUTHBOUND',
    ),
  };
};
