import { useDispatch, useSelector, useStore } from 'react-redux';

import type { StepControl, StepTrip } from '#/components/step';
import { DeviceUtils } from '#/config/DeviceUtils';
import { isCheckinFlow } from '#/config/flowTypes';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import type { FormValues } from '#/models/forms/valuePath';
import { flushPendingEdits } from '#/platform/pending-edits';
import { getForm } from '#/reducers/form';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { useOpenNextScreen } from '../shared/useOpenNextScreen';
import { savePassportToProfile } from './savePassportToProfile';
import { type PassengerFormData, markPassengerSaved } from './loadPassengerForm';
import { isPassportScanned, applyPassengerForm } from './applyPassengerForm';

export const useSavePassenger = (
  step: StepControl,
  trip: StepTrip,
  passenger: PassengerFormData,
): (() => Promise<void>) => {
  const dispatch = useDispatch<AppDispatch>();
  const { getState } = useStore<RootState>();
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const { form } = passenger;

  const openNext = useOpenNextScreen(step);

  return async () => {
    flushPendingEdits();
    const formRecord = getForm(getState(), form);
    const values: FormValues = {
      ...formRecord.values,
      passportScanned: isPassportScanned(formRecord),
    };
    if (
      DeviceUtils.isIOS &&
      isCheckinFlow(step.props.flowObject) &&
      values.requiredTravelDocument
    ) {
      const { passengerIndex, legIndex } = passenger;
      dispatch(
        TrackingActions.trackEventPassportScanning({
          passengerIndex,
          legIndex,
          scanPassportClicked: isPassportScanned(formRecord),
          scannedPassportWasConfirmed: true,
        }),
      );
    }
    // Both are saved at the same time. This step or the next one shows whether the profile has the
    // passport.
    if (formRecord.notes?.savesPassport)
      void dispatch(savePassportToProfile(passenger.traveler, formRecord));
    const saved = await step.save(
      applyPassengerForm({ cart: trip.cart, passenger, values, countries }),
    );
    if (!saved) return;
    dispatch(markPassengerSaved(passenger, values));
    const { frequentFlyerProgram: program, frequentFlyerNumber: number } = values;
    const isNew = number && number !== formRecord.initial.frequentFlyerNumber;
    if (program === FrequentFlyerProgramCodes.CLUB_ALTIVA_CORPORATE && isNew)
      dispatch(TrackingActions.trackEventAddedFrequentFlyer(String(number)));
    dispatch(TrackingActions.trackEventAddedPaxInfo());
    openNext(saved, 'person');
  };
};
