import { seededRandom } from '../seededRandom';
import type { Flight } from '../network/flight';
import { isPartner } from '../network/routes';
import { isPremium } from '../sales/fares';
import { ZERO_PRICE, moneyRecord, toPoints, type Price, getTotal } from '../sales/money';
import { collection, fareFields, segmentRecord } from '../trips/records';
import {
  getCabinSections,
  getSeatCharacteristics,
  findSeatSection,
  getRows,
  type Section,
} from './cabins';
import {
  cabinUpgradePrice,
  type SeatContext,
  getCoachSeatPrice,
  SEAT_UPGRADES,
  selectionFee,
} from './prices';

const SHARE_OF_TAKEN_SEATS = 0.42;

/**
 * Another passenger always takes this seat at the moment when a traveler selects it, so that the
 * app's handling can be tried out.
 */
const CONTESTED_ROW = 20;
export const isContested = (seat: string): boolean => seat === `${CONTESTED_ROW}D`;

/**
 * At least one seat in every section of every aircraft, so that a full flight still has a choice.
 * There are three in the premium cabin, because families change cabin together.
 */
export const ALWAYS_FREE_SEATS = new Set([
  '1A',
  '2A',
  '3A',
  '5A',
  '9A',
  '11A',
  '11B',
  '14A',
  '16A',
  '23A',
  '25A',
]);

/** True for seats of simulated passengers, who have no booking. */
export const isTakenByOthers = (flight: Flight, seat: string): boolean =>
  !isContested(seat) &&
  !ALWAYS_FREE_SEATS.has(seat) &&
  seededRandom(`${flight.code}${seat}`) < SHARE_OF_TAKEN_SEATS;

function fareUpgrade({ flight, currency, legUpgrade }: SeatContext) {
  const price = legUpgrade?.price ?? cabinUpgradePrice(flight, currency);
  const money = moneyRecord(legUpgrade?.fare ?? price, currency);
  return {
    _meta: { class: 'FareUpsell' },
    legFare: {
      _meta: { class: 'LegFareEstimate' },
      estimate: {
        _meta: { class: 'FareTotal' },
        currency: money,
        points: money.totalLQPoints,
        upsellDifference: getTotal(price),
      },
      fareId: 'upgrade',
      fareType: legUpgrade?.fareType ?? 'FIRST_FL',
      seatsRemaining: legUpgrade?.countSeats() ?? 0,
      segmentCodes: { _collection: [flight.code] },
      discounted: false,
      saleStatus: null,
    },
  };
}

/**
 * For travelers who pay for seat selection, the first row of the main cabin is a separate upgrade.
 */
const coachUpgrade = ({ code, rows }: Section, seat: string, hasFee: boolean) =>
  code === 'COACH' && hasFee && Number(seat.slice(0, -1)) === rows[0] ? 'COACH_UPGRADE' : undefined;

export function seatChoice(section: Section, seat: string, context: SeatContext) {
  const { flight, fareType, currency } = context;
  const shared = {
    code: seat,
    seatCharacteristics: getSeatCharacteristics(flight.aircraft, section, seat),
    farelogixPrice: null,
    farelogixDesignator: null,
  };
  const sitsInPremium = isPremium(fareType) || context.isUpgraded;
  if (section.code === 'FIRST_CLASS' && !sitsInPremium) {
    return { _meta: { class: 'SeatChoiceFareUpgrade' }, ...shared, upsell: fareUpgrade(context) };
  }
  const hasFee = getTotal(selectionFee(context)) > 0;
  const type = SEAT_UPGRADES[section.code] ?? coachUpgrade(section, seat, hasFee);
  if (type) {
    const price = getCoachSeatPrice(section.code, context);
    const money = moneyRecord(price, currency);
    return {
      _meta: { class: 'SeatChoiceUpsell' },
      ...shared,
      type,
      currency: money,
      points: money.totalLQPoints,
    };
  }
  return {
    _meta: { class: 'SeatChoice' },
    ...shared,
    subjectToSeatSelectionFee: section.code === 'COACH' && hasFee,
  };
}

