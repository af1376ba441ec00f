import type { BankCard } from '#/models/profile/cobrandCards';
import { isCurrentOrUpcoming } from '#/models/trips/legProgress';
import { isHoldExpired } from '#/models/trips/onHold';
import { toLegKey, type TimedLeg } from '#/store/trips/legTimes';

export type HomePage =
  | ({ kind: 'trip'; key: string } & TimedLeg)
  | { kind: 'promotions'; key: string }
  | { kind: 'benefits'; key: string; card: BankCard };

interface HomeContent {
  legs: readonly TimedLeg[];
  hasPromotions: boolean;
  cards: readonly BankCard[];
}

export const getHomePages = ({ legs, hasPromotions, cards }: HomeContent): HomePage[] => {
  const trips = legs.map((timed): HomePage => {
    const key = toLegKey(timed.pnr.pnrCode, timed.leg.legCode);
    return { kind: 'trip', key, ...timed };
  });
  const benefits = cards.map((card): HomePage => ({ kind: 'benefits', key: card.code, card }));
  // The promotions page has the flight search, too, so it appears whenever Home would be empty.
  const isAlone = trips.length + benefits.length === 0;
  const promotions: HomePage[] =
    hasPromotions || isAlone ? [{ kind: 'promotions', key: 'promotions' }] : [];
  return [...promotions, ...trips, ...benefits];
};

/**
 * Returns the page of the current or next trip, else of the last one. Skips expired holds, because
 * the user has often booked the flight again.
 */
export const findInitialPageKey = (pages: readonly HomePage[]): string => {
  const trips = pages.filter((page) => page.kind === 'trip');
  const initialPage =
    trips.find(({ pnr, leg }) => isCurrentOrUpcoming(leg) && !isHoldExpired(pnr)) ??
    trips.at(-1) ??
    pages[0];
  return initialPage?.key ?? '';
};
