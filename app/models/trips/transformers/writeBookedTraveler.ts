/*
 * Builds the JSON that the server gets for one booked traveler. It starts from the unknown fields
 * that readBookedTraveler kept and sets the known ones over them. Nested models go through the
 * transformers that also read them, and a part without content becomes null or is left out. The
 * flat infant fields of the traveler are gathered into one nested object again.
 */
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { BookedSegmentChoiceCollectionUIModel } from '#/models/cart/segmentChoiceCollections';
import { BookedTravelerAncillaryCollection } from '#/models/cart/travelerAncillaryCollections';
import { PassengerTracingContactCollectionUIModel } from '#/models/cart/travelerRecords';
import { PLAIN_DETAILS } from '#/models/person/plainDetails';

import { PhoneCollectionUIModel } from '../PhoneUIModel';
import { TravelerDocumentUIModel } from '../TravelerDocumentUIModel';
import { EmergencyContactTransformer, PhoneCollectionTransformer } from './ContactTransformers';
import {
  PermanentResidentCardInfoTransformer,
  SSRRemarksTransformer,
  TimaticInfoTransformer,
  TravelerDocumentTransformer,
  VisaInfoTransformer,
} from './DocumentTransformers';
import { BookedSegmentChoiceCollectionTransformer } from './SegmentChoiceTransformers';
import {
  ManageAccountProfileTransformer,
  PassengerTracingContactTransformer,
} from './TravelerAccountTransformers';
import { BookedTravelerAncillaryCollectionTransformer } from './TravelerAncillaryTransformers';

/**
 * Tells whether at least one field has a value. An empty text, 0 and false count as values: { a:
 * null } has no entries, but { a: '' } has one. So an object of emptied texts is still sent.
 */
const hasEntries = <Value extends object>(value: Value | null | undefined): value is Value =>
  Object.values(value ?? {}).some((entry) => entry !== undefined && entry !== null);

/**
 * Has three results, meant to be spread into an object. No document gives no key at all, a
 * document whose fields are all null or undefined gives the key with null, and any other document
 * is written.
 */
const writeDocument = <Field extends string, Document extends object, Written>(
  field: Field,
  document: Document | null | undefined,
  write: (paper: Document) => Written,
): { [Name in Field]?: Written | null } =>
  document
    ? ({ [field]: hasEntries(document) ? write(document) : null } as Record<Field, Written>)
    : {};

/** The server ignores null. An empty text deletes the stored value. */
const writeText = (text?: string | false): string | null => text || (text === '' ? text : null);

/**
 * Applies writeText to the details in PLAIN_DETAILS: undefined becomes null, while an empty text
 * stays and so deletes the stored value.
 */
const writePlainDetails = (traveler: BookedTraveler) =>
  Object.fromEntries(PLAIN_DETAILS.map((name) => [name, writeText(traveler[name])]));

/**
 * The order matters: _ravlinJSON comes first, so that nothing in it can replace a known value.
 * Ancillaries, phones, segment choices and the tracing contact are written only if they are real
 * collection models; anything else, such as a plain empty array, becomes null. Timatic info
 * without entries leaves no key, unlike the addresses and contacts, which become null. An error
 * thrown by the adult's travel document is not caught here, unlike that of the infant's.
 */
