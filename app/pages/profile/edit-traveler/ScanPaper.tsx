import { useEffect, useState } from 'react';

import {
  openPassportScannerDetailsModal,
  openVisaScannerDetailsModal,
} from '#/components/form/camera/openDocumentScanner';
import { ScanButton } from '#/components/form/camera/ScanButton';
import { useFormController } from '#/components/form/engine/withForm';
import { useStableCallback } from '#/components/page/useStableCallback';
import { OverlayWarning } from '#/components/overlays/OverlayWarning';
import { useTexts } from '#/components/text';
import type { PaperSuffix, PersonValues } from '#/models/person/PersonValues';

import type { PaperKind } from '../shared/travelerParts';

const texts = {
  passport: {
    label: 'NATIVE_PASSPORT_SCANNER_DETAILS_TITLE',
    title: 'NATIVE_PRO_APP_SCAN_PASSPORT_SCAN_ERROR_TITLE',
    description: 'NATIVE_PRO_APP_SCAN_PASSPORT_SCAN_ERROR_DESCRIPTION',
    again: 'NATIVE_PRO_APP_PASSPORT_VISA_CTA_SCAN_AGAIN',
    edit: 'NATIVE_PRO_APP_SCAN_PASSPORT_CTA_EDIT',
  },
  visa: {
    label: 'NATIVE_CKN_APP_SCAN_VISA_SECONDARY_TITLE',
    title: 'NATIVE_PRO_APP_SCAN_VISA_SCAN_ERROR_TITLE',
    description: 'NATIVE_PRO_APP_SCAN_VISA_SCAN_ERROR_DESCRIPTION',
    again: 'NATIVE_PRO_APP_SCAN_VISA_CTA_SCAN_AGAIN',
    edit: 'NATIVE_PRO_APP_SCAN_VISA_CTA_EDIT',
  },
} as const;

/** Time to see for what the camera opens. */
const PAUSE = 800;

/** Opens the camera; `onRead` gets what it has found, with an empty text for what it could not read. */
const openScanner = (
  kind: PaperKind,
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
  kind: PaperKind;
  suffix: PaperSuffix;
  /** A new paper is scanned at once; who would rather type says so there. */
  isNew: boolean;
}

/** Fills in a paper with the camera. What it could not read stays as it was typed. */
export const ScanPaper = ({ kind, suffix, isNew }: Props) => {
  const t = useTexts();
  const { change, getValues } = useFormController();
  const [isUnsure, setUnsure] = useState(false);

  const fillIn = (found: PersonValues) => {
    const read = Object.entries(found).filter(([, value]) => value);
    for (const [field, value] of read) change(`${field}${suffix}`, value);
    setUnsure(read.length < Object.keys(found).length);
  };
  const scan = useStableCallback(() => openScanner(kind, fillIn, () => setUnsure(true)));
  const begin = useStableCallback(() => {
    if (!getValues()[`${kind}Number${suffix}`]) scan();
  });
  useEffect(() => {
    if (!isNew) return undefined;
    const timer = setTimeout(begin, PAUSE);
    return () => clearTimeout(timer);
  }, [isNew, begin]);

  const { label, title, description, again, edit } = texts[kind];
  return (
    <>
      <ScanButton label={t(label)} onPress={scan} />
      <OverlayWarning
        visible={isUnsure}
        title={t(title)}
        description={t(description)}
        buttonRed={t(again)}
        actionRedButton={() => {
          setUnsure(false);
          scan();
        }}
        buttonWhite={t(edit)}
        actionWhiteButton={() => setUnsure(false)}
      />
    </>
  );
};
