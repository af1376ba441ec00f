import { useState } from 'react';

import { ContinueWithoutSeatSelectionModal, type SeatAssignment } from '#/components/seat-map';
import { type BookingStepControl, StepFooter } from '#/components/step';
import { useTranslations } from '#/components/text';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';

import { QvPlusNotice } from './QvPlusNotice';
import type { useBookingSeatActions } from './useBookingSeatActions';

interface Props {
  step: BookingStepControl;
  seatAssignment: SeatAssignment<BookingTravelerUIModel>;
  actions: ReturnType<typeof useBookingSeatActions>;
  travelers: readonly BookingTravelerUIModel[];
}

/** What the booking costs with the chosen seats, and the way on. */
export const SeatsFooter = ({ step, seatAssignment, actions, travelers }: Props) => {
  const t = useTranslations();
  const [isNoticeOpen, setNoticeOpen] = useState(false);
  const [isLeavingWithout, setLeavingWithout] = useState(false);
  const { isFinalSegment: isFinal, segmentIndex } = seatAssignment.choice;
  const { isEveryoneSeated, isQvPlus } = actions;
  // Who came from the cart changes or gives back what they like.
  const canGoOn = isEveryoneSeated || (step.isOpenedFromCart && !isQvPlus);
  const goOn = () => (isFinal ? actions.finish() : seatAssignment.goToNextFlight());
  const leaveWithout = (leave: () => unknown) => () => {
    setLeavingWithout(false);
    return leave();
  };

  return (
    <StepFooter
      isSelectingSeats
      button={{
        text: t(
          isFinal
            ? 'NATIVE_BOOKING_SEAT_SELECTION_CONTINUE'
            : 'NATIVE_BOOKING_SEAT_SELECTION_NEXT_FLIGHT',
        ),
        isDisabled: !canGoOn && !isQvPlus,
        onPress: () => (canGoOn ? goOn() : setNoticeOpen(true)),
      }}
      otherButton={
        // A modal has no arrow back.
        step.isOpenedFromCart && segmentIndex > 0
          ? { text: t('TRANSACT_PREVIOUS_FLIGHT'), onPress: seatAssignment.goBack }
          : undefined
      }
      link={
        isQvPlus || canGoOn
          ? undefined
          : {
              text: t('NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION'),
              onPress: () => setLeavingWithout(true),
            }
      }
    >
      <QvPlusNotice
        visible={isNoticeOpen}
        onSelectSeat={() => setNoticeOpen(false)}
        onAutoAssign={() => {
          setNoticeOpen(false);
          actions.assignMissingSeats();
          return goOn();
        }}
      />
      <ContinueWithoutSeatSelectionModal
        visible={isLeavingWithout}
        travelersNumber={travelers.length}
        isFinalSegment={isFinal}
        onSelectSeatPress={() => setLeavingWithout(false)}
        onContinueWithoutSeatSelectionPress={leaveWithout(actions.finish)}
        onNextFlightPress={leaveWithout(seatAssignment.goToNextFlight)}
      />
    </StepFooter>
  );
};
