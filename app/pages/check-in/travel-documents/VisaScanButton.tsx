import { useState } from 'react';

import { openVisaScannerDetailsModal } from '#/components/form/camera/openDocumentScanner';
import { ScanButton, useCanScanDocuments } from '#/components/form/camera/ScanButton';
import { useFormController } from '#/components/form/engine/withForm';
import { ScanWarning } from '#/components/overlays/ScanWarning';
import { useTranslations } from '#/components/text';
import type { ScannedVisa } from '#/models/documents/visaReader';

export const VisaScanButton = () => {
  const t = useTranslations();
  const { change } = useFormController();
  const canScan = useCanScanDocuments();
  const [isIncomplete, setIsIncomplete] = useState(false);
  if (!canScan) return null;

  const fillIn = ({ number, expirationDate, issueCity }: ScannedVisa) => {
    if (number) change('visaNumber', number);
    if (expirationDate) change('visaExpirationDate', expirationDate);
    if (issueCity) change('visaEmisionCountry', issueCity);
  };
  const scan = () =>
    openVisaScannerDetailsModal({
      pageType: 'checkin',
      onVisaScanSuccess: (visa) => {
        setIsIncomplete(!visa.number || !visa.expirationDate || !visa.issueCity);
        fillIn(visa);
      },
    });
  const scanAgain = () => {
    setIsIncomplete(false);
    scan();
  };
  return (
    <>
      <ScanButton label={t('NATIVE_CKN_APP_SCAN_VISA_SECONDARY_TITLE')} onPress={scan} />
      <ScanWarning
        isVisible={isIncomplete}
        title={t('NATIVE_CKN_APP_SCAN_VISA_SCAN_ERROR_TITLE')}
        subtitle={t('NATIVE_CKN_APP_SCAN_VISA_SCAN_ERROR_DESCRIPTION')}
        cancelMessage={t('NATIVE_CKN_APP_SCAN_VISA_CTA_EDIT')}
        okMessage={t('NATIVE_CKN_APP_SCAN_VISA_CTA_SCAN_AGAIN')}
        handleCancel={() => setIsIncomplete(false)}
        handleAccepted={scanAgain}
      />
    </>
  );
};
