import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getHasLegTakenOfOrFlown } from '#/models/trips/legProgress';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RestrictedService } from '#/models/trips/restrictedServices';
import { getRemainingTravelers } from '#/models/trips/travelerCheckin';

export interface CounterCheckIn {
  leg: BookedLegUIModel;
  service: RestrictedService;
}

export const findCounterCheckIn = (pnr: PNRUIModel): CounterCheckIn | undefined =>
  pnr
    .getAllLegs()
    .filter((leg) => !leg.needsRebooking && !getHasLegTakenOfOrFlown(leg))
    .flatMap((leg) =>
      getRemainingTravelers(pnr, leg).reasons.map(({ service }) => ({ leg, service })),
    )
    .at(0);
