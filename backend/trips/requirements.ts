import { toRecord, toText } from '../jsonRecords';
import { REJECTED_DOCUMENT_NUMBER } from '../members/documents';
import { getAirport } from '../network/airports';
import { isDomestic } from '../network/market';
import type { TripCart } from './tripCart';
import {
  getDestination,
  type Details,
  getFirstFlight,
  type Leg,
  getOrigin,
  type Traveler,
  type Trip,
} from './types';

const VISA_COUNTRIES = ['US', 'CA'];

/** Nationalities that can enter the USA with an electronic travel authorization (ESTA). */
const WITH_ESTA =
  'AD AT AU BE BN CH CL CZ DE DK EE ES FI FR GB GR HR HU IE IL IS IT JP KR LI LT LU LV MC MT NL NO NZ PL PT QA SE SG SI SK SM TW'.split(
    ' ',
  );

/** Citizens and residents of a member state do not need to describe their stay in another one. */
const EUROPEAN_UNION =
  'AT BE BG CY CZ DE DK EE ES FI FR GR HR HU IE IT LT LU LV MT NL PL PT RO SE SI SK'.split(' ');

const isSameArea = (a: string, b: string): boolean =>
  a === b || [a, b].every((country) => EUROPEAN_UNION.includes(country));

const canUseTravelAuthorization = ({ travelDocument }: Details, country: string): boolean =>
  country === 'CA' ||
  (country === 'US' && WITH_ESTA.includes(toText(toRecord(travelDocument).nationality)));

export const isTravelAuthorizationAccepted = ({ travellers }: Trip, leg: Leg): boolean =>
  travellers
    .flatMap(({ details, infant }) => [details, infant?.details ?? {}])
    .some((details) => canUseTravelAuthorization(details, getAirport(getDestination(leg)).country));

const isFilled = (value: unknown, ...fields: string[]): boolean =>
  fields.every((field) => Boolean(toRecord(value)[field]));

/** Mexico requires no visa, and no country requires one from its citizens. */
const canEnterWithoutVisa = ({ travelDocument }: Details, leg: Leg): boolean => {
  const { country } = getAirport(getDestination(leg));
  return country === 'MX' || isSameArea(toText(toRecord(travelDocument).nationality), country);
};

const isVisaRejected = (details: Details, leg: Leg): boolean =>
  toRecord(details.visaInfo).number === REJECTED_DOCUMENT_NUMBER &&
  !canEnterWithoutVisa(details, leg);

const isDocumentRejected = (details: Details, leg: Leg): boolean =>
  toRecord(details.travelDocument).documentNumber === REJECTED_DOCUMENT_NUMBER ||
  isVisaRejected(details, leg);

/** `CONDITIONAL` means that details of the stay are missing. */
type DocumentCheck = 'NONE' | 'CONDITIONAL' | 'VISA_MISSING' | 'OK TO BOARD' | 'NOT OK TO BOARD';

/** Accepts a residence permit of the destination. Canada also accepts one of the USA. */
const isResidentCard = (card: unknown, country: string): boolean =>
  isFilled(card, 'numberDocument') && ['US', country].includes(toText(toRecord(card).issueCountry));

/**
 * International legs require details of the stay, and some destinations also a visa. Citizens need
 * neither, and residents do not need to describe a stay.
 */
function checkDocuments(details: Details, leg: Leg): DocumentCheck {
  const { country } = getAirport(getDestination(leg));
  const isRejected = isDocumentRejected(details, leg);
  if (canEnterWithoutVisa(details, leg)) return isRejected ? 'NOT OK TO BOARD' : 'NONE';
  const stay = toRecord(details.timaticInfo);
  const livesThere = isSameArea(toText(details.countryOfResidence), country);
  if (!livesThere && !stay.stayType && !stay.returnDate) return 'CONDITIONAL';
  const hasEntryPermit =
    isFilled(details.visaInfo, 'number') ||
    isResidentCard(details.permanentResidentCardInfo, country) ||
    isResidentCard(details.infantPermanentResidentCardInfo, country) ||
    (Boolean(stay.eTA) && canUseTravelAuthorization(details, country));
  if (VISA_COUNTRIES.includes(country) && !hasEntryPermit) return 'VISA_MISSING';
  return isRejected ? 'NOT OK TO BOARD' : 'OK TO BOARD';
}

