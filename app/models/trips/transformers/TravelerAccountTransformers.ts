/*
 * Converts two parts of a traveler between server JSON and cart records: the loyalty account and
 * the phones for contact tracing. Reading copies named fields from a BaseModel. Writing a whole
 * model first checks its class with expectModel, then builds a plain object that holds just the
 * listed fields.
 */
import type { BaseModel } from '#/models/base/BaseModel';
import {
  ManageAccountProfileUIModel,
  PassengerTracingContactCollectionUIModel,
  type AccountProfileRecord,
  type TracingContactRecord,
} from '#/models/cart/travelerRecords';

import { expectModel } from './expectModel';
import { readFields } from './readFields';

/** The loyalty account of a traveler. Only manage booking returns it. */
export const ManageAccountProfileTransformer = {
  fromAPIModel: (record: BaseModel): AccountProfileRecord =>
    readFields<AccountProfileRecord>(record, [
      'balance',
      'tier',
      'tierExpirationDate',
      'frequentFlyerNumber',
      'frequentFlyerProgram',
      'login',
    ]),

  toAPIModel: (account: ManageAccountProfileUIModel) => {
    expectModel(
      account,
      ManageAccountProfileUIModel,
      'Expecting a ManageAccountProfileUIModel UI model.',
    );
    const { balance, tier, tierExpirationDate, frequentFlyerNumber, frequentFlyerProgram, login } =
      account;
    return {
      _meta: { class: 'ManageUserProfileAccount' },
      account: {
        _meta: { class: 'ManageAccountProfile' },
        balance,
        tier,
        tierExpirationDate,
        frequentFlyerNumber,
        frequentFlyerProgram,
        login,
      },
    };
  },
};

export const PassengerTracingContactPhoneTransformer = {
  fromAPIModel: (phone: TracingContactRecord): TracingContactRecord => copyPhone(phone),

  toAPIModel: (phone: TracingContactRecord): TracingContactRecord => copyPhone(phone),

  // Accepts a missing phone. A part that is undefined, null or empty becomes an empty text, so the
  // result has all three keys in any case.
  safeToAPIModel: (phone?: TracingContactRecord) => ({
    countryDialingCode: phone?.countryDialingCode || '',
    number: phone?.number || '',
    sequenceNumber: phone?.sequenceNumber || '',
  }),
};

/**
 * Declared below its users. That works because they call it inside functions, after the module has
 * loaded.
 */
const copyPhone = ({ countryDialingCode, number, sequenceNumber }: TracingContactRecord) => ({
  countryDialingCode,
  number,
  sequenceNumber,
});

/** The phone number for contact tracing by health authorities. Only the first one is used. */
export const PassengerTracingContactTransformer = {
  // A missing record or list becomes an empty array, whose first element is undefined.
  fromAPIModel: (record?: BaseModel): TracingContactRecord | undefined =>
    (record?.get<TracingContactRecord[]>('phones') ?? []).map(
      PassengerTracingContactPhoneTransformer.fromAPIModel,
    )[0],

  toAPIModel: (contacts: PassengerTracingContactCollectionUIModel) => {
    expectModel(
      contacts,
      PassengerTracingContactCollectionUIModel,
      'Expecting a PassengerTracingContactCollectionUIModel ui model.',
    );
    const phones = contacts.items.map(PassengerTracingContactPhoneTransformer.toAPIModel);
    // Without phones the whole contact is null, not an object with an empty list.
    return phones.length > 0 ? { phones } : null;
  },
};
