import type { BankCard } from '#/models/profile/cobrandCards';
import { isCurrentOrUpcoming } from '#/models/trips/legProgress';
import { isHoldExpired } from '#/models/trips/onHold';
import { toLegKey, type TimedLeg } from '#/store/trips/legTimes';

/** The pages of Home, side by side. Tabs, pictures and what is refreshed all follow from this list. */
export type HomePage =
  | ({ kind: 'trip'; key: string } & TimedLeg)
  | { kind: 'promotions'; key: string }
  | { kind: 'benefits'; key: string; card: BankCard };

interface HomeContent {
  /** The earliest departure first. */
  legs: readonly TimedLeg[];
  hasPromotions: boolean;
  cards: readonly BankCard[];
}

/** First the promotions, then the trips by their dates, and the benefits of the member's cards. */
export const getHomePages = ({ legs, hasPromotions, cards }: HomeContent): HomePage[] => {
  const trips = legs.map((timed): HomePage => {
    const key = toLegKey(timed.pnr.pnrCode, timed.leg.legCode);
    return { kind: 'trip', key, ...timed };
  });
  const benefits = cards.map((card): HomePage => ({ kind: 'benefits', key: card.code, card }));
  // Home is never empty: the promotions page has the search too.
  const isAlone = trips.length + benefits.length === 0;
  const promotions: HomePage[] =
    hasPromotions || isAlone ? [{ kind: 'promotions', key: 'promotions' }] : [];
  return [...promotions, ...trips, ...benefits];
};

/**
 * The page that Home opens with: nobody looks for the trip that they take next, or have just taken. One that was not
 * paid in time has often been booked anew.
 */
export const findInitialPageKey = (pages: readonly HomePage[]): string => {
  const trips = pages.filter((page) => page.kind === 'trip');
  const first =
    trips.find(({ pnr, leg }) => isCurrentOrUpcoming(leg) && !isHoldExpired(pnr)) ??
    trips.at(-1) ??
    pages[0];
  return first?.key ?? '';
};