export const writeBookedTraveler = (traveler: BookedTraveler) => ({
  ...traveler._ravlinJSON,
  _meta: { class: 'BookedTraveler' },
  ...writePlainDetails(traveler),
  ancillaries:
    traveler.ancillaries instanceof BookedTravelerAncillaryCollection
      ? BookedTravelerAncillaryCollectionTransformer.toAPIModel(traveler.ancillaries)
      : null,
  bookingClasses: traveler.bookingClasses,
  checkinStatus: traveler.checkinStatus,
  classificationPaxType: traveler.classificationPaxType,
  onStandByList: traveler.onStandByList,
  onUpgradeList: traveler.onUpgradeList,
  countryOfResidence: traveler.countryOfResidence || null,
  declinedEmergencyContact: traveler.declinedEmergencyContact ?? null,
  destinationAddress: hasEntries(traveler.destinationAddress) ? traveler.destinationAddress : null,
  emergencyContact: hasEntries(traveler.emergencyContact)
    ? EmergencyContactTransformer.toAPIModel(traveler.emergencyContact)
    : null,
  firstName: traveler.firstName,
  id: traveler.id || null,
  infant: traveler.hasInfant ? writeInfant(traveler) : null,
  isEligibleToCheckin: traveler.isEligibleToCheckin,
  isSelectedToCheckin: traveler.isSelectedToCheckin,
  lastName: traveler.lastName,
  middleName: traveler.middleName || null,
  nameRefNumber: traveler.nameRefNumber || null,
  paxType: traveler.paxType,
  passengerType: traveler.passengerType,
  phones:
    traveler.phones instanceof PhoneCollectionUIModel
      ? PhoneCollectionTransformer.toAPIModel(traveler.phones)
      : null,
  segmentChoices:
    traveler.segmentChoices instanceof BookedSegmentChoiceCollectionUIModel
      ? BookedSegmentChoiceCollectionTransformer.toAPIModel(traveler.segmentChoices)
      : null,
  ssrRemarks: traveler.ssrRemarks ? SSRRemarksTransformer.toAPIModel(traveler.ssrRemarks) : null,
  ticketNumber: traveler.ticketNumber,
  travelDocument:
    traveler.travelDocument instanceof TravelerDocumentUIModel &&
    hasEntries(traveler.travelDocument)
      ? TravelerDocumentTransformer.toAPIModel(traveler.travelDocument)
      : null,
  isSkyPriority: traveler.isSkyPriority,
  ineligibleReasons: traveler.ineligibleReasons,
  covidRestrictionConfirmed: traveler.covidRestrictionConfirmed,
  token: traveler.token,
  ManageUserProfileAccount: traveler.manageUserProfileAccount
    ? ManageAccountProfileTransformer.toAPIModel(traveler.manageUserProfileAccount)
    : null,
  selectee: traveler.selectee,
  specialServiceAvailable: traveler.specialServiceAvailable ?? false,
  passengerTracingContact:
    traveler.passengerTracingContact instanceof PassengerTracingContactCollectionUIModel
      ? PassengerTracingContactTransformer.toAPIModel(traveler.passengerTracingContact)
      : null,
  documentType: 1,
  ...(hasEntries(traveler.timaticInfo) && {
    timaticInfo: TimaticInfoTransformer.toApiModel(traveler.timaticInfo),
  }),
  ...writeDocument('visaInfo', traveler.visaInfo, VisaInfoTransformer.toApiModel),
  ...writeDocument(
    'permanentResidentCardInfo',
    traveler.permanentResidentCardInfo,
    PermanentResidentCardInfoTransformer.toApiModel,
  ),
});

function writeInfant(traveler: BookedTraveler) {
  // The null document is what the server gets if the infant has none. Otherwise it is replaced
  // below.
  const infant = {
    firstName: traveler.infantFirstName,
    lastName: traveler.infantLastName,
    travelDocument: null,
    dateOfBirth: traveler.infantDateOfBirth,
    gender: traveler.infantGender,
    countryOfResidence: traveler.infantCountryOfResidence,
  };
  const { infantTravelDocument, infantTimaticInfo, infantVisaInfo } = traveler;
  // Without a travel document, the infant's Timatic info, visa and resident card are not sent
  // either, even if the traveler has them.
  if (!infantTravelDocument) return infant;
  // Timatic info is sent here as soon as it exists, while the adult's also needs at least one
  // entry.
  return {
    ...infant,
    travelDocument: writeInfantDocument(infantTravelDocument),
    ...(infantTimaticInfo && { timaticInfo: TimaticInfoTransformer.toApiModel(infantTimaticInfo) }),
    ...writeDocument('visaInfo', infantVisaInfo, VisaInfoTransformer.toApiModel),
    ...writeDocument(
      'infantPermanentResidentCardInfo',
      traveler.infantPermanentResidentCardInfo,
      PermanentResidentCardInfoTransformer.toApiModel,
    ),
  };
}

/**
 * A document that cannot be converted becomes null, so that the rest of the traveler, with the
 * infant's other data, can still be sent.
 */
function writeInfantDocument(document: TravelerDocumentUIModel) {
  try {
    return TravelerDocumentTransformer.toAPIModel(document);
  } catch (error) {
    // The failure shows up only in development builds. Elsewhere the null document is the only
    // sign of it.
    if (__DEV__) console.warn("The infant's travel document cannot be sent", error);
    return null;
  }
}
