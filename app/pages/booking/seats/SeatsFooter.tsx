import { useState } from 'react';

import { StepFooter } from '#/components/step';
import { useTexts } from '#/components/text';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';

import { isQvPlusFare } from './seatChoices';
import { QvPlusNotice } from './QvPlusNotice';
import type { useSeatSteps } from './useSeatSteps';

interface Props {
  cart: BookingShoppingCartUIModel;
  steps: ReturnType<typeof useSeatSteps>;
  isModal: boolean;
  /** The last flight is in view. */
  isFinal: boolean;
  onSkip: () => void;
}

/** What the booking costs with the chosen seats, and the way on. */
export const SeatsFooter = ({ cart, steps, isModal, isFinal, onSkip }: Props) => {
  const t = useTexts();
  const [isNoticeOpen, setNoticeOpen] = useState(false);
  const { isEveryoneSeated, isQvPlus } = steps;
  const hasQvPlusFare = cart.fareChoices?.collection.some(({ legFare }) =>
    isQvPlusFare(legFare?.fareType),
  );
  const goOn = () => (isFinal ? steps.finish() : steps.goOn());

  return (
    <StepFooter
      isSelectingSeats
      button={{
        text: t(
          isFinal
            ? 'NATIVE_BOOKING_SEAT_SELECTION_CONTINUE'
            : 'NATIVE_BOOKING_SEAT_SELECTION_NEXT_FLIGHT',
        ),
        isDisabled: !isEveryoneSeated && !isQvPlus,
        onPress: () => (isEveryoneSeated ? goOn() : setNoticeOpen(true)),
      }}
      link={
        hasQvPlusFare || isModal || isEveryoneSeated
          ? undefined
          : { text: t('NATIVE_BOOKING_SEAT_SELECTION_CONTINUE_WITHOUT_SELECTION'), onPress: onSkip }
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
    </StepFooter>
  );
};
