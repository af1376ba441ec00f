import { useMemo } from 'react';
import { useSelector } from 'react-redux';

import { useVisitReport } from '#/components/page/useVisitReport';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import { ScreenNames } from '#/config/ScreenNames';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import type { FormValues } from '#/models/forms/valuePath';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { PassengerDetailsForm } from './PassengerDetailsForm';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SETTINGS_PASSENGER_DETAILS: NoProps;
  }
}

interface Props {
  componentId: string;
  dispatch: AppDispatch;
}

/** A guest's own details, which the check-in takes over. */
const PassengerDetails = ({ componentId, dispatch }: Props) => {
  const passengerDetails = useSelector(({ kx }: RootState) => kx.storedForm.passengerDetail);
  useVisitReport('settings - passenger details');
  const initialValues = useMemo(
    () => ({ frequentFlyerProgram: FrequentFlyerProgramCodes.NORVANE, ...passengerDetails }),
    [passengerDetails],
  );

  const openBenefits = () => {
    dispatch(TrackingActions.trackEventSeeLoyaltyBenefits());
    return NavigationService.push(componentId, { screen: ScreenNames.SETTINGS_LOYALTY });
  };
  const finish = ({ frequentFlyerProgram, frequentFlyerNumber }: FormValues) => {
    const isCorporate = frequentFlyerProgram === FrequentFlyerProgramCodes.CLUB_ALTIVA_CORPORATE;
    if (isCorporate && frequentFlyerNumber) {
      dispatch(TrackingActions.trackEventAddedCorporateNumber(String(frequentFlyerNumber)));
    }
    dispatch(TrackingActions.trackEventEditPassengerInfo());
    void NavigationService.pop(componentId);
  };

  return (
    <PassengerDetailsForm
      initialValues={initialValues}
      onPressBenefits={openBenefits}
      onSubmitSuccess={finish}
    />
  );
};

PassengerDetails.navigatorOptions = screenBar({
  title: 'NATIVE_PAGETITLE_SETTINGS_PASSENGER_DETAILS',
});

export default PassengerDetails;
