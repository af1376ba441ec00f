import type { Flight } from '../network/flight';
import { hasPremiumCabin, isPremium } from '../sales/fares';
import { freeOfCharge, moneyRecord } from '../sales/money';
import { BRIDGE_PASS, productRecord, type ProductScope } from '../sales/products';
import { cabinUpgradePrice, type SeatContext, selectionFee } from '../seats/prices';
import { characteristicsOf, findSeat } from '../seats/cabins';
import { chosenSeat } from '../seats/seatMap';
import { allowancePerLeg, bagAllowance } from './allowance';
import { benefitRecords, redeemedRecords } from './benefits';
import {
  choicesOf,
  currencyOfCart,
  flightsOf,
  type LegCart,
  legOfSegment,
  seatContext,
} from './legCart';
import { canJoinStandBy, isCheckinOpen } from './legStatus';
import { collection, fareFields } from './records';
import { missingFields, timaticRecord } from './requirements';
import { type Extra, type HeldSeat, type Leg, requestedServices, type Traveller } from './types';
import { ownWaiting } from './waitingLists';

type SeatRecord = NonNullable<ReturnType<typeof chosenSeat>>;

export const scopeOf = (cart: LegCart): ProductScope => ({
  currency: currencyOfCart(cart),
  legCodes: cart.legs.map(({ code }) => code),
  segmentCodes: flightsOf(cart).map(({ code }) => code),
  passengerIds: cart.trip.travellers.map(nameReference),
});

const PRIORITY_BOARDING = 'PRI';

/** Requests for help, and marks that the airline sets: priority boarding, verified documents. */
function serviceCodes(traveller: Traveller): string[] {
  const hasPriority = traveller.extras.some(({ type }) => type === PRIORITY_BOARDING);
  return [
    ...new Set([
      ...requestedServices(traveller),
      ...(hasPriority ? ['PTBB'] : []),
      ...(traveller.areDocumentsVerified ? ['ADOC'] : []),
    ]),
  ];
}

export const nameReference = ({ id }: Traveller): string => `0${id}.01`;

/** The cabin upgrade of one segment, as an offer and as something chosen. */
export function upgradeRecord(cart: LegCart, flight: Flight, quantity: number) {
  const currency = currencyOfCart(cart);
  const money = moneyRecord(cabinUpgradePrice(flight, currency), currency);
  return {
    _meta: { class: 'CabinUpgradeAncillary' },
    segmentCode: flight.code,
    legCode: legOfSegment(cart, flight.code)?.code,
    seatsRemaining: 4,
    upgradeAvailable: true,
    quantity,
    currency: money,
    ancillary: {
      _meta: { class: 'Ancillary' },
      type: 'UPG',
      groupCode: 'UP',
      commercialName: 'UPGRADE',
      segmentCode: flight.code,
      currency: money,
      points: money.totalLQPoints,
    },
  };
}

/** An upgrade that everyone has stays on offer, with quantity 1. */
export const upgradeOffers = (cart: LegCart) =>
  flightsOf(cart)
    .filter((flight) => {
      const leg = legOfSegment(cart, flight.code);
      return hasPremiumCabin(flight) && leg && !isPremium(leg.fareType);
    })
    .map((flight) => {
      const isBought = cart.trip.travellers.every(({ upgradedSegments }) =>
        upgradedSegments.has(flight.code),
      );
      return upgradeRecord(cart, flight, isBought ? 1 : 0);
    });

/** An extra with its product. What a company pays for is priced 0. */
export function extraRecord(extra: Extra, scope: ProductScope) {
  const { type, quantity, legCode, segmentCode, benefitCodeId, isPaidByCompany } = extra;
  const free = moneyRecord(freeOfCharge, scope.currency);
  const ancillary = productRecord(type, scope, {
    redeemedLQ: Boolean(extra.isForPoints),
    ...(isPaidByCompany && {
      redeemedCorporate: true,
      currency: free,
      points: 0,
      currencyPerLegArray: [{ legCode, currency: free, redeemedCorporate: true }],
    }),
  });
  return { ancillary, quantity, legCode, segmentCode, benefitCodeId };
}

const applies = (cart: LegCart, { legCode }: Extra) =>
  !legCode || cart.legs.some(({ code }) => code === legCode);

function extraRecords(cart: LegCart, traveller: Traveller) {
  const scope = scopeOf(cart);
  const choices = choicesOf(cart, traveller);
  const paid = traveller.extras
    .filter((extra) => applies(cart, extra))
    .map((extra) => ({
      _meta: { class: 'PaidTravelerAncillary' },
      type: extra.type,
      groupCode: productRecord(extra.type, scope).groupCode,
      quantity: extra.quantity,
      legCode: extra.legCode,
      segmentCode: extra.segmentCode,
      benefitCodeId: extra.benefitCodeId,
      redeemed: Boolean(extra.benefitCodeId),
      redeemedCorporate: Boolean(extra.isPaidByCompany),
      redeemedLQ: Boolean(extra.isForPoints),
      qrcode: extra.type === BRIDGE_PASS ? `${cart.trip.code}${traveller.ticketNumber}` : '',
    }));
  const chosen = choices.extras.map((extra) => ({
    _meta: { class: 'TravelerAncillary' },
    ...extraRecord(extra, scope),
  }));
  const upgrades = flightsOf(cart)
    .filter(({ code }) => choices.upgradedSegments.has(code))
    .map((flight) => upgradeRecord(cart, flight, 1));
  return collection('BookedTravelerAncillary', [...paid, ...chosen, ...upgrades]);
}

