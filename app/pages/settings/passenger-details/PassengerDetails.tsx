/*
 * Lets a guest edit the travel details kept on the device. The stored details prefill the form,
 * the form component validates and stores them on submit, and `finish` then tracks the edit, marks
 * the form as saved and leaves the page. A link opens the loyalty benefits on top, without leaving
 * the form.
 */
import { useSelector } from 'react-redux';

import { useTravelerForm } from '#/components/form/useTravelerForm';
import { useTrackScreenView } from '#/components/page/useTrackScreenView';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import { PASSENGER_DETAILS_FORM_ID } from '#/models/booking/formIds';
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

/** Check-in fills in these details for a guest. */
const PassengerDetails = ({ componentId, dispatch }: Props) => {
  // An empty object before the first save, in which case the form starts with just the default
  // program. Saved values are spread after that default, so a program the guest picked earlier
  // wins.
  const passengerDetails = useSelector(({ kx }: RootState) => kx.storedForm.passengerDetail);
  useTrackScreenView('settings - passenger details');
  const { markSaved } = useTravelerForm(PASSENGER_DETAILS_FORM_ID, {
    frequentFlyerProgram: FrequentFlyerProgramCodes.NORVANE,
    ...passengerDetails,
  });

  const openBenefits = () => {
    dispatch(TrackingActions.trackEventSeeLoyaltyBenefits());
    return NavigationService.push(componentId, { screen: ScreenNames.SETTINGS_LOYALTY });
  };
  // The frequent flyer number goes to tracking only for the corporate program and only if it is
  // filled in. A number of another program leaves just the general edit event.
  const finish = ({ frequentFlyerProgram, frequentFlyerNumber }: FormValues) => {
    const isCorporate = frequentFlyerProgram === FrequentFlyerProgramCodes.CLUB_ALTIVA_CORPORATE;
    if (isCorporate && frequentFlyerNumber) {
      dispatch(TrackingActions.trackEventAddedCorporateNumber(String(frequentFlyerNumber)));
    }
    dispatch(TrackingActions.trackEventEditPassengerInfo());
    markSaved();
    void NavigationService.pop(componentId);
  };

  return <PassengerDetailsForm onPressBenefits={openBenefits} onSubmitSuccess={finish} />;
};

PassengerDetails.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_SETTINGS_PASSENGER_DETAILS',
});

export default PassengerDetails;
