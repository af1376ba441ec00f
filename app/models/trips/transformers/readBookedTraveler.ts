/*
 * Turns the server's record of one booked traveler into the plain record for the cart model.
 * Simple fields are copied by name, and nested records go through readPart to their own
 * transformers. Fields that neither name list contains are kept in _ravlinJSON, from where
 * writeBookedTraveler sends them back. Ancillaries are read before the result is built, because
 * the redeemed benefits are compared with them. The nested infant is flattened into fields that
 * start with "infant".
 */
import type { BaseModel } from '#/models/base/BaseModel';
import type { BenefitRedeemedRecord } from '#/models/cart/benefits';
import type { BookedTravelerRecord } from '#/models/cart/BookedTraveler';
import { formatName } from '#/models/cart/modelUtils';
import type { TravelerAncillaryRecord } from '#/models/cart/travelerAncillaries';
import type { AllowancePerLeg } from '#/models/cart/travelerFields';
import { PLAIN_DETAILS } from '#/models/person/plainDetails';

import {
  BenefitCollectionTransformer,
  BenefitRedeemedCollectionTransformer,
  FreeBaggageAllowanceTransformer,
} from './BenefitTransformers';
import {
  DestinationAddressTransformer,
  EmergencyContactTransformer,
  PhoneCollectionTransformer,
} from './ContactTransformers';
import {
  PermanentResidentCardInfoTransformer,
  SSRRemarksTransformer,
  TimaticInfoTransformer,
  TravelerDocumentTransformer,
  VisaInfoTransformer,
} from './DocumentTransformers';
import { readFields, readUnknownFields } from './readFields';
import { BookedSegmentChoiceCollectionTransformer } from './SegmentChoiceTransformers';
import { PassengerTracingContactTransformer } from './TravelerAccountTransformers';
import { BookedTravelerAncillaryCollectionTransformer } from './TravelerAncillaryTransformers';

/**
 * Copied unchanged and kept out of _ravlinJSON. A name added here is therefore no longer sent back
 * by itself: writeBookedTraveler must write it too.
 */
const FIELDS = [
  ...PLAIN_DETAILS,
  'bookingClasses',
  'checkinStatus',
  'classificationPaxType',
  'onStandByList',
  'onUpgradeList',
  'isSkyPriority',
  'countryOfResidence',
  'stateCode',
  'declinedEmergencyContact',
  'id',
  'isEligibleToCheckin',
  'isSelectedToCheckin',
  'middleName',
  'nameRefNumber',
  'passengerType',
  'paxType',
  'ticketNumber',
  'ineligibleReasons',
  'covidRestrictionConfirmed',
  'selectee',
  'specialServiceAvailable',
] as const;

/**
 * These names are just kept out of _ravlinJSON; reading them takes a line of its own in
 * readBookedTraveler. The fields token and ManageUserProfileAccount have no such line, so their
 * values are dropped here.
 */
const NESTED_FIELDS = [
  'firstName',
  'lastName',
  'missingCheckinRequiredFields',
  'ancillaries',
  'benefit',
  'benefitRedeemedCollection',
  'phones',
  'passengerTracingContact',
  'segmentChoices',
  'destinationAddress',
  'emergencyContact',
  'freeBaggageAllowance',
  'freeBaggageAllowancePerLegsArray',
  'ssrRemarks',
  'travelDocument',
  'timaticInfo',
  'visaInfo',
  'permanentResidentCardInfo',
  'infant',
  'ManageUserProfileAccount',
  'token',
];

interface Reader<Part> {
  fromAPIModel(record: BaseModel): Part;
}

/**
 * Takes fromAPIModel out of its object and calls it without "this", so a transformer passed here
 * must refer to itself by name. A missing part gives undefined, and the caller chooses the
 * default.
 */
const readPart = <Part>(
  record: BaseModel,
  name: string,
  { fromAPIModel }: Reader<Part>,
): Part | undefined => {
  const part = record.record(name);
  return part && fromAPIModel(part);
};

/**
 * The server lists redeemed benefits separately from the bags that they pay for. Marks the benefits
 * whose bags are in the cart but not bought yet.
 */
const markBenefitsInCart = (
  redeemed: readonly BenefitRedeemedRecord[],
  items: readonly TravelerAncillaryRecord[],
): BenefitRedeemedRecord[] => {
  // The filter makes a new array, so removing entries below does not change the traveler's items.
  // Among the item readers, just the one for unpaid selections sets benefitCodeId.
  const itemsWithBenefit = items.filter(({ benefitCodeId }) => benefitCodeId);
  // Redeemed items have used up a benefit already. With 3 benefits and 1 redeemed item, at most 2
  // benefits can be marked.
  let unpaidCount = redeemed.length - items.filter((item) => item.redeemed).length;
  return redeemed.map((benefit) => {
    const index = itemsWithBenefit.findIndex(
      ({ benefitCodeId, legCode }) =>
        benefitCodeId === benefit.cobrandCode && legCode === benefit.legCode,
    );
    if (index < 0 || unpaidCount <= 0) return benefit;
    unpaidCount -= 1;
    // Each item may mark one benefit only. With two equal benefits for leg A and one matching bag,
    // the first benefit takes the bag, and the second finds none and stays unmarked.
    itemsWithBenefit.splice(index, 1);
    return { ...benefit, isInCart: true };
  });
};

