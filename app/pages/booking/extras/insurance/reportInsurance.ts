import { type InsuranceKind, sendISTravelInsuranceCartEvents } from '#/analytics/cartEvents';
import type { CoverCode, Insured } from '#/models/rules/covers';
import type { AncillaryOfferCollectionUIModel } from '#/models/booking/bookingOffers';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import type { AppDispatch } from '#/store/asyncActions';

const CODES = {
  basicInsurance: 'QVS',
  damageLuggage: 'SDE',
  damageLuggagePlus: 'SEP',
  cancelInsurance: 'SXC',
  cancelInsurancePlus: 'SXP',
} as const satisfies Record<InsuranceKind, CoverCode>;

const countHolders = (people: readonly Insured[], code: CoverCode): number =>
  people.filter(({ covers }) => covers.some((cover) => cover.code === code && cover.isChosen))
    .length;

interface Answer {
  offers: AncillaryOfferCollectionUIModel | null;
  before: readonly Insured[];
  after: readonly Insured[];
}

/** Tells the personalisation service which covers were taken, and which were given up. */
export const reportInsurance = (dispatch: AppDispatch, { offers, before, after }: Answer): void => {
  const changes = Object.entries(CODES).flatMap(([kind, code]) => {
    const ancillary = offers?.getAncillaryByType(code);
    const [held, total] = [countHolders(before, code), countHolders(after, code)];
    return ancillary && held !== total ? [{ kind, ancillary, held, total }] : [];
  });
  sendISTravelInsuranceCartEvents({
    currentPassengers: Object.fromEntries(
      changes.map(({ kind, ancillary, held }) => [kind, { total: held, ancillary }]),
    ),
    passengersToAdd: Object.fromEntries(changes.map(({ kind, total }) => [kind, { total }])),
    ISFunction: (event) => dispatch(retrieveISEvents(event)),
  });
};
