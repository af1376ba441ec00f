import { Text, useTexts } from '#/components/text';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { Benefits } from './Benefits';
import { cabinOfFlight } from './cabins';
import { MixedCabins } from './MixedCabins';

interface Props {
  pnr: PNRUIModel;
  /** Those on which somebody sits at the front. */
  segmentCodes: readonly string[];
  isAtHome: boolean;
}

/** What travellers get at the front of these flights, one by one where their cabins differ. */
export const FrontOfFlights = ({ pnr, segmentCodes, isAtHome }: Props) => {
  const t = useTexts();
  const flights = segmentCodes.map((segmentCode) => ({
    segmentCode,
    cabin: cabinOfFlight(pnr, segmentCode),
  }));
  const cabin = flights[0]?.cabin;
  const isMixed = flights.some((flight) => flight.cabin !== cabin);
  return (
    <>
      {isMixed && <MixedCabins flights={flights} />}
      {cabin && !isMixed && (
        <Text variant="title" level={2}>
          {t(`NATIVE_SEGMENT_UPSELL_OFFER_${cabin}`)}
        </Text>
      )}
      <Benefits cabin={isMixed ? undefined : cabin} isAtHome={isAtHome} />
    </>
  );
};
