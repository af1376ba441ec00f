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

/** Countries that ask Mexicans and others for a visa or an electronic authorisation. */
const VISA_COUNTRIES = ['US', 'CA'];

/** Whose citizens the United States let in with an electronic authorisation. */
const WITH_ESTA =
  'AD AT AU BE BN CH CL CZ DE DK EE ES FI FR GB GR HR HU IE IL IS IT JP KR LI LT LU LV MC MT NL NO NZ PL PT QA SE SG SI SK SM TW'.split(
    ' ',
  );

/** One area for its citizens and residents: none of these countries asks them about a stay. */
const EUROPEAN_UNION =
  'AT BE BG CY CZ DE DK EE ES FI FR GR HR HU IE IT LT LU LV MT NL PL PT RO SE SI SK'.split(' ');

const isSameArea = (one: string, other: string): boolean =>
  one === other || [one, other].every((country) => EUROPEAN_UNION.includes(country));

const canUseTravelAuthorization = ({ travelDocument }: Details, country: string): boolean =>
  country === 'CA' ||
  (country === 'US' && WITH_ESTA.includes(toText(toRecord(travelDocument).nationality)));

/** Whether somebody may enter the country of arrival with an electronic authorisation. */
export const isTravelAuthorizationAccepted = ({ travellers }: Trip, leg: Leg): boolean =>
  travellers
    .flatMap(({ details, infant }) => [details, infant?.details ?? {}])
    .some((details) => canUseTravelAuthorization(details, getAirport(getDestination(leg)).country));

const isFilled = (value: unknown, ...fields: string[]): boolean =>
  fields.every((field) => Boolean(toRecord(value)[field]));

const isDocumentRejected = ({ travelDocument, visaInfo }: Details): boolean =>
  toRecord(travelDocument).documentNumber === REJECTED_DOCUMENT_NUMBER ||
  toRecord(visaInfo).number === REJECTED_DOCUMENT_NUMBER;

/** `CONDITIONAL` until the stay is known. */
type DocumentCheck = 'NONE' | 'CONDITIONAL' | 'VISA_MISSING' | 'OK TO BOARD' | 'NOT OK TO BOARD';

/** A card of the country itself. Canada takes that of the United States too. */
const isResidentCard = (card: unknown, country: string): boolean =>
  isFilled(card, 'numberDocument') && ['US', country].includes(toText(toRecord(card).issueCountry));

/**
 * Legs abroad ask for the stay first, then for the visa where the country wants one. Citizens come home without either,
 * and who lives there has no stay to tell of.
 */
function checkDocuments(details: Details, leg: Leg): DocumentCheck {
  const { country } = getAirport(getDestination(leg));
  const outcome = isDocumentRejected(details) ? 'NOT OK TO BOARD' : 'OK TO BOARD';
  const isCitizen = isSameArea(toText(toRecord(details.travelDocument).nationality), country);
  if (country === 'MX' || isCitizen) return isDocumentRejected(details) ? outcome : 'NONE';
  const stay = toRecord(details.timaticInfo);
  const livesThere = isSameArea(toText(details.countryOfResidence), country);
  if (!livesThere && !stay.stayType && !stay.returnDate) return 'CONDITIONAL';
  const hasPapers =
    isFilled(details.visaInfo, 'number') ||
    isResidentCard(details.permanentResidentCardInfo, country) ||
    isResidentCard(details.infantPermanentResidentCardInfo, country) ||
    (Boolean(stay.eTA) && canUseTravelAuthorization(details, country));
  return VISA_COUNTRIES.includes(country) && !hasPapers ? 'VISA_MISSING' : outcome;
}

/** The counter has to look at this passport or visa: the destination did not accept its number. */
export const hasRejectedDocument = ({ details, infant }: Traveler): boolean =>
  isDocumentRejected(details) || (infant !== undefined && isDocumentRejected(infant.details));

/** Whether the counter looks at the papers before it gives a pass: they were refused, or only the visa is missing. */
export const needsCounterCheck = (traveller: Traveler, leg: Leg): boolean => {
  const missing = missingFields(traveller, leg);
  const lacksOnlyVisa = missing.length > 0 && missing.every((field) => field.endsWith('VISA'));
  return hasRejectedDocument(traveller) || lacksOnlyVisa;
};

/** The same for who has tried to check in: other papers may still do without the counter. */
export const isAwaitedAtCounter = (traveller: Traveler, leg: Leg): boolean =>
  traveller.counterLegs?.has(leg.code) === true && needsCounterCheck(traveller, leg);

/** How the papers stand. Only check-in asks for them. */
export function timaticRecord({ kind, legs: [leg] }: TripCart, details: Details) {
  const check = checkDocuments(details, leg!);
  if (check === 'NONE' || kind === 'manage') return undefined;
  return {
    ...toRecord(details.timaticInfo),
    _meta: { class: 'TimaticInfo' },
    // An open check would ask for the stay, too. The missing field asks for the visa alone.
    status: check === 'VISA_MISSING' ? undefined : check,
    visaRequired: check === 'VISA_MISSING',
    TimaticCountryInfo: [],
  };
}

/** Whether there is a passport that is good on the day of the flight. */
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

/** What check-in still has to ask, by the API's codes. A field is gone once it has been filled in. */
export function missingFields(traveller: Traveler, leg: Leg): string[] {
  const { details, infant } = traveller;
  const isToUsa = getAirport(getDestination(leg)).country === 'US';
  const ofDestination = [
    !details.countryOfResidence && 'COUNTRY_OF_RESIDENCE',
    // Who lives there has an address.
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
    ...ofDestination,
    ...(infant ? getMissingDetails(infant.details, leg, 'INFANT_') : []),
  ];
}

/** What a cart asks for. Papers are for check-in: whoever adds a bag weeks ahead need not have them at hand. */
export const getRequiredFields = ({ kind, legs: [leg] }: TripCart, traveller: Traveler): string[] =>
  missingFields(traveller, leg!).filter(
    (field) => kind === 'checkin' || /DATE_OF_BIRTH$|GENDER$/.test(field),
  );
