import type { BaseModel } from '#/models/base/BaseModel';
import type { BookedTravelerRecord } from '#/models/cart/BookedTraveler';
import { toTitleCase } from '#/models/cart/modelUtils';
import type { AllowancePerLeg } from '#/models/cart/travelerFields';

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
import { readFields } from './readFields';
import { BookedSegmentChoiceCollectionTransformer } from './SegmentChoiceTransformers';
import { PassengerTracingContactTransformer } from './TravelerAccountTransformers';
import { BookedTravelerAncillaryCollectionTransformer } from './TravelerAncillaryTransformers';

const FIELDS = [
  'bookingClasses',
  'checkinStatus',
  'classificationPaxType',
  'onStandByList',
  'onUpgradeList',
  'isSkyPriority',
  'corporateFrequentFlyerNumber',
  'countryOfResidence',
  'dateOfBirth',
  'declinedEmergencyContact',
  'email',
  'frequentFlyerNumber',
  'frequentFlyerProgram',
  'gender',
  'id',
  'isEligibleToCheckin',
  'isSelectedToCheckin',
  'ktn',
  'middleName',
  'nameRefNumber',
  'passengerType',
  'paxType',
  'redressNumber',
  'ticketNumber',
  'ineligibleReasons',
  'covidRestrictionConfirmed',
  'selectee',
  'specialServiceAvailable',
] as const;

/** Reads a part of the traveller with its transformer; what the airline does not send stays out. */
function readPart<Name extends string, Part>(
  record: BaseModel,
  path: string,
  name: Name,
  read: (part: BaseModel) => Part,
): { [Key in Name]?: Part } {
  const part = record.record(path);
  return (part ? { [name]: read(part) } : {}) as { [Key in Name]?: Part };
}

export const readBookedTraveler = (record: BaseModel): BookedTravelerRecord => {
  const travelDocument = record.record('travelDocument');
  return {
    ...readFields<BookedTravelerRecord>(record, FIELDS),
    firstName: toTitleCase(record.get<string>('firstName')),
    lastName: toTitleCase(record.get<string>('lastName')),
    missingCheckinRequiredFields: record.get<string[]>('missingCheckinRequiredFields') ?? [],
    ancillaries: [],
    benefit: [],
    benefitRedeemedCollection: [],
    phones: null,
    passengerTracingContact: null,
    segmentChoices: [],
    ...readPart(
      record,
      'ancillaries',
      'ancillaries',
      BookedTravelerAncillaryCollectionTransformer.fromAPIModel,
    ),
    ...readPart(record, 'benefit', 'benefit', BenefitCollectionTransformer.fromAPIModel),
    ...readPart(
      record,
      'benefitRedeemedCollection',
      'benefitRedeemedCollection',
      BenefitRedeemedCollectionTransformer.fromAPIModel,
    ),
    ...readPart(record, 'phones', 'phones', PhoneCollectionTransformer.fromAPIModel),
    ...readPart(
      record,
      'passengerTracingContact',
      'passengerTracingContact',
      PassengerTracingContactTransformer.fromAPIModel,
    ),
    ...readPart(
      record,
      'segmentChoices',
      'segmentChoices',
      BookedSegmentChoiceCollectionTransformer.fromAPIModel,
    ),
    ...readPart(
      record,
      'destinationAddress',
      'destinationAddress',
      DestinationAddressTransformer.fromAPIModel,
    ),
    ...readPart(
      record,
      'emergencyContact',
      'emergencyContact',
      EmergencyContactTransformer.fromAPIModel,
    ),
    ...readPart(
      record,
      'freeBaggageAllowance',
      'freeBaggageAllowance',
      FreeBaggageAllowanceTransformer.fromAPIModel,
    ),
    ...readAllowancePerLeg(record),
    ...readPart(record, 'ssrRemarks', 'ssrRemarks', SSRRemarksTransformer.fromAPIModel),
    ...(travelDocument && {
      travelDocument: {
        ...TravelerDocumentTransformer.fromAPIModel(travelDocument),
        dateOfBirth: record.get<string>('dateOfBirth'),
      },
    }),
    ...readPart(record, 'timaticInfo', 'timaticInfo', TimaticInfoTransformer.fromAPIModel),
    ...readPart(record, 'visaInfo', 'visaInfo', VisaInfoTransformer.fromAPIModel),
    ...readPart(
      record,
      'permanentResidentCardInfo',
      'permanentResidentCardInfo',
      PermanentResidentCardInfoTransformer.fromAPIModel,
    ),
    ...readInfant(record.record('infant')),
  };
};

function readAllowancePerLeg(record: BaseModel) {
  const allowances = record.get<AllowancePerLeg[]>('freeBaggageAllowancePerLegsArray');
  if (!Array.isArray(allowances) || allowances.length === 0) return {};
  return {
    freeBaggageAllowancePerLegsArray: allowances.map(({ legCode, freeBaggageAllowance }) => ({
      legCode,
      freeBaggageAllowance,
    })),
  };
}

/** An infant travels on the lap of the traveller, whose record carries its data. */
function readInfant(infant: BaseModel | undefined) {
  if (!infant) {
    return {
      hasInfant: false,
      infantFirstName: null,
      infantLastName: null,
      infantTravelDocument: null,
      infantDateOfBirth: null,
      infantGender: null,
    };
  }
  return {
    hasInfant: true,
    infantFirstName: toTitleCase(infant.get<string>('firstName')),
    infantLastName: toTitleCase(infant.get<string>('lastName')),
    infantTravelDocument: null,
    ...readPart(
      infant,
      'travelDocument',
      'infantTravelDocument',
      TravelerDocumentTransformer.fromAPIModel,
    ),
    infantDateOfBirth: infant.get<string>('dateOfBirth') ?? null,
    infantGender: infant.get<string>('gender') ?? null,
    infantTicketNumber: infant.get<string>('ticketNumber'),
    infantCountryOfResidence: infant.get<string>('countryOfResidence'),
    ...readPart(infant, 'timaticInfo', 'infantTimaticInfo', TimaticInfoTransformer.fromAPIModel),
    ...readPart(infant, 'visaInfo', 'infantVisaInfo', VisaInfoTransformer.fromAPIModel),
    ...readPart(
      infant,
      'infantPermanentResidentCardInfo',
      'infantPermanentResidentCardInfo',
      PermanentResidentCardInfoTransformer.fromAPIModel,
    ),
  };
}
