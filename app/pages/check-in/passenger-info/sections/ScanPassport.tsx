import { useState } from 'react';
import { useDispatch } from 'react-redux';

import {
  openPassportScannerDetailsModal,
  openPassportScannerRequestingPermissions,
} from '#/components/form/camera/openDocumentScanner';
import { ScanButton, useCanScan } from '#/components/form/camera/ScanButton';
import { useFormController } from '#/components/form/engine/withForm';
import { useTexts } from '#/components/text';
import { toDate } from '#/config/dates';
import type { ScannedPassport } from '#/models/documents/passportReader';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { usePassenger } from '../PassengerContext';

/** Fills in the passport with the camera, where there is one and the market allows it. */
export const ScanPassport = () => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const { change } = useFormController();
  const { passengerIndex, legIndex } = usePassenger();
  const place = { passengerIndex, legIndex };
  const canScan = useCanScan();
  const [isExplained, setExplained] = useState(false);
  if (!canScan) return null;

  const report = (scanPassportClicked: boolean) =>
    dispatch(TrackingActions.trackEventPassportScanning({ ...place, scanPassportClicked }));

  const fillIn = (passport: ScannedPassport) => {
    setExplained(true);
    if (toDate(passport.passportExpiry).isBefore(toDate())) {
      dispatch(TrackingActions.trackEventPassportScanningError(place));
    }
    for (const [field, value] of Object.entries(passport)) {
      change(field, value);
      // What is changed by hand afterwards is no longer as the camera has read it.
      change(`scannedPassport.${field}`, value);
    }
    change('passportResidence', passport.passportNationality);
  };
  const scan = {
    onPassportScanSuccess: fillIn,
    onFillOutFormManuallyPress: () => {
      setExplained(true);
      report(false);
    },
  };
  return (
    <ScanButton
      label={t('NATIVE_PASSPORT_SCANNER_DETAILS_TITLE')}
      onPress={() =>
        isExplained
          ? openPassportScannerRequestingPermissions(scan)
          : openPassportScannerDetailsModal({
              ...scan,
              onNavigateToPassportScanner: () => report(true),
            })
      }
    />
  );
};
