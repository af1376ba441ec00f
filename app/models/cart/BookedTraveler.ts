import { pickPlainDetails } from '#/models/person/plainDetails';
import { PhoneCollectionUIModel } from '#/models/trips/PhoneUIModel';
import { composeModel, createModelMixin } from '../base/ComposableImmutable';
import { BaseTraveler } from './BaseTraveler';
import { getInitialToggleValue } from './modelUtils';
import {
  CHECKIN_REQUIRED_FIELDS,
  PASSENGER_FORM_OPTIONS,
  type CheckinRequiredField,
} from './passengerFormOptions';
import { getToggleValue, type PassengerFormValues } from './passengerFormValues';
import {
  isEmergencyContactCleared,
  readDestination,
  readEmergencyContact,
  readPassport,
  readSpecialServices,
  readTracingContact,
} from './readPassengerForm';
import { BookedSegmentChoiceCollectionUIModel } from './segmentChoiceCollections';
import type { SegmentChoiceRecord } from './segmentChoices';
import {
  isTimaticActionRequired,
  updateTimaticDataTravelerModel,
  updateTimaticResidencyDocumentTravelerModel,
  updateTimaticVisaDataTravelerModel,
  type InfantTimaticRecords,
} from './timaticUpdates';
import { loadPhoneNumberLibrary, toPhoneFormValue } from './transformPhoneData';
import { BookedTravelerAncillaryCollection } from './travelerAncillaryCollections';
import type { BaseTravelerRecord, BookingClasses } from './travelerFields';
import { TravelerWithInfant, type InfantOfTravelerRecord } from './TravelerWithInfant';

interface CheckinFields {
  bookingClasses?: BookingClasses;
  checkinStatus?: string | boolean;
  destinationForAllPax: boolean;
  isUSATransit: boolean;
  emergencyContactForAllPax: boolean;
  isEligibleToCheckin: boolean;
  isSelectedToCheckin: boolean;
  missingCheckinRequiredFields: readonly string[];
  nameRefNumber?: string;
  onStandByList: boolean;
  onUpgradeList: boolean;
  isSkyPriority: boolean;
  ineligibleReasons: readonly unknown[];
  covidRestrictionConfirmed: boolean;
}

interface RequiredFlags {
  requiredDateOfBirth: boolean;
  requiredDestinationAddress: boolean;
  requiredEmergencyContact: boolean;
  requiredGender: boolean;
  requiredTravelDocument: boolean;
  requiredCountryOfResidence: boolean;
  requiredTimaticStatus: boolean;
  requiredInfantTimaticStatus: boolean;
  shouldFillTimaticInfo: boolean;
  shouldFillInfantTimaticInfo: boolean;
  shouldFillTimaticVisaInfo: boolean;
  shouldFillInfantTimaticVisaInfo: boolean;
}

interface BookedCollections {
  ancillaries: BookedTravelerAncillaryCollection;
  segmentChoices: BookedSegmentChoiceCollectionUIModel;
}

export interface BookedTravelerRecord
  extends BaseTravelerRecord, InfantOfTravelerRecord, Partial<CheckinFields> {}

function findRequiredFlags(
  codes: readonly string[],
  { timaticInfo }: BookedTravelerRecord,
  { infantTimaticInfo }: Partial<InfantTimaticRecords>,
): RequiredFlags {
  const isMissing = (code: CheckinRequiredField) => codes.includes(code);
  const fields = CHECKIN_REQUIRED_FIELDS;
  const isAdultActionRequired = isTimaticActionRequired(timaticInfo);
  const isInfantActionRequired = isTimaticActionRequired(infantTimaticInfo);
  return {
    requiredDateOfBirth: isMissing(fields.DATE_OF_BIRTH),
    requiredDestinationAddress: isMissing(fields.DESTINATION_ADDRESS),
    requiredEmergencyContact: isMissing(fields.EMERGENCY_CONTACT),
    requiredGender: isMissing(fields.GENDER),
    requiredTravelDocument: isMissing(fields.TRAVEL_DOCUMENT),
    requiredCountryOfResidence: isMissing(fields.COUNTRY_OF_RESIDENCE),
    requiredTimaticStatus: isMissing(fields.TIMATIC_STATUS_REQUIRED),
    requiredInfantTimaticStatus: isMissing(fields.INFANT_TIMATIC_STATUS_REQUIRED),
    shouldFillTimaticInfo: isMissing(fields.ONWARD_TRAVEL_DATE) || isAdultActionRequired,
    shouldFillInfantTimaticInfo:
      isMissing(fields.INFANT_ONWARD_TRAVEL_DATE) || isInfantActionRequired,
    shouldFillTimaticVisaInfo:
      isMissing(fields.VISA) || (isAdultActionRequired && Boolean(timaticInfo?.visaRequired)),
    shouldFillInfantTimaticVisaInfo:
      isMissing(fields.INFANT_VISA) ||
      (isInfantActionRequired && Boolean(infantTimaticInfo?.visaRequired)),
  };
}

abstract class BookedTravelerMixin extends createModelMixin<
  BaseTraveler,
  CheckinFields & RequiredFlags & BookedCollections
