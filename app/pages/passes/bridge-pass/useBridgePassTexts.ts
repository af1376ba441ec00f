import { useTranslations } from '#/components/text';
import { type BridgePass, getDirectionKey } from '#/models/trips/bridgePasses';

export const useBridgePassTexts = (pass: BridgePass) => {
  const t = useTranslations();
  return {
    title: t('NATIVE_ZIV_BOARDING_PASS_QR_TITLE'),
    name: pass.paxFullName,
    direction: t(getDirectionKey(pass)),
  };
};