export const readBookedTraveler = (record: BaseModel): BookedTravelerRecord => {
  const read = <Part>(name: string, reader: Reader<Part>) => readPart(record, name, reader);
  // Read ahead of the result because it is extended there with the date of birth, which the server
  // keeps on the traveler and not on the document.
  const travelDocument = read('travelDocument', TravelerDocumentTransformer);
  const ancillaries = read('ancillaries', BookedTravelerAncillaryCollectionTransformer);
  const redeemed = read('benefitRedeemedCollection', BenefitRedeemedCollectionTransformer);
  // First and last names go through formatName, so JUAN CARLOS becomes Juan Carlos. The middle
  // name is one of the plain FIELDS and keeps its capitals. Missing lists become empty arrays,
  // missing phones and tracing contacts become null, and other missing parts stay undefined.
  return {
    _ravlinJSON: readUnknownFields(record, [...FIELDS, ...NESTED_FIELDS]),
    ...readFields<BookedTravelerRecord>(record, FIELDS),
    firstName: formatName(record.get<string>('firstName')),
    lastName: formatName(record.get<string>('lastName')),
    missingCheckinRequiredFields: record.get<string[]>('missingCheckinRequiredFields') ?? [],
    ancillaries: ancillaries ?? [],
    benefit: read('benefit', BenefitCollectionTransformer) ?? [],
    benefitRedeemedCollection: markBenefitsInCart(redeemed ?? [], ancillaries?.items ?? []),
    phones: read('phones', PhoneCollectionTransformer) ?? null,
    passengerTracingContact:
      read('passengerTracingContact', PassengerTracingContactTransformer) ?? null,
    segmentChoices: read('segmentChoices', BookedSegmentChoiceCollectionTransformer) ?? [],
    destinationAddress: read('destinationAddress', DestinationAddressTransformer),
    emergencyContact: read('emergencyContact', EmergencyContactTransformer),
    freeBaggageAllowance: read('freeBaggageAllowance', FreeBaggageAllowanceTransformer),
    freeBaggageAllowancePerLegsArray: readAllowancePerLeg(record),
    ssrRemarks: read('ssrRemarks', SSRRemarksTransformer),
    travelDocument: travelDocument && {
      ...travelDocument,
      dateOfBirth: record.get<string>('dateOfBirth'),
    },
    timaticInfo: read('timaticInfo', TimaticInfoTransformer),
    visaInfo: read('visaInfo', VisaInfoTransformer),
    permanentResidentCardInfo: read(
      'permanentResidentCardInfo',
      PermanentResidentCardInfoTransformer,
    ),
    ...readInfant(record.record('infant')),
  };
};

function readAllowancePerLeg(record: BaseModel): AllowancePerLeg[] | undefined {
  const allowances = record.get<AllowancePerLeg[]>('freeBaggageAllowancePerLegsArray');
  // An empty list is treated like a missing one. The entries are rebuilt with two fields, so
  // anything else in them is dropped.
  return allowances?.length
    ? allowances.map(({ legCode, freeBaggageAllowance }) => ({ legCode, freeBaggageAllowance }))
    : undefined;
}

/** An infant has no record of its own: the adult's record contains its data. */
function readInfant(infant: BaseModel | undefined) {
  // Without an infant, hasInfant is the only key, and the other infant fields are absent.
  if (!infant) return { hasInfant: false };
  // The infant's resident card has a longer field name than the adult's. The function writeInfant
  // uses the same name when it sends the card back.
  return {
    hasInfant: true,
    infantFirstName: formatName(infant.get<string>('firstName')),
    infantLastName: formatName(infant.get<string>('lastName')),
    infantTravelDocument: readPart(infant, 'travelDocument', TravelerDocumentTransformer) ?? null,
    infantDateOfBirth: infant.get<string>('dateOfBirth') ?? null,
    infantGender: infant.get<string>('gender') ?? null,
    infantTicketNumber: infant.get<string>('ticketNumber'),
    infantCountryOfResidence: infant.get<string>('countryOfResidence'),
    infantTimaticInfo: readPart(infant, 'timaticInfo', TimaticInfoTransformer),
    infantVisaInfo: readPart(infant, 'visaInfo', VisaInfoTransformer),
    infantPermanentResidentCardInfo: readPart(
      infant,
      'infantPermanentResidentCardInfo',
      PermanentResidentCardInfoTransformer,
    ),
  };
}