>(BaseTraveler, {
  ancillaries: BookedTravelerAncillaryCollection.create({}),
  segmentChoices: BookedSegmentChoiceCollectionUIModel.create(),
  bookingClasses: undefined,
  checkinStatus: undefined,
  destinationForAllPax: false,
  isUSATransit: false,
  emergencyContactForAllPax: false,
  isEligibleToCheckin: false,
  isSelectedToCheckin: false,
  missingCheckinRequiredFields: [],
  nameRefNumber: undefined,
  onStandByList: false,
  onUpgradeList: false,
  isSkyPriority: false,
  ineligibleReasons: [],
  covidRestrictionConfirmed: false,
  ...findRequiredFlags([], {}, {}),
}) {
  override setAncillaries(record: BookedTravelerRecord['ancillaries'] = {}): this {
    const items = 'items' in record ? record.items : [];
    return this.set('ancillaries', BookedTravelerAncillaryCollection.create({ items }));
  }

  override setSegmentChoices(list?: readonly SegmentChoiceRecord[]): this {
    return this.set('segmentChoices', BookedSegmentChoiceCollectionUIModel.create(list));
  }

  setIsSelectedToCheckin(flag: boolean): this {
    return this.set('isSelectedToCheckin', flag);
  }

  setCovidRestrictionConfirmed(flag: boolean): this {
    return this.set('covidRestrictionConfirmed', flag);
  }

  getTravelerFormInitialValues(base: object = {}) {
    // Start loading now: saving the form needs the library, and so does removing the calling code
    // from phone numbers.
    void loadPhoneNumberLibrary();
    const { destinationAddress: address, emergencyContact: contact, travelDocument } = this;
    const { phone } = contact;
    return {
      ...base,
      ...pickPlainDetails(this),
      destinationAddress: address.addressOne,
      destinationApt: address.addressTwo,
      destinationCity: address.city,
      destinationCountry: address.country,
      destinationState: address.state,
      destinationZipCode: address.zipCode,
      finalDestination: address.finalDestination,
      destinationForAllPax: this.destinationForAllPax,
      // The API has no transit flag. An address with a final destination belongs to a traveler in
      // transit.
      isUSATransit: this.isUSATransit || Boolean(address.finalDestination),
      emergencyContactForAllPax: this.emergencyContactForAllPax,
      emergencyContactCountry: contact.country,
      emergencyContactFirstName: contact.firstName,
      emergencyContactLastName: contact.lastName,
      emergencyContactRelationship: contact.relationship,
      emergencyContactOptOut: this.declinedEmergencyContact,
      emergencyContactPhoneNumber: phone ? toPhoneFormValue(phone) : null,
      gender: getInitialToggleValue(PASSENGER_FORM_OPTIONS.GENDER, this.gender ?? ''),
      name: this.getTravelerName(),
      passportExpiry: travelDocument.expirationDate,
      passportIssuer: travelDocument.issuingCountry,
      passportNationality: travelDocument.nationality,
      passportNumber: travelDocument.documentNumber,
      passportScanned: travelDocument.passportScanned,
      passportResidence: this.countryOfResidence,
      requiredDateOfBirth: this.requiredDateOfBirth,
      requiredDestinationAddress: this.requiredDestinationAddress,
      requiredEmergencyContact: this.requiredEmergencyContact,
      requiredGender: this.requiredGender,
      requiredTravelDocument: this.requiredTravelDocument,
      specialServiceAvailable: this.specialServiceAvailable,
      passengerTracingContact: this.passengerTracingContact,
    };
  }

  updateTravelerModel(values: PassengerFormValues): this {
    const { phone, passportResidence } = values;
    const contact =
      readEmergencyContact(values) ?? (isEmergencyContactCleared(values) ? {} : undefined);
    const document = readPassport(values);
    const destination = readDestination(values);
    const ssrRemarks = readSpecialServices(values);
    const updated = this.change({
      ...omitMissingValues({
        ...pickPlainDetails<unknown>(values),
        email: values.email || undefined,
        gender: getToggleValue(values.gender),
        declinedEmergencyContact: values.emergencyContactOptOut,
        specialServiceAvailable: values.specialServiceAvailable,
        emergencyContactForAllPax: values.emergencyContactForAllPax,
        destinationForAllPax: values.destinationForAllPax,
      }),
      ...(phone && {
        phones: new PhoneCollectionUIModel([{ number: phone.phoneNumber, country: phone.isoCode }]),
      }),
      ...readTracingContact(values),
      ...(contact && { emergencyContact: contact }),
      ...(document && { travelDocument: document }),
      ...(passportResidence && { countryOfResidence: passportResidence }),
      ...(destination && { destinationAddress: destination }),
      ...(ssrRemarks && { ssrRemarks }),
    });
    const { travelDocument } = updated;
    const withBirthPlace = { ...values, birthPlace: travelDocument.nationality };
    const withStatus = updateTimaticDataTravelerModel('timaticInfo', values, updated);
    const withVisa = updateTimaticVisaDataTravelerModel('visaInfo', withBirthPlace, withStatus);
    return updateTimaticResidencyDocumentTravelerModel(
      'permanentResidentCardInfo',
      withBirthPlace,
      withVisa,
    );
  }

  static init<Traveler extends BookedTravelerMixin>(
    traveler: Traveler,
    data: BookedTravelerRecord,
  ): Traveler {
    const codes = traveler.missingCheckinRequiredFields ?? [];
    return traveler.change(findRequiredFlags(codes, data, data));
  }
}

/**
 * Leaves out values that the form did not contain. An empty string stays: the user has cleared that
 * field.
 */
function omitMissingValues<Values extends object>(values: Values): Partial<Values> {
  const present = Object.entries(values).filter(
    ([, value]) => value !== undefined && value !== null,
  );
  return Object.fromEntries(present) as Partial<Values>;
}

export const BookedTraveler = composeModel(BaseTraveler, BookedTravelerMixin, TravelerWithInfant);
export type BookedTraveler = InstanceType<typeof BookedTraveler>;
