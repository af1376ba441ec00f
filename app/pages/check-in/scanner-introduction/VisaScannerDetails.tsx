import { Platform } from 'react-native';

import {
  navigateToVisaScannerRequestingPermissions,
  type VisaScan,
} from '#/components/form/camera/openDocumentScanner';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { images } from '#/config/theme/images';

import { ScannerIntroduction } from './ScannerIntroduction';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_PASSENGER_INFO_VISA_SCANNER_DETAILS: VisaScan;
  }
}

type Props = PropsOf<'MY_TRIPS_CHECK_IN_PASSENGER_INFO_VISA_SCANNER_DETAILS'>;

const VisaScannerDetails = ({ componentId, ...scan }: Props) => {
  const t = useTranslations();
  return (
    <ScannerIntroduction
      heading={t('NATIVE_CKN_APP_SCAN_VISA_PRINCIPAL_TITLE')}
      title={t('NATIVE_CKN_APP_SCAN_VISA_SECONDARY_TITLE')}
      text={t('NATIVE_CKN_APP_SCAN_VISA_FUNCTIONALITY_DESCRIPTION')}
      image={images[`${Platform.OS === 'ios' ? 'IOS' : 'ANDROID'}_VISA_SCANNER_EXAMPLE`]}
      scan={{
        text: t('NATIVE_CKN_APP_SCAN_VISA_CTA_START_SCANNING'),
        onPress: () => navigateToVisaScannerRequestingPermissions(componentId, scan),
      }}
      manualEntry={{
        text: t('NATIVE_CKN_APP_SCAN_VISA_MANUAL_ENTRY'),
        onPress: () => NavigationService.dismissModal(componentId),
      }}
    />
  );
};

export default VisaScannerDetails;
