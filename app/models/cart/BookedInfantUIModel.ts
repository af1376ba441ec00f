import {
  TravelerDocumentUIModel,
  type TravelerDocumentRecord,
} from '#/models/trips/TravelerDocumentUIModel';
import { createRecordClass } from '../base/ComposableImmutable';
import type { BookedTraveler } from './BookedTraveler';
import { getInitialToggleValue } from './modelUtils';
import { CHECKIN_REQUIRED_FIELDS, PASSENGER_FORM_OPTIONS } from './passengerFormOptions';
import { getToggleValue, type PassengerFormValues } from './passengerFormValues';
import { readPassport } from './readPassengerForm';
import type { TimaticRecords } from './timaticUpdates';

interface BookedInfantRecord extends Partial<TimaticRecords> {
  assignedTravelerId?: string;
  dateOfBirth?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  gender?: string | null;
  isTravelerTicketed?: boolean;
  ticketNumber?: string | null;
  travelDocument?: TravelerDocumentRecord | null;
  countryOfResidence?: string | null;
  missingCheckinRequiredFields?: readonly string[];
}

interface BookedInfantFields extends TimaticRecords {
  paxType: 'INFANT';
  isInfant: true;
  assignedTravelerId?: string;
  dateOfBirth?: string;
  firstName?: string;
  lastName?: string;
  gender?: string;
  isTravelerTicketed?: boolean | '';
  ticketNumber?: string;
  travelDocument: TravelerDocumentUIModel | null;
  countryOfResidence?: string;
  requiredDateOfBirth: boolean;
  requiredGender: boolean;
  requiredTravelDocument: boolean;
  missingCheckinRequiredFields: readonly string[];
}

export class BookedInfantUIModel extends createRecordClass<BookedInfantFields>({
  paxType: 'INFANT',
  isInfant: true,
  assignedTravelerId: undefined,
  dateOfBirth: undefined,
  firstName: undefined,
  lastName: undefined,
  gender: undefined,
  isTravelerTicketed: undefined,
  ticketNumber: undefined,
  travelDocument: null,
  countryOfResidence: undefined,
  requiredDateOfBirth: false,
  requiredGender: false,
  requiredTravelDocument: false,
  missingCheckinRequiredFields: [],
  timaticInfo: null,
  visaInfo: null,
  permanentResidentCardInfo: null,
}) {
  static create(data: BookedInfantRecord): BookedInfantUIModel {
    const { travelDocument, missingCheckinRequiredFields: codes = [] } = data;
    return new BookedInfantUIModel({
      assignedTravelerId: data.assignedTravelerId,
      dateOfBirth: data.dateOfBirth ?? '',
      firstName: data.firstName ?? '',
      lastName: data.lastName ?? '',
      gender: data.gender ?? '',
      countryOfResidence: data.countryOfResidence ?? '',
      ticketNumber: data.ticketNumber ?? '',
      isTravelerTicketed: data.isTravelerTicketed ?? '',
      missingCheckinRequiredFields: codes,
      requiredDateOfBirth: codes.includes(CHECKIN_REQUIRED_FIELDS.INFANT_DATE_OF_BIRTH),
      requiredGender: codes.includes(CHECKIN_REQUIRED_FIELDS.INFANT_GENDER),
      requiredTravelDocument: codes.includes(CHECKIN_REQUIRED_FIELDS.INFANT_TRAVEL_DOCUMENT),
      timaticInfo: data.timaticInfo ?? null,
      visaInfo: data.visaInfo ?? null,
      permanentResidentCardInfo: data.permanentResidentCardInfo ?? null,
      travelDocument: travelDocument ? new TravelerDocumentUIModel(travelDocument) : null,
    });
  }

  getTravelerFormInitialValues(base: object = {}) {
    const { travelDocument } = this;
    return {
      ...base,
      dateOfBirth: this.dateOfBirth,
      gender: getInitialToggleValue(PASSENGER_FORM_OPTIONS.GENDER, this.gender ?? ''),
      name: this.getTravelerName(),
      passportIssuer: travelDocument?.issuingCountry ?? null,
      passportNationality: travelDocument?.nationality ?? null,
      passportNumber: travelDocument?.documentNumber ?? null,
      passportScanned: travelDocument?.passportScanned ?? null,
      passportResidence: this.countryOfResidence,
      requiredDateOfBirth: this.requiredDateOfBirth,
      requiredGender: this.requiredGender,
      requiredTravelDocument: this.requiredTravelDocument,
    };
  }

  getTravelerInitials(): string {
    return (this.firstName ?? '').charAt(0) + (this.lastName ?? '').charAt(0);
  }

  getTravelerName(): string {
    return this.firstName && this.lastName ? `${this.firstName} ${this.lastName}` : '';
  }

  updateTravelerModel(values: PassengerFormValues): this {
    const travelDocument = readPassport(values);
    return this.change({
      gender: getToggleValue(values.gender),
      dateOfBirth: values.dateOfBirth,
      ...(travelDocument && { travelDocument }),
      ...(values.passportResidence && { countryOfResidence: values.passportResidence }),
    });
  }
}

export type FormTraveler = BookedTraveler | BookedInfantUIModel;

export const isLapInfant = (traveler?: FormTraveler): traveler is BookedInfantUIModel =>
  traveler instanceof BookedInfantUIModel;

/** Entry requirements of the destination. Only check-in asks for them. */
const getInfantDocuments = (traveler: BookedTraveler): BookedInfantRecord => ({
  countryOfResidence: traveler.infantCountryOfResidence,
  timaticInfo: traveler.infantTimaticInfo,
  visaInfo: traveler.infantVisaInfo,
  permanentResidentCardInfo: traveler.infantPermanentResidentCardInfo,
});

export const getInfantTicket = (traveler: BookedTraveler): BookedInfantRecord => ({
  isTravelerTicketed: traveler.isInfantTicketed,
  ticketNumber: traveler.infantTicketNumber,
});

/** Returns the travelers in the order of their forms: an infant follows its adult. */
export const getFormTravelers = (
  travelers: readonly BookedTraveler[],
  getDetails = getInfantDocuments,
): FormTraveler[] =>
  travelers.flatMap((traveler) => {
    if (!traveler.hasInfant) return [traveler];
    const infant = BookedInfantUIModel.create({
      assignedTravelerId: traveler.id,
      dateOfBirth: traveler.infantDateOfBirth,
      firstName: traveler.infantFirstName,
      lastName: traveler.infantLastName,
      gender: traveler.infantGender,
      travelDocument: traveler.infantTravelDocument,
      missingCheckinRequiredFields: traveler.missingCheckinRequiredFields,
      ...getDetails(traveler),
    });
    return [traveler, infant];
  });
