import { isPremium } from '../sales/fares';
import { PRIORITY_BOARDING } from '../sales/inclusionRules';
import { getTravelerBagAllowance } from './bagAllowance';
import { benefitRecords, redeemedRecords } from './benefits';
import { ancillaryRecords, nameReference } from './ancillaryRecords';
import { getChoices, isCheckedIn, type TripCart } from './tripCart';
import { canJoinStandBy, isCheckinOpen } from './legStatus';
import { collection, fareFields } from './records';
import { getRequiredFields, isAwaitedAtCounter, timaticRecord } from './requirements';
import { seatRecords } from './seatRecords';
import { ADDED_SERVICES, isForLegs, requestedServices, type Traveler } from './types';
import { getWaitingTravelers } from './waitingLists';

function serviceCodes({ legs }: TripCart, traveler: Traveler): string[] {
  const hasPriority = traveler.extras.some(
    (extra) => extra.type === PRIORITY_BOARDING && isForLegs(legs, extra),
  );
  return [
    ...requestedServices(traveler),
    ...(hasPriority ? [ADDED_SERVICES.priorityBoarding] : []),
    ...(traveler.areDocumentsVerified ? [ADDED_SERVICES.verifiedDocuments] : []),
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

export function travelerRecord(cart: TripCart, traveler: Traveler, now: number) {
  const leg = cart.legs[0]!;
  const { details } = traveler;
  return {
    _meta: { class: 'BookedTraveler' },
    ...details,
    id: traveler.id,
    nameRefNumber: nameReference(traveler),
    firstName: traveler.firstName,
    lastName: traveler.lastName,
    paxType: traveler.paxType,
    passengerType: traveler.paxType,
    classificationPaxType: traveler.paxType,
    ticketNumber: traveler.ticketNumber,
    infant: infantRecord(cart, traveler),
    ancillaries: ancillaryRecords(cart, traveler),
    segmentChoices: collection('BookedSegmentChoice', seatRecords(cart, traveler)),
    benefit: benefitRecords(cart, traveler),
    benefitRedeemedCollection: redeemedRecords(cart, traveler),
    bookingClasses: collection(
      'BookingClass',
      cart.legs.flatMap(({ fareType, flights }) =>
        flights.map(({ code }) => ({
          segmentCode: code,
          bookingClass: fareFields(fareType, traveler.upgradedSegments.has(code)).bookingClass,
        })),
      ),
    ),
    freeBaggageAllowance: getTravelerBagAllowance(cart, traveler, leg),
    freeBaggageAllowancePerLegsArray: cart.legs.map((cartLeg) => ({
      legCode: cartLeg.code,
      freeBaggageAllowance: getTravelerBagAllowance(cart, traveler, cartLeg),
    })),
    checkinStatus: isCheckedIn(cart, traveler),
    isEligibleToCheckin: isCheckinOpen(leg, now) && canJoinStandBy(leg, now),
    isSelectedToCheckin: getChoices(cart, traveler).isSelected,
    ineligibleReasons: isAwaitedAtCounter(traveler, leg) ? ['DOCUMENTS'] : [],
    missingCheckinRequiredFields: getRequiredFields(cart, traveler),
    ssrRemarks: {
      _meta: { class: 'SSRRemarks' },
      ssrCodes: serviceCodes(cart, traveler),
    },
    timaticInfo: timaticRecord(cart, details),
    onStandByList: getWaitingTravelers(cart.trip, leg, 'main').includes(traveler),
    onUpgradeList: getWaitingTravelers(cart.trip, leg, 'altiva').includes(traveler),
    isSkyPriority: Boolean(traveler.tier) || isPremium(leg.fareType),
    selectee: false,
  };
}
