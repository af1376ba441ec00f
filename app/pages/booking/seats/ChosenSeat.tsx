import { useState } from 'react';

import { isBarred, priceOfSeat, SeatWarningModal, type useSeatChoice } from '#/components/seat-map';
import { useTexts } from '#/components/text';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';

import { SelectSeatView } from './SelectSeatView';

interface Props {
  choice: ReturnType<typeof useSeatChoice>;
  traveler?: BookingTravelerUIModel;
  seatmap: SeatmapUIModel;
  seat: SeatUIModel;
  onRemove: (seat: SeatUIModel) => unknown;
}

/** What there is to know about the pressed seat, and the button that takes it or gives it back. */
export const ChosenSeat = ({ choice, traveler, seatmap, seat, onRemove }: Props) => {
  const t = useTexts();
  const [isAskedForExit, setAskedForExit] = useState(false);
  const take = () => (seat.choice?.isExitRowSeat ? setAskedForExit(true) : choice.save(seat));
  /** The question closes before the panel, so that the keyboard goes on at the seat. */
  const pickAnother = () => {
    setAskedForExit(false);
    choice.close();
  };
  return (
    <>
      <SelectSeatView
        seatmap={seatmap}
        sectionCode={choice.pressedSection}
        seat={seat}
        sitter={traveler?.firstName ?? undefined}
        price={priceOfSeat(seat, seatmap, traveler)}
        x={choice.pressedX}
        onClose={choice.close}
        button={
          choice.isRemoving
            ? { text: t('NATIVE_BOOKING_REMOVE_SEAT'), onPress: () => onRemove(seat) }
            : {
                text: t('NATIVE_BOOKING_SELECT_SEAT'),
                onPress: take,
                isDisabled: isBarred(seat, choice.sitter),
              }
        }
      />
      <SeatWarningModal
        visible={isAskedForExit}
        saveSeat={() => choice.save(seat)}
        pickNewSeat={pickAnother}
      />
    </>
  );
};
