import type { Flight } from '../network/timetable';
import { airportOf, distanceInKm } from '../network/airports';
import { type FareType, FARES, isPremium } from '../sales/fares';
import { type Currency, freeOfCharge, fromPesos, type Price, priceWithTax } from '../sales/money';
import type { SectionCode } from './cabins';

export type SeatUpgrade = 'DAZAVI_UPGRADE' | 'PREFERRED_UPGRADE' | 'EXIT_ROW_UPGRADE';

export const SEAT_UPGRADES: Partial<Record<SectionCode, SeatUpgrade>> = {
  QV_PLUS: 'DAZAVI_UPGRADE',
  PREFERRED: 'PREFERRED_UPGRADE',
  EXIT_ROW: 'EXIT_ROW_UPGRADE',
};

const PESOS: Record<SeatUpgrade, number> = {
  DAZAVI_UPGRADE: 690,
  PREFERRED_UPGRADE: 340,
  EXIT_ROW_UPGRADE: 520,
};
const SELECTION_FEE_IN_PESOS = 190;
const CABIN_UPGRADE_IN_PESOS = 2400;
const KM_OF_A_LONG_FLIGHT = 3500;

const lengthFactor = ({ origin, destination }: Flight): number =>
  distanceInKm(airportOf(origin), airportOf(destination)) > KM_OF_A_LONG_FLIGHT ? 2.5 : 1;

const price = (pesos: number, flight: Flight, currency: Currency): Price =>
  priceWithTax(fromPesos(pesos * lengthFactor(flight), currency));

/** The basic fare pays for choosing any seat; the higher coach fares include their own section. */
export function selectionFee(flight: Flight, fareType: FareType, currency: Currency): Price {
  return FARES[fareType].family === 'BASIC'
    ? price(SELECTION_FEE_IN_PESOS, flight, currency)
    : freeOfCharge;
}

export function seatPrice(
  section: SectionCode,
  flight: Flight,
  fareType: FareType,
  currency: Currency,
): Price {
  const upgrade = SEAT_UPGRADES[section];
  if (section === 'COACH') return selectionFee(flight, fareType, currency);
  const isIncluded =
    isPremium(fareType) || (FARES[fareType].family === 'DAZAVI' && section !== 'EXIT_ROW');
  return upgrade && !isIncluded ? price(PESOS[upgrade], flight, currency) : freeOfCharge;
}

export const cabinUpgradePrice = (flight: Flight, currency: Currency): Price =>
  price(CABIN_UPGRADE_IN_PESOS, flight, currency);
