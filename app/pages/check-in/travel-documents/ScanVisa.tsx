import { useState } from 'react';
import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { openVisaScannerDetailsModal } from '#/components/form/camera/openDocumentScanner';
import { useFormController } from '#/components/form/engine/withForm';
import { OverlayWarning } from '#/components/overlays/overlay-warning';
import { useTexts } from '#/components/text';
import type { ScannedVisa } from '#/models/documents/visaReader';
import { canReadTexts } from '#/platform/text-recognition';
import { getStorefrontData } from '#/store/sessionSelectors';

/** Fills in the visa with the camera, where there is one and the market allows it. */
export const ScanVisa = () => {
  const t = useTexts();
  const { change } = useFormController();
  const isAllowed = useSelector(getStorefrontData)?.docScanningApp === 'true';
  const [isUnsure, setUnsure] = useState(false);
  if (!isAllowed || !canReadTexts()) return null;

  /** What the camera could not read stays as it was typed. */
  const fillIn = ({ number, expirationDate, issueCity }: ScannedVisa) => {
    if (number) change('visaNumber', number);
    if (expirationDate) change('visaExpirationDate', expirationDate);
    if (issueCity) change('visaEmisionCountry', issueCity);
  };
  const scan = () =>
    openVisaScannerDetailsModal({
      pageType: 'checkin',
      onVisaScanSuccess: (visa) => {
        setUnsure(!visa.number || !visa.expirationDate || !visa.issueCity);
        fillIn(visa);
      },
    });
  const scanAgain = () => {
    setUnsure(false);
    scan();
  };
  return (
    <>
      <ButtonGeneral
        type="outline"
        color="QV_LIGHT_BLUE"
        icon="NEW_CAMERA"
        iconColor="QV_LIGHT_BLUE"
        style={{ marginBottom: 16 }}
        onPress={scan}
      >
        {t('NATIVE_CKN_APP_SCAN_VISA_SECONDARY_TITLE')}
      </ButtonGeneral>
      <OverlayWarning
        visible={isUnsure}
        title={t('NATIVE_CKN_APP_SCAN_VISA_SCAN_ERROR_TITLE')}
        description={t('NATIVE_CKN_APP_SCAN_VISA_SCAN_ERROR_DESCRIPTION')}
        buttonRed={t('NATIVE_CKN_APP_SCAN_VISA_CTA_SCAN_AGAIN')}
        actionRedButton={scanAgain}
        buttonWhite={t('NATIVE_CKN_APP_SCAN_VISA_CTA_EDIT')}
        actionWhiteButton={() => setUnsure(false)}
      />
    </>
  );
};