export function findSeatChoice(seat: string, context: SeatContext) {
  const section = findSeatSection(context.flight.aircraft, seat);
  return section && seatChoice(section, seat, context);
}

function premiumSeatPrice({ flight, fareType, currency, isUpgraded, legUpgrade }: SeatContext) {
  if (isPremium(fareType) || isUpgraded) return ZERO_PRICE;
  return legUpgrade?.price ?? cabinUpgradePrice(flight, currency);
}

export function getSeatPrice(seat: string, context: SeatContext): Price {
  const section = findSeatSection(context.flight.aircraft, seat);
  if (!section) return ZERO_PRICE;
  return section.code === 'FIRST_CLASS'
    ? premiumSeatPrice(context)
    : getCoachSeatPrice(section.code, context);
}

function seatSummary(context: SeatContext) {
  const price = (code: Section['code']) => getTotal(getCoachSeatPrice(code, context));
  const [plus, preferred, exit, coach] = [
    price('QV_PLUS'),
    price('PREFERRED'),
    price('EXIT_ROW'),
    price('COACH'),
  ] as [number, number, number, number];
  const first = getTotal(premiumSeatPrice(context));
  const points = (amount: number) => toPoints(amount, context.currency);
  return {
    _meta: { class: 'SeatSummary' },
    daZavi: plus > 0,
    coach: true,
    exitRow: true,
    preferred: true,
    price: coach,
    pricePoints: points(coach),
    coachPrice: coach,
    coachPricePoints: points(coach),
    highestCoachPrice: coach,
    highestCoachPricePoints: points(coach),
    highestDaZaviPrice: plus,
    highestDaZaviPricePoints: points(plus),
    highestExitRowPrice: exit,
    highestExitRowPricePoints: points(exit),
    lowestExitRowPrice: exit,
    lowestExitRowPricePoints: points(exit),
    highestFirstClassPrice: first,
    highestFirstClassPricePoints: points(first),
    highestPreferedPrice: preferred,
    highestPreferedPricePoints: points(preferred),
    lowestPreferedPrice: preferred,
    lowestPreferedPricePoints: points(preferred),
  };
}

/**
 * Partner airlines and small aircraft have no seat map, because they assign seats at the airport.
 */
export function seatMapRecord(context: SeatContext, isTaken: (seat: string) => boolean) {
  const { flight, fareType, currency, isUpgraded } = context;
  const cabinSections = isPartner(flight) ? undefined : getCabinSections(flight.aircraft);
  const segment = { ...segmentRecord(flight), ...fareFields(fareType, isUpgraded) };
  // Travelers in the premium cabin cannot select main-cabin seats. Main-cabin travelers can buy a
  // premium seat.
  const isOpen = ({ code }: Section) =>
    code === 'FIRST_CLASS' || !(isPremium(fareType) || isUpgraded);
  if (!cabinSections) return { _meta: { class: 'Seatmap' }, status: 'UNAVAILABLE', segment };
  const sections = cabinSections.map((section) => ({
    _meta: { class: 'SeatmapSection' },
    code: section.code,
    rows: collection(
      'SeatmapRow',
      getRows(section).map(({ row, seats }) => ({
        _meta: { class: 'SeatmapRow' },
        code: String(row),
        seats: collection(
          'SeatmapSeat',
          seats.map((seat) => ({
            _meta: { class: 'SeatmapSeat' },
            code: seat,
            status: isOpen(section) && !isTaken(seat) ? 'AVAILABLE' : 'UNAVAILABLE',
            noInfant: section.code === 'EXIT_ROW',
            choice: seatChoice(section, seat, context),
          })),
        ),
      })),
    ),
  }));
  return {
    _meta: { class: 'Seatmap' },
    status: 'AVAILABLE',
    segment,
    seatSelectionFee: moneyRecord(selectionFee(context), currency),
    seatSummary: seatSummary(context),
    sections: collection('SeatmapSection', sections),
  };
}
