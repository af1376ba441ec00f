import { getAirport } from '../network/airports';
import type { Flight } from '../network/flight';
import { type Currency, roundPrice, taxFromPesos, type Taxes } from './money';
import type { PaxType } from './paxType';

const AIRPORT_FEE_IN_PESOS = { domestic: 648, international: 1127 };
const VAT_ON_FARES = { domestic: 0.16, international: 0.04 };

/** In pesos, by country. */
const OTHER_TAXES: Record<string, [leaving: number, landing: number]> = {
  US: [190, 730],
  CA: [560, 120],
  GB: [2260, 0],
  ES: [430, 0],
  FR: [890, 0],
  NL: [860, 0],
  IT: [520, 0],
  JP: [690, 0],
  KR: [360, 0],
  BR: [640, 0],
  AR: [1080, 0],
  CO: [760, 300],
  CU: [450, 0],
};
const DEFAULT_TAXES: [leaving: number, landing: number] = [600, 0];

const getCountries = (journey: Flight[]) => ({
  from: getAirport(journey[0]!.origin).country,
  to: getAirport(journey.at(-1)!.destination).country,
});

/** Only Mexican airports charge this fee. Taxes of other countries are in `OTHER_TAXES`. */
export function airportFee(journey: Flight[], currency: Currency): number {
  const { from, to } = getCountries(journey);
  if (from !== 'MX') return 0;
  return taxFromPesos(AIRPORT_FEE_IN_PESOS[to === 'MX' ? 'domestic' : 'international'], currency);
}

/** Infants pay only the tax on their fare. */
export function getTaxes(
  base: number,
  journey: Flight[],
  paxType: PaxType,
  currency: Currency,
): Taxes {
  const { from, to } = getCountries(journey);
  const isDomestic = from === 'MX' && to === 'MX';
  const rate = from === 'MX' ? VAT_ON_FARES[isDomestic ? 'domestic' : 'international'] : 0;
  const [leaving] = from === 'MX' ? [0] : (OTHER_TAXES[from] ?? DEFAULT_TAXES);
  const [, landing] = to === 'MX' ? [0, 0] : (OTHER_TAXES[to] ?? DEFAULT_TAXES);
  const hasOwnSeat = paxType !== 'INFANT';
  const taxes: Taxes = {
    TUA: hasOwnSeat ? airportFee(journey, currency) : 0,
    IVA: roundPrice(base * rate, currency),
    XT: hasOwnSeat ? taxFromPesos(leaving + landing, currency) : 0,
  };
  return Object.fromEntries(Object.entries(taxes).filter(([, tax]) => tax > 0));
}
