import { useState } from 'react';
import { useDispatch } from 'react-redux';

import {
  openPassportScannerDetailsModal,
  openPassportScannerRequestingPermissions,
} from '#/components/form/camera/openDocumentScanner';
import { useCanScanDocuments } from '#/components/form/camera/ScanButton';
import { useFormController } from '#/components/form/engine/withForm';
import { toDate } from '#/config/dates';
import type { ScannedPassport } from '#/models/documents/passportReader';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { usePassenger } from '../PassengerContext';

/** Fills in the passport with the camera; nothing where there is none, or the market does not allow it. */
export const usePassportScan = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { change, getValues, isChanged, setNotes } = useFormController();
  const { passengerIndex, legIndex } = usePassenger();
  const place = { passengerIndex, legIndex };
  const canScan = useCanScanDocuments();
  const [isExplained, setExplained] = useState(false);

  const report = (scanPassportClicked: boolean) =>
    dispatch(TrackingActions.trackEventPassportScanning({ ...place, scanPassportClicked }));

  const fillIn = (passport: ScannedPassport) => {
    const { passportNationality: former, passportResidence: residence } = getValues();
    const hasFollowed = residence === former && isChanged('passportResidence');
    setExplained(true);
    if (toDate(passport.passportExpiry).isBefore(toDate())) {
      dispatch(TrackingActions.trackEventPassportScanningError(place));
    }
    for (const [field, value] of Object.entries(passport)) {
      // What it could not read stays as typed.
      if (value) change(field, value);
    }
    setNotes({ scannedPassport: passport });
    // Most people live where their passport is from, and who lives elsewhere may have said so.
    if (!residence || (hasFollowed && passport.passportNationality)) {
      change('passportResidence', passport.passportNationality);
    }
  };
  const scan = {
    onPassportScanSuccess: fillIn,
    onFillOutFormManuallyPress: () => {
      setExplained(true);
      report(false);
    },
  };
  const explain = () =>
    openPassportScannerDetailsModal({ ...scan, onNavigateToPassportScanner: () => report(true) });
  if (!canScan) return undefined;
  return {
    /** Who knows the camera, or would rather type, is not told of it again. */
    showIntroductionOnce: () => (isExplained ? undefined : explain()),
    scan: () => openPassportScannerRequestingPermissions(scan),
  };
};
