import { formatPurchaseTotal } from '#/components/payment/PurchaseLines';
import { SeatStrip, type useSeatChoice } from '#/components/seat-map';
import { StepTotals } from '#/components/step';
import type { SegmentUIModel } from '#/models/trips/SegmentUIModel';

import { colorOf, type Party } from './useParty';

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
  const travelers = party.travelers.map((one, index) => {
    const held = one.getSegmentChoice(segmentCode);
    const infant = assignedInfants[one.id ?? ''];
    const owed = one.seatsToPay().find((seat) => seat === held);
    const points = owed?.getUpgradePointsTotal() ?? 0;
    return {
      id: one.id ?? String(index),
      name: infant ? `${one.firstName} + ${infant}` : (one.firstName ?? ''),
      seat: held?.getSeatCode(),
      price: { total: owed?.getUpgradeCurrencyTotal().total ?? 0 },
      cost: points ? formatPurchaseTotal(0, points) : undefined,
      color: colorOf(index),
    };
  });
  return (
    <>
      <StepTotals isSelectingSeats from={segment?.departureAirport} to={segment?.arrivalAirport} />
      {isMapped && (
        <SeatStrip active={choice.active} onSelect={choice.select} travelers={travelers} />
      )}
    </>
  );
};
