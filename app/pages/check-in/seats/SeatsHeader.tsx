import { memo } from 'react';

import { nameSitter, SeatStrip, type useSeatChoice } from '#/components/seat-map';
import { StepTotals } from '#/components/step';
import { useTexts } from '#/components/text';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { costOfSeat } from './costOfSeat';
import type { Party } from './useParty';

type Choice = ReturnType<typeof useSeatChoice>;

interface Props extends Pick<Choice, 'segmentCode' | 'active'> {
  travelers: Party['travelers'];
  segment?: SegmentUIModel;
  /** There are seats to choose on this flight. */
  isMapped: boolean;
  onSelect: Choice['select'];
}

/** The flight, what is to be paid so far, and who sits where. */
export const SeatsHeader = memo((props: Props) => {
  const { travelers, segment, segmentCode, isMapped, active, onSelect } = props;
  // What a seat costs may be told in words.
  useTexts();
  const sitters = travelers.map((one, index) => ({
    id: one.id ?? String(index),
    name: nameSitter(one),
    seat: one.getSegmentChoice(segmentCode)?.getSeatCode(),
    ...costOfSeat(one, segmentCode),
  }));
  return (
    <>
      <StepTotals isSelectingSeats from={segment?.departureAirport} to={segment?.arrivalAirport} />
      {isMapped && (
        <SeatStrip
          flight={segmentCode}
          from={segment?.departureAirport}
          to={segment?.arrivalAirport}
          active={active}
          onSelect={onSelect}
          travelers={sitters}
        />
      )}
    </>
  );
});
