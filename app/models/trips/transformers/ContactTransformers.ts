/*
 * Converts phones, destination addresses and emergency contacts between server records and plain
 * UI data. The phone functions are the shared base to which phone collections and emergency
 * contacts delegate. Two writing styles exist side by side: one passes missing values on as
 * undefined, the other, for the member's profile, fills them with empty texts. Addresses are only
 * read here.
 */
import type { BaseModel } from '#/models/base/BaseModel';

import { PhoneCollectionUIModel, type PhoneRecord } from '../PhoneUIModel';
import { expectModel } from './expectModel';
import { readFields } from './readFields';

export const PhoneTransformer = {
  fromAPIModel: (record: BaseModel): PhoneRecord =>
    readFields<PhoneRecord>(record, ['country', 'number', 'type']),

  // Destructures its argument, so it must get an object: null or undefined would throw. Missing
  // fields stay undefined, which JSON.stringify leaves out.
  toAPIModel: ({ country, number, type }: PhoneRecord) => ({
    _meta: { class: 'Phone' },
    country,
    number,
    type,
  }),

  // Accepts a missing phone. A phone with only the number '5551234' gives that number plus an
  // empty country and type.
  safeToAPIModel: (phone?: PhoneRecord | null) => ({
    _meta: { class: 'Phone' },
    country: phone?.country || '',
    number: phone?.number || '',
    type: phone?.type || '',
  }),
};

export const PhoneCollectionTransformer = {
  fromAPIModel: (record: BaseModel): PhoneRecord[] =>
    record.collection().map(PhoneTransformer.fromAPIModel),

  toAPIModel: (phones: PhoneCollectionUIModel) => {
    expectModel(phones, PhoneCollectionUIModel, 'Expecting a PhoneCollection ui model.');
    return {
      _meta: { class: 'PhoneCollection' },
      _collection: phones.items.map(PhoneTransformer.toAPIModel),
    };
  },
};

export interface DestinationAddressRecord {
  addressOne?: string;
  addressTwo?: string;
  country?: string;
  city?: string;
  state?: string;
  zipCode?: string;
  finalDestination?: unknown;
}

export const DestinationAddressTransformer = {
  fromAPIModel: (record: BaseModel): DestinationAddressRecord => {
    // The key addressTwo exists in the result only if there is a second line with text.
    const addressTwo = record.get<string>('addressTwo');
    return {
      ...readFields<DestinationAddressRecord>(record, [
        'addressOne',
        'country',
        'city',
        'state',
        'zipCode',
        'finalDestination',
      ]),
      ...(addressTwo && { addressTwo }),
    };
  },
};

export interface EmergencyContactRecord {
  country?: string;
  firstName?: string;
  lastName?: string;
  phone?: PhoneRecord | null;
  relationship?: string;
}

export const EmergencyContactTransformer = {
  fromAPIModel: (record: BaseModel): EmergencyContactRecord => {
    const phone = record.record('phone');
    return {
      ...readFields<EmergencyContactRecord>(record, [
        'country',
        'firstName',
        'lastName',
        'relationship',
      ]),
      ...(phone && { phone: PhoneTransformer.fromAPIModel(phone) }),
    };
  },

  // A contact without a phone still sends a Phone object, with _meta and undefined fields, because
  // an empty object stands in for it. Unlike the profile version, the contact itself carries no
  // _meta.
  toAPIModel: ({ country, firstName, lastName, phone, relationship }: EmergencyContactRecord) => ({
    country,
    firstName,
    lastName,
    phone: PhoneTransformer.toAPIModel(phone ?? {}),
    relationship,
  }),

  /** The member's profile needs every field, so a missing value becomes an empty text. */
  toUserProfileAPIModel: (contact?: EmergencyContactRecord | null) => ({
    _meta: { class: 'UserProfileEmergencyContact' },
    country: contact?.country || '',
    firstName: contact?.firstName || '',
    lastName: contact?.lastName || '',
    phone: PhoneTransformer.safeToAPIModel(contact?.phone),
    relationship: contact?.relationship || '',
  }),
};
