import { useState } from 'react';

import { ContinueWithoutSeatSelectionModal, type Seating } from '#/components/seat-map';
import { type BookingStepControl, StepFooter } from '#/components/step';
import { useTexts } from '#/components/text';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';

import { QvPlusNotice } from './QvPlusNotice';
import type { useSeatSteps } from './useSeatSteps';

interface Props {
  step: BookingStepControl;
  seating: Seating<BookingTravelerUIModel>;
  steps: ReturnType<typeof useSeatSteps>;
  travelers: readonly BookingTravelerUIModel[];
}

/** What the booking costs with the chosen seats, and the way on. */
export const SeatsFooter = ({ step, seating, steps, travelers }: Props) => {
  const t = useTexts();
  const [isNoticeOpen, setNoticeOpen] = useState(false);
  const [isLeavingWithout, setLeavingWithout] = useState(false);
  const { isFinalSegment: isFinal, segmentIndex } = seating.choice;
  const { isEveryoneSeated, isQvPlus } = steps;
  // Who came from the cart changes or gives back what they like.
  const canGoOn = isEveryoneSeated || (step.isAside && !isQvPlus);
  const goOn = () => (isFinal ? steps.finish() : seating.goOn());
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
        step.isAside && segmentIndex > 0
          ? { text: t('TRANSACT_PREVIOUS_FLIGHT'), onPress: seating.goBack }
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
        onChoose={() => setNoticeOpen(false)}
        onAssign={() => {
          setNoticeOpen(false);
          steps.assign();
          return goOn();
        }}
      />
      <ContinueWithoutSeatSelectionModal
        visible={isLeavingWithout}
        travelersNumber={travelers.length}
        isFinalSegment={isFinal}
        onSelectSeatPress={() => setLeavingWithout(false)}
        onContinueWithoutSeatSelectionPress={leaveWithout(steps.finish)}
        onNextFlightPress={leaveWithout(seating.goOn)}
      />
    </StepFooter>
  );
};
