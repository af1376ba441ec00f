import { useState } from 'react';

import { type StepControl, StepFooter } from '#/components/step';
import { useTranslations } from '#/components/text';
import { getNamesWithoutDocuments } from '#/models/trips/travelerCheckin';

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
  // Without their passes, checked-in travelers can still add the documents that are missing.
  const lacksDocuments =
    trip?.pnr.tsaRequired && getNamesWithoutDocuments(trip.pnr, trip.leg.legCode).length > 0;
  if (!progress || !(progress.isPending || lacksDocuments))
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
