import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { cabinOfFlight } from './cabins';
import { FrontBenefits } from './FrontBenefits';
import { MixedCabins } from './MixedCabins';

interface Props {
  pnr: PNRUIModel;
  /** Those on which somebody sits at the front: one at least. */
  segmentCodes: readonly string[];
}

/** What travellers get at the front of these flights, one by one where their cabins differ. */
export const FrontOfFlights = ({ pnr, segmentCodes }: Props) => {
  const flights = segmentCodes.map((segmentCode) => ({
    segmentCode,
    cabin: cabinOfFlight(pnr, segmentCode),
  }));
  const { cabin } = flights[0]!;
  const isMixed = flights.some((flight) => flight.cabin !== cabin);
  return isMixed ? <MixedCabins flights={flights} /> : <FrontBenefits cabin={cabin} />;
};
