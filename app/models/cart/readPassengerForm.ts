import { toAddressLine } from '#/models/forms/toAddressLine';
import { SSRRemarksUIModel } from '#/models/trips/SSRRemarksUIModel';
import { TravelerDocumentUIModel } from '#/models/trips/TravelerDocumentUIModel';
import type { EmergencyContactRecord } from '#/models/trips/transformers/ContactTransformers';
import { SPECIAL_SERVICE_CODES } from './passengerFormOptions';
import type { PassengerFormValues } from './passengerFormValues';
import { transformPhoneData } from './transformPhoneData';
import type { DestinationAddress } from './travelerFields';
import { PassengerTracingContactCollectionUIModel } from './travelerRecords';

/** The contact of a form, once all of it is given and the person did not decline to name one. */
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
  if (!isComplete || values.emergencyContactOptOut) return undefined;
  const phone = transformPhoneData(phoneNumber, 'mobile', true);
  return { country, firstName, lastName, phone, relationship };
}

/** Whether the person has taken back whom to call. */
export const isEmergencyContactCleared = (values: PassengerFormValues): boolean => {
  const told = [
    values.emergencyContactFirstName,
    values.emergencyContactLastName,
    values.emergencyContactPhoneNumber?.phoneNumber,
  ];
  return told.includes('') && !told.some(Boolean);
};

/** A form that nobody changed hands back the contacts that it was given. They stay as they are. */
export const readTracingContact = ({ passengerTracingContact: contact }: PassengerFormValues) =>
  contact && !('items' in contact)
    ? { passengerTracingContact: new PassengerTracingContactCollectionUIModel([contact]) }
    : {};

/** The passport of a form, once all of it is given. */
export function readPassport(values: PassengerFormValues): TravelerDocumentUIModel | undefined {
  const {
    passportNumber: documentNumber,
    passportExpiry: expirationDate,
    passportIssuer: issuingCountry,
    passportNationality: nationality,
    passportScanned,
  } = values;
  if (!documentNumber || !expirationDate || !issuingCountry || !nationality) return undefined;
  return new TravelerDocumentUIModel({
    documentNumber,
    expirationDate,
    issuingCountry,
    nationality,
    passportScanned,
  });
}

/** Where a passenger stays in the United States, or through which city they only pass. */
export function readDestination(values: PassengerFormValues): DestinationAddress | undefined {
  const { destinationCity: city, destinationState: state, finalDestination } = values;
  if (!city || !state) return undefined;
  const address = values.destinationAddress && {
    addressOne: toAddressLine(values.destinationAddress),
    addressTwo: values.destinationApt,
    city,
    country: values.destinationCountry || 'US',
    state,
    zipCode: values.destinationZipCode,
  };
  const transit = values.isUSATransit && finalDestination && { city, state, finalDestination };
  // What was typed before the box of a transit was ticked is out of sight, and does not count.
  return transit || address || undefined;
}

/** The wheelchair and the meal. A form that asks for neither replaces what was asked before. */
export function readSpecialServices({
  specialServicesRequired,
  mealPreference,
}: PassengerFormValues): SSRRemarksUIModel | undefined {
  if (specialServicesRequired === undefined && mealPreference === undefined) return undefined;
  return new SSRRemarksUIModel({
    ssrCodes: [
      ...(specialServicesRequired ? [SPECIAL_SERVICE_CODES.WHEELCHAIR] : []),
      ...(mealPreference ? [mealPreference] : []),
    ],
  });
}
