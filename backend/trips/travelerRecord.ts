import { isPremium } from '../sales/fares';
import { PRIORITY_BOARDING } from '../sales/inclusionRules';
import { getTravelerBagAllowance } from './bagAllowance';
import { benefitRecords, redeemedRecords } from './benefits';
import { ancillaryRecords, nameReference } from './ancillaryRecords';
import { getChoices, type TripCart } from './tripCart';
import { canJoinStandBy, isCheckinOpen } from './legStatus';
import { collection, fareFields } from './records';
import { getRequiredFields, isAwaitedAtCounter, timaticRecord } from './requirements';
import { seatRecords } from './seatRecords';
import { isForLegs, requestedServices, type Traveler } from './types';
import { getWaitingTravelers } from './waitingLists';

/**
 * Includes codes that the airline adds: PTBB for priority boarding, ADOC for verified documents.
 */
function serviceCodes({ legs }: TripCart, traveller: Traveler): string[] {
  const hasPriority = traveller.extras.some(
    (extra) => extra.type === PRIORITY_BOARDING && isForLegs(legs, extra),
  );
  return [
    ...new Set([
      ...requestedServices(traveller),
      ...(hasPriority ? ['PTBB'] : []),
      ...(traveller.areDocumentsVerified ? ['ADOC'] : []),
    ]),
  ];
}

function infantRecord(cart: TripCart, { infant, lastName }: Traveler) {
  if (!infant) return undefined;
  return {
    _meta: { class: 'BookedInfant' },
    firstName: infant.firstName,
    lastName: infant.lastName || lastName,
    ticketNumber: infant.ticketNumber,
    ...infant.details,
    timaticInfo: timaticRecord(cart, infant.details),
  };
}

export function travelerRecord(cart: TripCart, traveller: Traveler, now: number) {
  const leg = cart.legs[0]!;
  const isCheckedIn = cart.legs.every(({ code }) => traveller.checkedInLegs.has(code));
  const { details } = traveller;
  return {
    _meta: { class: 'BookedTraveler' },
    ...details,
    id: traveller.id,
    nameRefNumber: nameReference(traveller),
    firstName: traveller.firstName,
    lastName: traveller.lastName,
    paxType: traveller.paxType,
    passengerType: traveller.paxType,
    classificationPaxType: traveller.paxType,
    ticketNumber: traveller.ticketNumber,
    infant: infantRecord(cart, traveller),
    ancillaries: ancillaryRecords(cart, traveller),
    segmentChoices: collection('BookedSegmentChoice', seatRecords(cart, traveller)),
    benefit: benefitRecords(cart, traveller),
    benefitRedeemedCollection: redeemedRecords(cart, traveller),
    bookingClasses: collection(
      'BookingClass',
      cart.legs.flatMap(({ fareType, flights }) =>
        flights.map(({ code }) => ({
          segmentCode: code,
          bookingClass: fareFields(fareType, traveller.upgradedSegments.has(code)).bookingClass,
        })),
      ),
    ),
    freeBaggageAllowance: getTravelerBagAllowance(cart, traveller, leg),
    freeBaggageAllowancePerLegsArray: cart.legs.map((one) => ({
      legCode: one.code,
      freeBaggageAllowance: getTravelerBagAllowance(cart, traveller, one),
    })),
    checkinStatus: isCheckedIn,
    isEligibleToCheckin: isCheckinOpen(leg, now) && canJoinStandBy(leg, now),
    isSelectedToCheckin: getChoices(cart, traveller).isSelected,
    ineligibleReasons: isAwaitedAtCounter(traveller, leg) ? ['DOCUMENTS'] : [],
    missingCheckinRequiredFields: getRequiredFields(cart, traveller),
    ssrRemarks: {
      _meta: { class: 'SSRRemarks' },
      ssrCodes: serviceCodes(cart, traveller),
    },
    timaticInfo: timaticRecord(cart, details),
    onStandByList: getWaitingTravelers(cart.trip, leg, 'main').includes(traveller),
    onUpgradeList: getWaitingTravelers(cart.trip, leg, 'altiva').includes(traveller),
    isSkyPriority: Boolean(traveller.tier) || isPremium(leg.fareType),
    selectee: false,
  };
}
