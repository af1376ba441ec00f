import type { BankCard } from '#/models/profile/cobrandCards';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getLegFlightStatus, hasLanded } from '#/models/trips/legProgress';
import { toLegKey, type TimedLeg } from '#/store/trips/legTimes';

/** The pages of Home, side by side. Tabs, pictures and what is refreshed all follow from this list. */
export type HomePage =
  | ({ kind: 'trip'; key: string } & TimedLeg)
  | { kind: 'promotions'; key: string }
  | { kind: 'benefits'; key: string; card: BankCard };

interface Content {
  legs: readonly TimedLeg[];
  hasPromotions: boolean;
  cards: readonly BankCard[];
}

/**
 * The next leg comes first, then the later ones and those that have just landed, the promotions and the benefits
 * of the member's cards.
 */
export const listPages = ({ legs, hasPromotions, cards }: Content): HomePage[] => {
  const byUrgency = [...legs].sort(
    (one, other) => Number(hasLanded(one.leg)) - Number(hasLanded(other.leg)),
  );
  const trips = byUrgency.map((timed): HomePage => {
    const key = toLegKey(timed.pnr.pnrCode, timed.leg.legCode);
    return { kind: 'trip', key, ...timed };
  });
  const benefits = cards.map((card): HomePage => ({ kind: 'benefits', key: card.code, card }));
  // Home is never empty: the promotions page has the search too.
  const isAlone = trips.length + benefits.length === 0;
  const promotions: HomePage[] =
    hasPromotions || isAlone ? [{ kind: 'promotions', key: 'promotions' }] : [];
  return [...trips, ...promotions, ...benefits];
};

/** The leg that the traveller takes next or is on. One that was cancelled takes nobody anywhere. */
export const findNextLeg = (pages: readonly HomePage[]): BookedLegUIModel | undefined =>
  pages
    .flatMap((page) => (page.kind === 'trip' ? page.leg : []))
    .find((leg) => !hasLanded(leg) && getLegFlightStatus(leg) !== 'CANCELLED');
