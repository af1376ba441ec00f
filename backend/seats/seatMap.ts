import { chance } from '../chance';
import type { Flight } from '../network/timetable';
import { FARES, type FareType, isPremium } from '../sales/fares';
import {
  freeOfCharge,
  type Currency,
  moneyRecord,
  pointsFor,
  type Price,
  totalOf,
} from '../sales/money';
import { collection, fareFields, segmentRecord } from '../trips/records';
import { cabinOf, characteristicsOf, findSeat, rowsOf, type Section } from './cabins';
import { cabinUpgradePrice, seatPrice, SEAT_UPGRADES, selectionFee } from './prices';

const SHARE_OF_TAKEN_SEATS = 0.42;

/** A place that is sold in the very moment in which a traveller picks it. */
const CONTESTED_ROW = 20;
export const isContested = (seat: string): boolean => seat === `${CONTESTED_ROW}D`;

/** Whether travellers without a name in this world sit there. */
export const isTakenByOthers = (flight: Flight, seat: string): boolean =>
  !isContested(seat) && chance(`${flight.code}${seat}`) < SHARE_OF_TAKEN_SEATS;

export interface SeatContext {
  flight: Flight;
  fareType: FareType;
  currency: Currency;
  isUpgraded: boolean;
  /** In a booking a premium seat comes with a better fare for the whole leg. */
  legUpgrade?: { fareType: FareType; price: Price };
}

/** The fare upgrade that comes with a premium seat for a traveller of the main cabin. */
function fareUpgrade({ flight, currency, legUpgrade }: SeatContext) {
  const price = legUpgrade?.price ?? cabinUpgradePrice(flight, currency);
  const total = totalOf(price);
  return {
    _meta: { class: 'FareUpsell' },
    legFare: {
      _meta: { class: 'LegFareEstimate' },
      estimate: {
        _meta: { class: 'FareTotal' },
        currency: moneyRecord(price, currency),
        points: pointsFor(total),
        upsellDifference: total,
      },
      fareId: 'upgrade',
      fareType: legUpgrade?.fareType ?? 'FIRST_FL',
      seatsRemaining: 4,
      segmentCodes: { _collection: [flight.code] },
      discounted: false,
      saleStatus: null,
    },
  };
}

/** The basic fare buys the first row of the main cabin as an upgrade of its own. */
const coachUpgrade = ({ code, rows }: Section, seat: string, fareType: FareType) =>
  code === 'COACH' && FARES[fareType].family === 'BASIC' && Number(seat.slice(0, -1)) === rows[0]
    ? 'COACH_UPGRADE'
    : undefined;

/** The seat as a choice: plain, sold at a price, or with a better fare. */
export function seatChoice(section: Section, seat: string, context: SeatContext) {
  const { flight, fareType, currency } = context;
  const shared = {
    code: seat,
    seatCharacteristics: characteristicsOf(flight.aircraft, section, seat),
    farelogixPrice: null,
    farelogixDesignator: null,
  };
  const sitsInPremium = isPremium(fareType) || context.isUpgraded;
  if (section.code === 'FIRST_CLASS' && !sitsInPremium) {
    return { _meta: { class: 'SeatChoiceFareUpgrade' }, ...shared, upsell: fareUpgrade(context) };
  }
  const type = SEAT_UPGRADES[section.code] ?? coachUpgrade(section, seat, fareType);
  if (type) {
    const price = seatPrice(section.code, flight, fareType, currency);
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
    subjectToSeatSelectionFee: section.code === 'COACH' && FARES[fareType].family === 'BASIC',
    blocked: false,
  };
}

export function chosenSeat(seat: string, context: SeatContext) {
  const section = findSeat(context.flight.aircraft, seat);
  return section && seatChoice(section, seat, context);
}

/** The money that a seat costs its traveller. */
export function priceOfSeat(seat: string, context: SeatContext): Price {
  const { flight, fareType, currency, isUpgraded, legUpgrade } = context;
  const section = findSeat(flight.aircraft, seat);
  if (!section) return freeOfCharge;
  if (section.code !== 'FIRST_CLASS') return seatPrice(section.code, flight, fareType, currency);
  if (isPremium(fareType) || isUpgraded) return freeOfCharge;
  return legUpgrade?.price ?? cabinUpgradePrice(flight, currency);
}

function seatSummary({ flight, fareType, currency }: SeatContext) {
  const price = (code: Section['code']) => totalOf(seatPrice(code, flight, fareType, currency));
  const [plus, preferred, exit, coach] = [
    price('QV_PLUS'),
    price('PREFERRED'),
    price('EXIT_ROW'),
    price('COACH'),
  ] as [number, number, number, number];
  return {
    _meta: { class: 'SeatSummary' },
    daZavi: plus > 0,
    coach: true,
    exitRow: true,
    preferred: true,
    price: coach,
    pricePoints: pointsFor(coach),
    coachPrice: coach,
    coachPricePoints: pointsFor(coach),
    highestCoachPrice: coach,
    highestCoachPricePoints: pointsFor(coach),
    highestDaZaviPrice: plus,
    highestDaZaviPricePoints: pointsFor(plus),
    highestExitRowPrice: exit,
    highestExitRowPricePoints: pointsFor(exit),
    lowestExitRowPrice: exit,
    lowestExitRowPricePoints: pointsFor(exit),
    highestPreferedPrice: preferred,
    highestPreferedPricePoints: pointsFor(preferred),
    lowestPreferedPrice: preferred,
    lowestPreferedPricePoints: pointsFor(preferred),
  };
}

/** The seat map of one segment. Partners and small aircraft give their seats at the airport. */
export function seatMapRecord(context: SeatContext, isTaken: (seat: string) => boolean) {
  const { flight, fareType, currency, isUpgraded } = context;
  const cabin = flight.operator === 'DL' ? undefined : cabinOf(flight.aircraft);
  const segment = { ...segmentRecord(flight), ...fareFields(fareType, isUpgraded) };
  if (!cabin) return { _meta: { class: 'Seatmap' }, status: 'UNAVAILABLE', segment };
  const sections = cabin.map((section) => ({
    _meta: { class: 'SeatmapSection' },
    code: section.code,
    rows: collection(
      'SeatmapRow',
      rowsOf(section).map(({ row, seats }) => ({
        _meta: { class: 'SeatmapRow' },
        code: String(row),
        seats: collection(
          'SeatmapSeat',
          seats.map((seat) => ({
            _meta: { class: 'SeatmapSeat' },
            code: seat,
            status: isTaken(seat) ? 'UNAVAILABLE' : 'AVAILABLE',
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
    seatSelectionFee: moneyRecord(selectionFee(flight, fareType, currency), currency),
    seatSummary: seatSummary(context),
    sections: collection('SeatmapSection', sections),
  };
}
