import type { Flight } from '../network/flight';
import { FARES, hasPremiumCabin, isPremium } from '../sales/fares';
import { moneyRecord } from '../sales/money';
import { BRIDGE_PASS, productRecord, type ProductScope } from '../sales/products';
import { cabinUpgradePrice, type SeatContext, selectionFee } from '../seats/prices';
import { chosenSeat } from '../seats/seatMap';
import {
  choicesOf,
  currencyOfCart,
  flightsOf,
  isPaidByCompany,
  type LegCart,
  legOfSegment,
  seatContext,
} from './legCart';
import { canJoinStandBy, isCheckinOpen } from './legStatus';
import { collection, fareFields } from './records';
import { missingFields, timaticRecord } from './requirements';
import { type Extra, type Leg, requestedServices, type Traveller } from './types';
import { ownWaiting } from './waitingLists';

type SeatRecord = NonNullable<ReturnType<typeof chosenSeat>>;

const weights = (kg: number, unitFields: (weight: number, unit: string) => object) => [
  unitFields(kg, 'KG'),
  unitFields(Math.round(kg * 2.2046), 'LB'),
];

export function bagAllowance(leg: Pick<Leg, 'fareType'>) {
  return {
    _meta: { class: 'FreeBaggageAllowance' },
    carryOn: 1,
    personal: 1,
    checked: FARES[leg.fareType].checkedBags,
    checkedWeightCollection: weights(isPremium(leg.fareType) ? 32 : 25, (weight, unit) => ({
      checkedFreeWeight: weight,
      checkedMaxWeight: weight,
      checkedWeightUnit: unit,
    })),
    carryOnWeightCollection: weights(10, (weight, unit) => ({
      carryOnWeight: weight,
      carryOnFreeWeight: weight,
      carryOnMaxWeight: weight,
      carryOnWeightUnit: unit,
    })),
  };
}

export const allowancePerLeg = (legs: Leg[]) =>
  legs.map((leg) => ({ legCode: leg.code, freeBaggageAllowance: bagAllowance(leg) }));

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

export const upgradeOffers = (cart: LegCart) =>
  flightsOf(cart)
    .filter((flight) => {
      const leg = legOfSegment(cart, flight.code);
      const isUpgraded = cart.trip.travellers.every(({ upgradedSegments }) =>
        upgradedSegments.has(flight.code),
      );
      return hasPremiumCabin(flight) && leg && !isPremium(leg.fareType) && !isUpgraded;
    })
    .map((flight) => upgradeRecord(cart, flight, 0));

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
      redeemed: false,
      redeemedCorporate: isPaidByCompany(cart, extra),
      qrcode: extra.type === BRIDGE_PASS ? `${cart.trip.code}${traveller.ticketNumber}` : '',
    }));
  const chosen = choices.extras.map(({ type, quantity, ...place }) => ({
    _meta: { class: 'TravelerAncillary' },
    ancillary: productRecord(type, scope),
    quantity,
    ...place,
  }));
  const upgrades = flightsOf(cart)
    .filter(({ code }) => choices.upgradedSegments.has(code))
    .map((flight) => upgradeRecord(cart, flight, 1));
  return collection('BookedTravelerAncillary', [...paid, ...chosen, ...upgrades]);
}

/** A paid seat is plain and cannot be changed for money again. */
const paidSeatRecord = (segmentCode: string, seat: SeatRecord) => ({
  _meta: { class: 'PaidSegmentChoice' },
  segmentCode,
  paidSeat: true,
  seat: {
    _meta: { class: 'SeatChoice' },
    code: seat.code,
    seatCharacteristics: seat.seatCharacteristics,
    subjectToSeatSelectionFee: false,
  },
});

export function chosenSeatRecord(seat: SeatRecord, context: SeatContext) {
  const hasFee = 'subjectToSeatSelectionFee' in seat && seat.subjectToSeatSelectionFee;
  return {
    _meta: { class: 'SegmentChoice' },
    segmentCode: context.flight.code,
    seat,
    seatSelectionFee: hasFee ? moneyRecord(selectionFee(context), context.currency) : null,
  };
}

export function seatRecords(cart: LegCart, traveller: Traveller) {
  const choices = choicesOf(cart, traveller);
  return flightsOf(cart).flatMap((flight) => {
    const context = seatContext(cart, traveller, flight);
    const chosen = choices.seats.get(flight.code);
    const held = traveller.seats.get(flight.code);
    const seat = chosenSeat(chosen ?? held?.code ?? '', context);
    if (!seat) return [];
    const isPaid = !chosen && held?.isPaid;
    const record = isPaid ? paidSeatRecord(flight.code, seat) : chosenSeatRecord(seat, context);
    const blocked = (!chosen && held?.keptFree) || null;
    return { ...record, seat: { ...record.seat, blocked } };
  });
}

/** Tiers fly with a free bag and choose the better coach seats without a fee. */
function benefitRecords(cart: LegCart, { tier, hasBenefitCard }: Traveller) {
  if (!tier && !hasBenefitCard) return undefined;
  const legCode = cart.legs[0]!.code;
  const bags = { ...bagAllowance(cart.legs[0]!), checked: tier === 'GOLD' ? 1 : 2 };
  const fees = { seatSelection: false, daZaviUgrade: tier === 'GOLD', prefferedUpgrade: false };
  return collection('Benefit', [
    {
      _meta: { class: 'TierBenefit' },
      code: tier ?? 'CARD',
      ...(tier && {
        bagBenefit: { freeBagAllowance: bags, legCode, reason: tier },
        seatBenefits: { reason: tier, feeDiscounted: fees, feeRequired: fees },
      }),
      ...(hasBenefitCard && {
        bagBenefitCobrand: {
          legCode,
          reason: 'COBRAND',
          freeBagAllowanceByCardList: [
            { cobrandCode: 'AMXPLT', description: 'Norvane Platinum Card', checked: 1 },
          ],
        },
      }),
    },
  ]);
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
