import { useDispatch, useSelector, useStore } from 'react-redux';

import type { StepControl, StepTrip } from '#/components/step';
import { DeviceUtils } from '#/config/DeviceUtils';
import { isCheckinFlow } from '#/config/flowTypes';
import type { FormValues } from '#/models/forms/valuePath';
import { flushPendingEdits } from '#/platform/pending-edits';
import { getForm } from '#/reducers/form';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { useOpenNextScreen } from '../shared/useOpenNextScreen';
import { savePassportToProfile } from './savePassportToProfile';
import { type PassengerFormData, markPassengerSaved } from './loadPassengerForm';
import { isPassportScanned, applyPassengerForm } from './applyPassengerForm';

/** Saves what a traveller has filled in, and leads to whatever is still missing. */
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
    const filled = getForm(getState(), form);
    const values: FormValues = { ...filled.values, passportScanned: isPassportScanned(filled) };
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
          scanPassportClicked: isPassportScanned(filled),
          scannedPassportWasConfirmed: true,
        }),
      );
    }
    // Neither waits for the other: this step or the next tells how it went with the profile.
    if (filled.notes?.savesPassport)
      void dispatch(savePassportToProfile(passenger.traveler, filled));
    const saved = await step.save(
      applyPassengerForm({ cart: trip.cart, passenger, values, countries }),
    );
    if (!saved) return;
    dispatch(markPassengerSaved(passenger, values));
    dispatch(TrackingActions.trackEventAddedPaxInfo());
    openNext(saved, 'person');
  };
};
