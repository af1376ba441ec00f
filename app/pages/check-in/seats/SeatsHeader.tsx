import { memo } from 'react';

import { formatTravelerName, SeatStrip, type useSeatSelection } from '#/components/seat-map';
import { StepTotals } from '#/components/step';
import { useTranslations } from '#/components/text';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { getSeatCost } from './getSeatCost';
import type { TravelerSeats } from './useTravelerSeats';

type SeatSelection = ReturnType<typeof useSeatSelection>;

interface Props extends Pick<SeatSelection, 'segmentCode' | 'currentTravelerIndex'> {
  travelers: TravelerSeats['travelers'];
  segment?: SegmentUIModel;
  hasSeatmap: boolean;
  onSelect: SeatSelection['select'];
}

export const SeatsHeader = memo((props: Props) => {
  const { travelers, segment, segmentCode, hasSeatmap, currentTravelerIndex, onSelect } = props;
  // `getSeatCost` returns translated text: re-render when the language changes.
  useTranslations();
  const travelerSeats = travelers.map((traveler, index) => ({
    id: traveler.id ?? String(index),
    name: formatTravelerName(traveler),
    seat: traveler.getSegmentChoice(segmentCode)?.getSeatCode(),
    ...getSeatCost(traveler, segmentCode),
  }));
  return (
    <>
      <StepTotals isSelectingSeats from={segment?.departureAirport} to={segment?.arrivalAirport} />
      {hasSeatmap && (
        <SeatStrip
          flight={segmentCode}
          from={segment?.departureAirport}
          to={segment?.arrivalAirport}
          currentTravelerIndex={currentTravelerIndex}
          onSelect={onSelect}
          travelers={travelerSeats}
        />
      )}
    </>
  );
});
