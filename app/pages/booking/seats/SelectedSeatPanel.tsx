import { useState } from 'react';

import {
  isSeatRestricted,
  getSeatPrice,
  SeatWarningModal,
  type useSeatSelection,
} from '#/components/seat-map';
import { useTranslations } from '#/components/text';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';

import { SelectSeatView } from './SelectSeatView';

interface Props {
  selection: ReturnType<typeof useSeatSelection>;
  traveler?: BookingTravelerUIModel;
  seatmap: SeatmapUIModel;
  seat: SeatUIModel;
  onRemove: (seat: SeatUIModel) => unknown;
}

export const SelectedSeatPanel = ({ selection, traveler, seatmap, seat, onRemove }: Props) => {
  const t = useTranslations();
  const [isExitRowWarningOpen, setIsExitRowWarningOpen] = useState(false);
  const selectSeat = () =>
    seat.choice?.isExitRowSeat ? setIsExitRowWarningOpen(true) : selection.save(seat);
  /** The warning closes before the panel, so that the keyboard focus returns to the seat. */
  const selectAnotherSeat = () => {
    setIsExitRowWarningOpen(false);
    selection.close();
  };
  return (
    <>
      <SelectSeatView
        seatmap={seatmap}
        sectionCode={selection.pressedSection}
        seat={seat}
        travelerName={traveler?.firstName ?? undefined}
        price={getSeatPrice(seat, seatmap, traveler)}
        seatCenterX={selection.pressedX}
        onClose={selection.close}
        button={
          selection.isRemoving
            ? { text: t('NATIVE_BOOKING_REMOVE_SEAT'), onPress: () => onRemove(seat) }
            : {
                text: t('NATIVE_BOOKING_SELECT_SEAT'),
                onPress: selectSeat,
                isDisabled: isSeatRestricted(seat, selection.restriction),
              }
        }
      />
      <SeatWarningModal
        visible={isExitRowWarningOpen}
        saveSeat={() => selection.save(seat)}
        pickNewSeat={selectAnotherSeat}
      />
    </>
  );
};