/**
 * True if the destination has rejected the number of a passport or visa, so that the counter has to
 * check the document.
 */
export const hasRejectedDocument = ({ details, infant }: Traveler, leg: Leg): boolean =>
  isDocumentRejected(details, leg) ||
  (infant !== undefined && isDocumentRejected(infant.details, leg));

/**
 * True if the counter has to check the documents before the traveler gets a boarding pass: one was
 * rejected, or only the visa is missing.
 */
export const needsCounterCheck = (traveler: Traveler, leg: Leg): boolean => {
  const missing = missingFields(traveler, leg);
  const lacksOnlyVisa = missing.length > 0 && missing.every((field) => field.endsWith('VISA'));
  return hasRejectedDocument(traveler, leg) || lacksOnlyVisa;
};

/** True if the traveler has tried to check in, and the counter still has to check the documents. */
export const isAwaitedAtCounter = (traveler: Traveler, leg: Leg): boolean =>
  traveler.counterLegs?.has(leg.code) === true && needsCounterCheck(traveler, leg);

export function timaticRecord({ kind, legs: [leg] }: TripCart, details: Details) {
  const check = checkDocuments(details, leg!);
  if (check === 'NONE' || kind === 'manage') return undefined;
  return {
    ...toRecord(details.timaticInfo),
    _meta: { class: 'TimaticInfo' },
    // With the status `CONDITIONAL`, the app would also ask for details of the stay. `VISA` among
    // the missing fields asks for the visa only.
    status: check === 'VISA_MISSING' ? undefined : check,
    visaRequired: check === 'VISA_MISSING' || isVisaRejected(details, leg!),
    TimaticCountryInfo: [],
  };
}

const hasPassport = ({ travelDocument }: Details, leg: Leg): boolean =>
  isFilled(travelDocument, 'documentNumber') &&
  toText(toRecord(travelDocument).expirationDate) >= getFirstFlight(leg).date;

function getMissingDetails(details: Details, leg: Leg, prefix: 'INFANT_' | ''): string[] {
  const isAbroad = !isDomestic(getOrigin(leg), getDestination(leg));
  const check = checkDocuments(details, leg);
  return [
    !details.dateOfBirth && 'DATE_OF_BIRTH',
    !details.gender && 'GENDER',
    isAbroad && !hasPassport(details, leg) && 'TRAVEL_DOCUMENT',
    check === 'CONDITIONAL' && 'ONWARD_TRAVEL_DATE',
    check === 'VISA_MISSING' && 'VISA',
  ].flatMap((field) => (field ? [prefix + field] : []));
}

export function missingFields(traveler: Traveler, leg: Leg): string[] {
  const { details, infant } = traveler;
  const isToUsa = getAirport(getDestination(leg)).country === 'US';
  const usaFields = [
    !details.countryOfResidence && 'COUNTRY_OF_RESIDENCE',
    // Residents do not need to enter a destination address.
    details.countryOfResidence !== 'US' &&
      !isFilled(details.destinationAddress, 'addressOne') &&
      !isFilled(details.destinationAddress, 'finalDestination') &&
      'DESTINATION_ADDRESS',
    !details.declinedEmergencyContact &&
      !isFilled(details.emergencyContact, 'lastName') &&
      'EMERGENCY_CONTACT',
  ].flatMap((field) => (isToUsa && field ? [field] : []));
  return [
    ...getMissingDetails(details, leg, ''),
    ...usaFields,
    ...(infant ? getMissingDetails(infant.details, leg, 'INFANT_') : []),
  ];
}

/**
 * Documents are required for check-in only: travelers who buy a bag weeks before the flight may not
 * have them at hand.
 */
export const getRequiredFields = ({ kind, legs: [leg] }: TripCart, traveler: Traveler): string[] =>
  missingFields(traveler, leg!).filter(
    (field) => kind === 'checkin' || /DATE_OF_BIRTH$|GENDER$/.test(field),
  );