export function chosenSeatRecord(seat: SeatRecord, context: SeatContext) {
  const hasFee = 'subjectToSeatSelectionFee' in seat && seat.subjectToSeatSelectionFee;
  return {
    _meta: { class: 'SegmentChoice' },
    segmentCode: context.flight.code,
    seat,
    seatSelectionFee: hasFee ? moneyRecord(selectionFee(context), context.currency) : null,
  };
}

/** A seat that the traveller has costs nothing more, whether it was paid for or given. */
function heldSeatRecord(held: HeldSeat, flight: Flight) {
  const section = findSeat(flight.aircraft, held.code);
  if (!section) return [];
  return [
    {
      _meta: { class: held.isPaid ? 'PaidSegmentChoice' : 'SegmentChoice' },
      segmentCode: flight.code,
      ...(held.isPaid && { paidSeat: true }),
      redeemedLQ: Boolean(held.isForPoints),
      seat: {
        _meta: { class: 'SeatChoice' },
        code: held.code,
        seatCharacteristics: characteristicsOf(flight.aircraft, section, held.code),
        subjectToSeatSelectionFee: false,
        blocked: held.keptFree ?? null,
      },
    },
  ];
}

export function seatRecords(cart: LegCart, traveller: Traveller) {
  const choices = choicesOf(cart, traveller);
  type SeatOfFlight =
    | ReturnType<typeof heldSeatRecord>[number]
    | (ReturnType<typeof chosenSeatRecord> & { redeemedLQ: boolean });
  return flightsOf(cart).flatMap((flight): SeatOfFlight[] => {
    const context = seatContext(cart, traveller, flight);
    const chosen = choices.seats.get(flight.code);
    const seat = chosen && chosenSeat(chosen.code, context);
    if (seat) return [{ ...chosenSeatRecord(seat, context), redeemedLQ: chosen.isForPoints }];
    const held = traveller.seats.get(flight.code);
    return held ? heldSeatRecord(held, flight) : [];
  });
}

function infantRecord({ infant, lastName }: Traveller, leg: Leg) {
  if (!infant) return undefined;
  return {
    _meta: { class: 'BookedInfant' },
    firstName: infant.firstName.toUpperCase(),
    lastName: (infant.lastName || lastName).toUpperCase(),
    ticketNumber: infant.ticketNumber,
    ...infant.details,
    timaticInfo: timaticRecord(infant.details, leg),
  };
}

/** A traveller of a leg's cart, or of a managed trip. */
export function travellerRecord(cart: LegCart, traveller: Traveller, now: number) {
  const leg = cart.legs[0]!;
  const isCheckedIn = traveller.checkedInLegs.has(leg.code);
  const { details } = traveller;
  const missing = missingFields(traveller, leg);
  return {
    _meta: { class: 'BookedTraveler' },
    ...details,
    id: traveller.id,
    nameRefNumber: nameReference(traveller),
    firstName: traveller.firstName.toUpperCase(),
    lastName: traveller.lastName.toUpperCase(),
    paxType: traveller.paxType,
    passengerType: traveller.paxType,
    classificationPaxType: traveller.paxType,
    ticketNumber: traveller.ticketNumber,
    infant: infantRecord(traveller, leg),
    ancillaries: extraRecords(cart, traveller),
    segmentChoices: collection('BookedSegmentChoice', seatRecords(cart, traveller)),
    benefit: benefitRecords(cart, traveller),
    benefitRedeemedCollection: redeemedRecords(cart, traveller),
    bookingClasses: collection(
      'BookingClass',
      flightsOf(cart).map((flight) => ({
        segmentCode: flight.code,
        bookingClass: fareFields(leg.fareType, traveller.upgradedSegments.has(flight.code))
          .bookingClass,
      })),
    ),
    freeBaggageAllowance: bagAllowance(leg),
    freeBaggageAllowancePerLegsArray: allowancePerLeg(cart.legs),
    checkinStatus: isCheckedIn,
    isEligibleToCheckin: isCheckinOpen(leg, now) && canJoinStandBy(leg, now),
    isSelectedToCheckin: choicesOf(cart, traveller).isSelected,
    ineligibleReasons: [],
    missingCheckinRequiredFields: missing,
    ssrRemarks: {
      _meta: { class: 'SSRRemarks' },
      ssrCodes: serviceCodes(traveller),
    },
    timaticInfo: timaticRecord(details, leg),
    onStandByList: ownWaiting(cart.trip, leg, 'main').includes(traveller),
    onUpgradeList: ownWaiting(cart.trip, leg, 'altiva').includes(traveller),
    isSkyPriority: Boolean(traveller.tier) || isPremium(leg.fareType),
    selectee: false,
  };
}
