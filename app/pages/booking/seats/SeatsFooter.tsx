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

export const SeatsFooter = ({ step, seatAssignment, actions, travelers }: Props) => {
  const t = useTranslations();
  const [isNoticeOpen, setIsNoticeOpen] = useState(false);
  const [isConfirmOpen, setIsConfirmOpen] = useState(false);
  const { isFinalSegment: isFinal, segmentIndex } = seatAssignment.selection;
  const { isEveryoneSeated, isQvPlus } = actions;
  // If the seats were opened as a modal, the user may also remove them.
  const canContinue = isEveryoneSeated || (step.isOpenedFromCart && !isQvPlus);
  const continueToNext = () => (isFinal ? actions.finish() : seatAssignment.goToNextFlight());
  const continueWithoutSeats = (continueBooking: () => unknown) => () => {
    setIsConfirmOpen(false);
    return continueBooking();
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
        isDisabled: !canContinue && !isQvPlus,
        onPress: () => (canContinue ? continueToNext() : setIsNoticeOpen(true)),
      }}
      otherButton={
        // A modal has no back button.
        step.isOpenedFromCart && segmentIndex > 0
          ? { text: t('TRANSACT_PREVIOUS_FLIGHT'), onPress: seatAssignment.goToPreviousFlight }
          : undefined
      }
      link={
        isQvPlus || canContinue
          ? undefined
          : {
              text: t('NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION'),
              onPress: () => setIsConfirmOpen(true),
            }
      }
    >
      <QvPlusNotice
        visible={isNoticeOpen}
        onSelectSeat={() => setIsNoticeOpen(false)}
        onAutoAssign={() => {
          setIsNoticeOpen(false);
          actions.assignMissingSeats();
          return continueToNext();
        }}
      />
      <ContinueWithoutSeatSelectionModal
        visible={isConfirmOpen}
        travelersNumber={travelers.length}
        isFinalSegment={isFinal}
        onSelectSeatPress={() => setIsConfirmOpen(false)}
        onContinueWithoutSeatSelectionPress={continueWithoutSeats(actions.finish)}
        onNextFlightPress={continueWithoutSeats(seatAssignment.goToNextFlight)}
      />
    </StepFooter>
  );
};
