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

export const usePassportScan = () => {
  const dispatch = useDispatch<AppDispatch>();
  const { change, getValues, isChanged, setNotes } = useFormController();
  const { passengerIndex, legIndex } = usePassenger();
  const trackingParams = { passengerIndex, legIndex };
  const canScan = useCanScanDocuments();
  const [isIntroduced, setIsIntroduced] = useState(false);

  const trackScan = (scanPassportClicked: boolean) =>
    dispatch(
      TrackingActions.trackEventPassportScanning({ ...trackingParams, scanPassportClicked }),
    );

  const fillIn = (passport: ScannedPassport) => {
    const { passportNationality: previousNationality, passportResidence: residence } = getValues();
    const matchedNationality = residence === previousNationality && isChanged('passportResidence');
    setIsIntroduced(true);
    if (toDate(passport.passportExpiry).isBefore(toDate())) {
      dispatch(TrackingActions.trackEventPassportScanningError(trackingParams));
    }
    for (const [field, value] of Object.entries(passport)) {
      if (value) change(field, value);
    }
    setNotes({ scannedPassport: passport });
    // Most people live in the country of their passport. A different country that the user has
    // entered stays.
    if (!residence || (matchedNationality && passport.passportNationality)) {
      change('passportResidence', passport.passportNationality);
    }
  };
  const callbacks = {
    onPassportScanSuccess: fillIn,
    onFillOutFormManuallyPress: () => {
      setIsIntroduced(true);
      trackScan(false);
    },
  };
  const showIntroduction = () =>
    openPassportScannerDetailsModal({
      ...callbacks,
      onNavigateToPassportScanner: () => trackScan(true),
    });
  if (!canScan) return undefined;
  return {
    /** Not shown again after the user has used the camera, or has chosen to type instead. */
    showIntroductionOnce: () => (isIntroduced ? undefined : showIntroduction()),
    scan: () => openPassportScannerRequestingPermissions(callbacks),
  };
};
