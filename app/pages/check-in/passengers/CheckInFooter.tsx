import { useState } from 'react';

import { type StepControl, StepFooter } from '#/components/step';
import { useTranslations } from '#/components/text';

import { Agreements, NO_AGREEMENTS_ACCEPTED } from './Agreements';
import { ChangesAfterCheckIn } from './ChangesAfterCheckIn';
import { manageBookingProgress, getCheckInProgress } from './checkInProgress';

interface Props {
  step: StepControl;
  checkIn: () => unknown;
}

export const CheckInFooter = ({ step, checkIn }: Props) => {
  const t = useTranslations();
  const [accepted, setAccepted] = useState(NO_AGREEMENTS_ACCEPTED);
  const { trip, isManageBooking } = step;
  // Manage booking always includes all travelers, even long before check-in opens.
  const progress =
    trip && (isManageBooking ? manageBookingProgress : getCheckInProgress(trip.cart));
  // Travelers to whom the airport would hand out the passes can still add what is missing.
  if (!progress || !(progress.isPending || trip?.pnr.tsaRequired))
    return <ChangesAfterCheckIn step={step} />;
  return (
    <StepFooter
      button={{
        text: t(
          isManageBooking
            ? 'NATIVE_MANAGEBOOKING_BUTTON'
            : 'NATIVE_PASSENGER_DETAILS_BUTTON_CHECK_IN',
        ),
        isDisabled: !accepted.documents || !accepted.privacy || !progress.canCheckIn,
        onPress: checkIn,
      }}
    >
      <Agreements
        isDisabled={!progress.hasSelected}
        isLeavingUk={trip!.cart.isLeavingUk && !isManageBooking}
        accepted={accepted}
        onChange={setAccepted}
      />
    </StepFooter>
  );
};
