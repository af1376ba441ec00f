import type { Flight } from '../network/flight';
import { getAirport, distanceInKm } from '../network/airports';
import { type FareType, FARES, isBasic, isPremium } from '../sales/fares';
import { type Currency, ZERO_PRICE, fromPesos, type Price, priceWithTax } from '../sales/money';
import type { SectionCode } from './cabins';

export interface SeatContext {
  flight: Flight;
  fareType: FareType;
  currency: Currency;
  isUpgraded: boolean;
  isCorporate?: boolean;
  tier?: SeatTier;
  legUpgrade?: {
    fareType: FareType;
    price: Price;
    fare?: Price;
    countSeats: () => number;
  };
}

export type SeatTier = 'GOLD' | 'PLATINUM' | 'DUVERAZI';

const FREE_SEATS: Record<SeatTier, SectionCode[]> = {
  GOLD: ['PREFERRED', 'EXIT_ROW'],
  PLATINUM: ['QV_PLUS', 'PREFERRED', 'EXIT_ROW'],
  DUVERAZI: ['QV_PLUS', 'PREFERRED', 'EXIT_ROW'],
};

export const isFreeFor = (tier: SeatTier | undefined, section: SectionCode): boolean =>
  tier !== undefined && FREE_SEATS[tier].includes(section);

type SeatUpgrade = 'DAZAVI_UPGRADE' | 'PREFERRED_UPGRADE' | 'EXIT_ROW_UPGRADE';

export const SEAT_UPGRADES: Partial<Record<SectionCode, SeatUpgrade>> = {
  QV_PLUS: 'DAZAVI_UPGRADE',
  PREFERRED: 'PREFERRED_UPGRADE',
  EXIT_ROW: 'EXIT_ROW_UPGRADE',
};

const UPGRADE_PRICES_IN_PESOS: Record<SeatUpgrade, number> = {
  DAZAVI_UPGRADE: 690,
  PREFERRED_UPGRADE: 340,
  EXIT_ROW_UPGRADE: 520,
};
const SELECTION_FEE_IN_PESOS = 190;
const CABIN_UPGRADE_IN_PESOS = 2400;
const LONG_FLIGHT_KM = 3500;

const lengthFactor = ({ origin, destination }: Flight): number =>
  distanceInKm(getAirport(origin), getAirport(destination)) > LONG_FLIGHT_KM ? 2.5 : 1;

const price = (pesos: number, flight: Flight, currency: Currency): Price =>
  priceWithTax(fromPesos(pesos * lengthFactor(flight), currency));

const isFreeByBenefit = (
  section: SectionCode,
  { isCorporate = false, tier }: Pick<SeatContext, 'isCorporate' | 'tier'>,
): boolean => (isCorporate && section === 'PREFERRED') || isFreeFor(tier, section);

/** Only Basic fares pay this fee, except for travelers who get preferred seats for free. */
export function selectionFee({ flight, fareType, currency, ...benefits }: SeatContext): Price {
  const isCharged = isBasic(fareType) && !isFreeByBenefit('PREFERRED', benefits);
  return isCharged ? price(SELECTION_FEE_IN_PESOS, flight, currency) : ZERO_PRICE;
}

export function getCoachSeatPrice(section: SectionCode, context: SeatContext): Price {
  const { flight, fareType, currency } = context;
  const upgrade = SEAT_UPGRADES[section];
  if (section === 'COACH') return selectionFee(context);
  const isIncluded =
    isPremium(fareType) ||
    (FARES[fareType].family === 'DAZAVI' && section !== 'EXIT_ROW') ||
    isFreeByBenefit(section, context);
  return upgrade && !isIncluded
    ? price(UPGRADE_PRICES_IN_PESOS[upgrade], flight, currency)
    : ZERO_PRICE;
}

export const cabinUpgradePrice = (flight: Flight, currency: Currency): Price =>
  price(CABIN_UPGRADE_IN_PESOS, flight, currency);
