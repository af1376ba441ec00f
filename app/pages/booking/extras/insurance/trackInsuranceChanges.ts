import { type InsuranceKind, sendISTravelInsuranceCartEvents } from '#/analytics/cartEvents';
import type { CoverCode, InsuredTraveler } from '#/models/rules/covers';
import type { AncillaryOfferCollectionUIModel } from '#/models/booking/bookingOffers';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch } from '#/store/asyncActions';

const CODES_BY_INSURANCE_KIND = {
  basicInsurance: 'QVS',
  damageLuggage: 'SDE',
  damageLuggagePlus: 'SEP',
  cancelInsurance: 'SXC',
  cancelInsurancePlus: 'SXP',
} as const satisfies Record<InsuranceKind, CoverCode>;

const countCoveredTravelers = (travelers: readonly InsuredTraveler[], code: CoverCode): number =>
  travelers.filter(({ covers }) => covers.some((cover) => cover.code === code && cover.isSelected))
    .length;

interface InsuranceChange {
  offers: AncillaryOfferCollectionUIModel | null;
  before: readonly InsuredTraveler[];
  after: readonly InsuredTraveler[];
}

export const trackInsuranceChanges = (
  dispatch: AppDispatch,
  { offers, before, after }: InsuranceChange,
): void => {
  const changes = Object.entries(CODES_BY_INSURANCE_KIND).flatMap(([kind, code]) => {
    const ancillary = offers?.getAncillaryByType(code);
    const [previousTotal, total] = [
      countCoveredTravelers(before, code),
      countCoveredTravelers(after, code),
    ];
    return ancillary && previousTotal !== total ? [{ kind, ancillary, previousTotal, total }] : [];
  });
  sendISTravelInsuranceCartEvents({
    currentPassengers: Object.fromEntries(
      changes.map(({ kind, ancillary, previousTotal }) => [
        kind,
        { total: previousTotal, ancillary },
      ]),
    ),
    passengersToAdd: Object.fromEntries(changes.map(({ kind, total }) => [kind, { total }])),
    ISFunction: (event) => dispatch(retrieveISEvents(event)),
  });
};
