import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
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

const hasEntries = <Value extends object>(value: Value | null | undefined): value is Value =>
  Object.values(value ?? {}).some((entry) => entry !== undefined && entry !== null);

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

const writePlainDetails = (traveler: BookedTraveler) =>
  Object.fromEntries(PLAIN_DETAILS.map((name) => [name, writeText(traveler[name])]));

/** What identifies a traveler, the status at the airline, and the selected seats and extras. */
const writeBooking = (traveler: BookedTraveler) => ({
  _meta: { class: 'BookedTraveler' },
  ancillaries:
    traveler.ancillaries instanceof BookedTravelerAncillaryCollection
      ? BookedTravelerAncillaryCollectionTransformer.toAPIModel(traveler.ancillaries)
      : null,
  bookingClasses: traveler.bookingClasses,
  checkinStatus: traveler.checkinStatus,
  classificationPaxType: traveler.classificationPaxType,
  onStandByList: traveler.onStandByList,
  onUpgradeList: traveler.onUpgradeList,
  firstName: traveler.firstName,
  id: traveler.id || null,
  isEligibleToCheckin: traveler.isEligibleToCheckin,
  isSelectedToCheckin: traveler.isSelectedToCheckin,
  lastName: traveler.lastName,
  middleName: traveler.middleName || null,
  nameRefNumber: traveler.nameRefNumber || null,
  paxType: traveler.paxType,
  passengerType: traveler.passengerType,
  segmentChoices:
    traveler.segmentChoices instanceof BookedSegmentChoiceCollectionUIModel
      ? BookedSegmentChoiceCollectionTransformer.toAPIModel(traveler.segmentChoices)
      : null,
  ticketNumber: traveler.ticketNumber,
  isSkyPriority: traveler.isSkyPriority,
  ineligibleReasons: traveler.ineligibleReasons,
  token: traveler.token,
  ManageUserProfileAccount: traveler.manageUserProfileAccount
    ? ManageAccountProfileTransformer.toAPIModel(traveler.manageUserProfileAccount)
    : null,
  selectee: traveler.selectee,
  documentType: 1,
});

const writeDetails = (traveler: BookedTraveler) => ({
  ...writePlainDetails(traveler),
  countryOfResidence: traveler.countryOfResidence || null,
  declinedEmergencyContact: traveler.declinedEmergencyContact ?? null,
  destinationAddress: hasEntries(traveler.destinationAddress) ? traveler.destinationAddress : null,
  emergencyContact: hasEntries(traveler.emergencyContact)
    ? EmergencyContactTransformer.toAPIModel(traveler.emergencyContact)
    : null,
  infant: traveler.hasInfant ? writeInfant(traveler) : null,
  phones:
    traveler.phones instanceof PhoneCollectionUIModel
      ? PhoneCollectionTransformer.toAPIModel(traveler.phones)
      : null,
  ssrRemarks: traveler.ssrRemarks ? SSRRemarksTransformer.toAPIModel(traveler.ssrRemarks) : null,
  travelDocument:
    traveler.travelDocument instanceof TravelerDocumentUIModel &&
    hasEntries(traveler.travelDocument)
      ? TravelerDocumentTransformer.toAPIModel(traveler.travelDocument)
      : null,
  covidRestrictionConfirmed: traveler.covidRestrictionConfirmed,
  specialServiceAvailable: traveler.specialServiceAvailable ?? false,
  passengerTracingContact:
    traveler.passengerTracingContact instanceof PassengerTracingContactCollectionUIModel
      ? PassengerTracingContactTransformer.toAPIModel(traveler.passengerTracingContact)
      : null,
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

export const writeBookedTraveler = (traveler: BookedTraveler) => ({
  ...traveler._ravlinJSON,
  ...writeBooking(traveler),
  ...writeDetails(traveler),
});

type WrittenTraveler = ReturnType<typeof writeBooking> & Partial<ReturnType<typeof writeDetails>>;

/**
 * Leaves out the details of travelers who are not selected. They may have entered them on their own
 * device since this one last read the cart.
 */
export const writeCartTravelers = (cart: CartPNR): WrittenTraveler[] => [
  ...cart.travelerInfo.toArray().map(writeBookedTraveler),
  ...cart.unselectedTravelers.toArray().map(writeBooking),
];

function writeInfant(traveler: BookedTraveler) {
  const infant = {
    firstName: traveler.infantFirstName,
    lastName: traveler.infantLastName,
    travelDocument: null,
    dateOfBirth: traveler.infantDateOfBirth,
    gender: traveler.infantGender,
    countryOfResidence: traveler.infantCountryOfResidence,
  };
  const { infantTravelDocument, infantTimaticInfo, infantVisaInfo } = traveler;
  if (!infantTravelDocument) return infant;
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

function writeInfantDocument(document: TravelerDocumentUIModel) {
  try {
    return TravelerDocumentTransformer.toAPIModel(document);
  } catch (error) {
    if (__DEV__) console.warn("The infant's travel document cannot be sent", error);
    return null;
  }
}
