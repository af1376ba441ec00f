import { nameSitter, SeatStrip, type useSeatChoice } from '#/components/seat-map';
import { StepTotals } from '#/components/step';
import { colorOfTraveler } from '#/models/booking/travelerColorList';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { costOfSeat } from './costOfSeat';
import type { Party } from './useParty';

interface Props {
  choice: ReturnType<typeof useSeatChoice>;
  party: Party;
  segment?: SegmentUIModel;
  /** There are seats to choose on this flight. */
  isMapped: boolean;
}

/** The flight, what is to be paid so far, and who sits where. */
export const SeatsHeader = ({ choice, party, segment, isMapped }: Props) => {
  const { segmentCode, assignedInfants } = choice;
  const travelers = party.travelers.map((one, index) => ({
    id: one.id ?? String(index),
    name: nameSitter(one, assignedInfants[one.id ?? '']),
    seat: one.getSegmentChoice(segmentCode)?.getSeatCode(),
    ...costOfSeat(one, segmentCode),
    color: colorOfTraveler(index),
  }));
  return (
    <>
      <StepTotals isSelectingSeats from={segment?.departureAirport} to={segment?.arrivalAirport} />
      {isMapped && (
        <SeatStrip
          flight={segmentCode}
          active={choice.active}
          onSelect={choice.select}
          travelers={travelers}
        />
      )}
    </>
  );
};
