import { useDispatch, useSelector } from 'react-redux';

import type { StepControl, StepTrip } from '#/components/step';
import { DeviceUtils } from '#/config/DeviceUtils';
import { isCheckinFlow } from '#/config/flowTypes';
import { flushPendingEdits } from '#/platform/pending-edits';
import { getFormValues } from '#/reducers/form';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { useNextScreen } from '../shared/useNextScreen';
import { keepPassport } from './keepPassport';
import { type OpenedPassenger, settlePassenger } from './openPassenger';
import { isPassportScanned, writePassenger } from './writePassenger';

/** Saves what a traveller has filled in, and leads to whatever is still missing. */
export const useSavePassenger = (
  step: StepControl,
  trip: StepTrip,
  passenger: OpenedPassenger,
): (() => Promise<void>) => {
  const dispatch = useDispatch<AppDispatch>();
  const countries = useSelector(({ country }: RootState) => country.countryContent);
  const { form } = passenger;

  const openNext = useNextScreen(step);

  return async () => {
    flushPendingEdits();
    const values = await dispatch((_dispatch, getState) => getFormValues(getState(), form));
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
          scanPassportClicked: isPassportScanned(values),
          scannedPassportWasConfirmed: true,
        }),
      );
    }
    // Neither waits for the other: this step or the next tells how it went with the profile.
    if (values.savesPassport) void dispatch(keepPassport(passenger.traveler, values));
    const saved = await step.save(
      writePassenger({ cart: trip.cart, passenger, values, countries }),
    );
    if (!saved) return;
    dispatch(settlePassenger(passenger, values));
    dispatch(TrackingActions.trackEventAddedPaxInfo());
    openNext(saved, 'person');
  };
};
