import { useState } from 'react';

import { BookingCartIndicator } from '#/components/booking/BookingCartIndicator';
import { StepFooter } from '#/components/step';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';

import { isQvPlusFare, totalWith } from './seatChoices';
import { QvPlusNotice } from './QvPlusNotice';
import type { useSeatSteps } from './useSeatSteps';

interface Props {
  cart: BookingShoppingCartUIModel;
  travelers: readonly BookingTravelerUIModel[];
  steps: ReturnType<typeof useSeatSteps>;
  isModal: boolean;
  /** The last flight is in view. */
  isFinal: boolean;
  onSkip: () => void;
}

/** What the booking costs with the chosen seats, and the way on. */
export const SeatsFooter = ({ cart, travelers, steps, isModal, isFinal, onSkip }: Props) => {
  const t = useTexts();
  const [isNoticeOpen, setNoticeOpen] = useState(false);
  const { isEveryoneSeated, isQvPlus } = steps;
  const hasQvPlusFare = cart.fareChoices?.collection.some(({ legFare }) =>
    isQvPlusFare(legFare?.fareType),
  );
  const goOn = () => (isFinal ? steps.finish() : steps.goOn());

  return (
    <StepFooter
      beside={
        <BookingCartIndicator
          total={totalWith(cart, travelers)}
          currencyCode={cart.getCurrencyCode()}
          onPress={() => NavigationService.showModal({ screen: 'BOOKING_BOOKING_CART' })}
        />
      }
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
