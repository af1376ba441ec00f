import { useEffect, useState } from 'react';

import {
  openPassportScannerDetailsModal,
  openVisaScannerDetailsModal,
} from '#/components/form/camera/openDocumentScanner';
import { ScanButton } from '#/components/form/camera/ScanButton';
import { useFormController } from '#/components/form/engine/withForm';
import { useStableCallback } from '#/components/page/useStableCallback';
import { ScanWarning } from '#/components/overlays/ScanWarning';
import { useTranslations } from '#/components/text';
import type { DocumentSuffix, PersonValues } from '#/models/person/PersonValues';

import type { DocumentKind } from '../shared/profileSections';

const texts = {
  passport: {
    caption: 'NATIVE_PRO_APP_TRAVELDOCS_TOOLTIP_SCAN_PASSPORT',
    label: 'NATIVE_PASSPORT_SCANNER_DETAILS_TITLE',
    title: 'NATIVE_PRO_APP_SCAN_PASSPORT_SCAN_ERROR_TITLE',
    description: 'NATIVE_PRO_APP_SCAN_PASSPORT_SCAN_ERROR_DESCRIPTION',
    again: 'NATIVE_PRO_APP_PASSPORT_VISA_CTA_SCAN_AGAIN',
    edit: 'NATIVE_PRO_APP_SCAN_PASSPORT_CTA_EDIT',
  },
  visa: {
    caption: 'NATIVE_PRO_APP_TRAVELDOCS_TOOLTIP_SCAN_VISA',
    label: 'NATIVE_CKN_APP_SCAN_VISA_SECONDARY_TITLE',
    title: 'NATIVE_PRO_APP_SCAN_VISA_SCAN_ERROR_TITLE',
    description: 'NATIVE_PRO_APP_SCAN_VISA_SCAN_ERROR_DESCRIPTION',
    again: 'NATIVE_PRO_APP_SCAN_VISA_CTA_SCAN_AGAIN',
    edit: 'NATIVE_PRO_APP_SCAN_VISA_CTA_EDIT',
  },
} as const;

const SCANNER_OPEN_DELAY_MS = 800;

/** `onRead` receives an empty string for each value that could not be read. */
const openScanner = (
  kind: DocumentKind,
  onRead: (values: PersonValues) => void,
  onFailure: () => void,
): void =>
  kind === 'passport'
    ? openPassportScannerDetailsModal({
        onPassportScanSuccess: ({
          passportNumber = '',
          passportExpiry = '',
          passportIssuer = '',
          passportNationality = '',
        }) => onRead({ passportNumber, passportExpiry, passportIssuer, passportNationality }),
        onPassportScanFailure: onFailure,
      })
    : openVisaScannerDetailsModal({
        pageType: 'profile',
        onVisaScanSuccess: ({ number, expirationDate, issueCity }) =>
          onRead({
            visaNumber: number,
            visaExpirationDate: expirationDate,
            visaEmisionCountry: issueCity,
          }),
        onVisaScanFailure: onFailure,
      });

interface Props {
  kind: DocumentKind;
  suffix: DocumentSuffix;
  isNew: boolean;
  onScanned: () => void;
}

/**
 * Opens the camera and fills in all fields of the document. Values that the camera could not read
 * stay as they are.
 */
export const DocumentScanButton = ({ kind, suffix, isNew, onScanned }: Props) => {
  const t = useTranslations();
  const { change, getValues } = useFormController();
  const [isUnsure, setIsUnsure] = useState(false);

  const fillIn = (found: PersonValues) => {
    const read = Object.entries(found).filter(([, value]) => value);
    for (const [field, value] of read) change(`${field}${suffix}`, value);
    setIsUnsure(read.length < Object.keys(found).length);
    onScanned();
  };
  const scan = useStableCallback((isRepeated: boolean = false) => {
    // If the first scan of a passport finds nothing, there is no warning: the user can fill in the
    // form.
    const handleFailure = () => setIsUnsure(isRepeated || kind === 'visa');
    const read = (found: PersonValues) =>
      Object.values(found).some(Boolean) ? fillIn(found) : handleFailure();
    openScanner(kind, read, handleFailure);
  });
  const scanNewDocument = useStableCallback(() => {
    if (!getValues()[`${kind}Number${suffix}`]) scan();
  });
  useEffect(() => {
    if (!isNew) return undefined;
    const timer = setTimeout(scanNewDocument, SCANNER_OPEN_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isNew, scanNewDocument]);

  const { caption, label, title, description, again, edit } = texts[kind];
  return (
    <>
      <ScanButton label={t(label)} caption={t(caption)} onPress={() => scan()} />
      <ScanWarning
        isVisible={isUnsure}
        title={t(title)}
        subtitle={t(description)}
        cancelMessage={t(edit)}
        okMessage={t(again)}
        handleCancel={() => setIsUnsure(false)}
        handleAccepted={() => {
          setIsUnsure(false);
          scan(true);
        }}
      />
    </>
  );
};
