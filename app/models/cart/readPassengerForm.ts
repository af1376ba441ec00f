/*
 * Converts the values of the passenger form into the records for a traveler's contacts, passport,
 * destination and special services. The readers of the emergency contact, passport and destination
 * return undefined when a required field is blank, so a half-filled section gives no record
 * instead of a partial one. The reader of the tracing contact returns an object to spread, which
 * is empty when there is nothing new. No function depends on another or on an order of calls.
 */
import { toAddressLine } from '#/models/forms/toAddressLine';
import { SSRRemarksUIModel } from '#/models/trips/SSRRemarksUIModel';
import { TravelerDocumentUIModel } from '#/models/trips/TravelerDocumentUIModel';
import type { EmergencyContactRecord } from '#/models/trips/transformers/ContactTransformers';
import { SPECIAL_SERVICE_CODES } from './passengerFormOptions';
import type { PassengerFormValues } from './passengerFormValues';
import { transformPhoneData } from './transformPhoneData';
import type { DestinationAddress } from './travelerFields';
import { PassengerTracingContactCollectionUIModel } from './travelerRecords';

export function readEmergencyContact(
  values: PassengerFormValues,
): EmergencyContactRecord | undefined {
  const {
    emergencyContactCountry: country,
    emergencyContactFirstName: firstName,
    emergencyContactLastName: lastName,
    emergencyContactPhoneNumber: phoneNumber,
    emergencyContactRelationship: relationship,
  } = values;
  const isComplete = country && firstName && lastName && phoneNumber && relationship;
  // Blank strings count as missing, and opting out discards even a complete contact.
  if (!isComplete || values.emergencyContactOptOut) return undefined;
  const phone = transformPhoneData(phoneNumber, 'mobile', true);
  return { country, firstName, lastName, phone, relationship };
}

export const isEmergencyContactCleared = (values: PassengerFormValues): boolean => {
  const entered = [
    values.emergencyContactFirstName,
    values.emergencyContactLastName,
    values.emergencyContactPhoneNumber?.phoneNumber,
  ];
  // Tells a cleared contact from one that was never filled in. Values of '', undefined, undefined
  // give true, three times undefined gives false, and one field with content is enough for false.
  return entered.includes('') && !entered.some(Boolean);
};

/**
 * An unchanged form returns the collection that it was given. The saved contacts then stay as they
 * are.
 */
export const readTracingContact = ({ passengerTracingContact: contact }: PassengerFormValues) =>
  contact && !('items' in contact)
    ? { passengerTracingContact: new PassengerTracingContactCollectionUIModel([contact]) }
    : {};

export function readPassport(values: PassengerFormValues): TravelerDocumentUIModel | undefined {
  const {
    passportNumber: documentNumber,
    passportExpiry: expirationDate,
    passportIssuer: issuingCountry,
    passportNationality: nationality,
    passportScanned,
  } = values;
  // All four fields are required. passportScanned is optional and is passed on as it is.
  if (!documentNumber || !expirationDate || !issuingCountry || !nationality) return undefined;
  return new TravelerDocumentUIModel({
    documentNumber,
    expirationDate,
    issuingCountry,
    nationality,
    passportScanned,
  });
}

export function readDestination(values: PassengerFormValues): DestinationAddress | undefined {
  const { destinationCity: city, destinationState: state, finalDestination } = values;
  // City and state are needed for both results below, the transit and the address.
  if (!city || !state) return undefined;
  const address = values.destinationAddress && {
    addressOne: toAddressLine(values.destinationAddress),
    addressTwo: values.destinationApt,
    city,
    country: values.destinationCountry || 'US',
    state,
    zipCode: values.destinationZipCode,
  };
  // Needs both the checkbox and a final destination. If finalDestination is blank, this is falsy
  // and the address is returned, if there is one.
  const transit = values.isUSATransit && finalDestination && { city, state, finalDestination };
  // The transit checkbox hides an address that was entered before, so the address does not count.
  return transit || address || undefined;
}

/**
 * Returns the requested wheelchair and meal. Returns undefined if the form asks for neither, so
 * that earlier requests stay.
 */
export function readSpecialServices({
  specialServicesRequired,
  mealPreference,
}: PassengerFormValues): SSRRemarksUIModel | undefined {
  // Only undefined counts as no answer. With specialServicesRequired false and no meal, the result
  // is a model with an empty list of codes.
  if (specialServicesRequired === undefined && mealPreference === undefined) return undefined;
  return new SSRRemarksUIModel({
    ssrCodes: [
      ...(specialServicesRequired ? [SPECIAL_SERVICE_CODES.WHEELCHAIR] : []),
      ...(mealPreference ? [mealPreference] : []),
    ],
  });
}
