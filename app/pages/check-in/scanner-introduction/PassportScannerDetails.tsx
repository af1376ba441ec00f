import {
  navigateToPassportScannerRequestingPermissions,
  type PassportScan,
} from '#/components/form/camera/openDocumentScanner';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { images } from '#/config/theme/images';

import { ScannerIntroduction } from './ScannerIntroduction';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_PASSENGER_INFO_PASSPORT_SCANNER_DETAILS: PassportScan & {
      onNavigateToPassportScanner?: () => void;
    };
  }
}

type Props = PropsOf<'MY_TRIPS_CHECK_IN_PASSENGER_INFO_PASSPORT_SCANNER_DETAILS'>;

const PassportScannerDetails = ({ componentId, onNavigateToPassportScanner, ...scan }: Props) => {
  const t = useTranslations();
  return (
    <ScannerIntroduction
      heading={t('NATIVE_PASSPORT_SCANNER_DETAILS_HEADING')}
      title={t('NATIVE_PASSPORT_SCANNER_DETAILS_TITLE')}
      text={t('NATIVE_PASSPORT_SCANNER_DETAILS_SUBTITLE')}
      image={images.ANDROID_PASSPORT_SCANNER_EXAMPLE}
      scan={{
        text: t('NATIVE_PASSPORT_SCANNER_DETAILS_PRIMARY_CTA'),
        onPress: () => {
          onNavigateToPassportScanner?.();
          return navigateToPassportScannerRequestingPermissions(componentId, scan);
        },
      }}
      manualEntry={{
        text: t('NATIVE_PASSPORT_SCANNER_DETAILS_SECONDARY_CTA'),
        onPress: () => {
          scan.onFillOutFormManuallyPress?.();
          return NavigationService.dismissModal(componentId);
        },
      }}
    />
  );
};

export default PassportScannerDetails;
