import type { PlainDetail } from '#/models/person/plainDetails';
import type { PhoneFormValue } from './transformPhoneData';
import type { TimaticFormValues } from './timaticUpdates';
import type {
  PassengerTracingContactCollectionUIModel,
  TracingContactRecord,
} from './travelerRecords';

export interface ToggleValue {
  index?: number;
  toggle?: string;
}

export interface DestinationValues {
  destinationForAllPax?: boolean;
  destinationCountry?: string;
  destinationAddress?: string;
  destinationApt?: string;
  destinationCity?: string;
  destinationState?: string;
  destinationZipCode?: string;
  finalDestination?: unknown;
  isUSATransit?: boolean;
}

type PlainValues = Partial<Record<Exclude<PlainDetail, 'gender'>, string>>;

export interface PassengerFormValues extends TimaticFormValues, DestinationValues, PlainValues {
  phone?: PhoneFormValue | null;
  gender?: ToggleValue | string;
  passengerTracingContact?: TracingContactRecord | PassengerTracingContactCollectionUIModel | null;
  emergencyContactOptOut?: boolean;
  emergencyContactForAllPax?: boolean;
  emergencyContactCountry?: string;
  emergencyContactFirstName?: string;
  emergencyContactLastName?: string;
  emergencyContactPhoneNumber?: PhoneFormValue | null;
  emergencyContactRelationship?: string;
  passportNumber?: string;
  passportExpiry?: string;
  passportIssuer?: string;
  passportNationality?: string;
  passportScanned?: boolean;
  passportResidence?: string;
  requiredTravelDocument?: boolean;
  specialServicesRequired?: boolean;
  mealPreference?: string;
  specialServiceAvailable?: boolean;
}

export const getToggleValue = (value?: ToggleValue | string | null): string | undefined =>
  (typeof value === 'object' ? value?.toggle : value) ?? undefined;
