import type { BaseModel } from '../base/BaseModel';

export interface AddressRecord {
  addressOne?: string;
  addressTwo?: string;
  city?: string;
  country?: string;
  state?: string;
  zipCode?: string;
}

export class AddressUIModel implements AddressRecord {
  readonly addressOne?: string;
  readonly addressTwo?: string;
  readonly city?: string;
  readonly country?: string;
  readonly state?: string;
  readonly zipCode?: string;

  constructor(record: AddressRecord) {
    this.addressOne = record.addressOne;
    this.addressTwo = record.addressTwo;
    this.city = record.city;
    this.country = record.country;
    this.state = record.state;
    this.zipCode = record.zipCode;
  }
}

export const AddressTransformer = {
  fromAPIModel: (record: BaseModel): AddressRecord => ({
    addressOne: record.get<string>('addressOne'),
    addressTwo: record.get<string>('addressTwo'),
    city: record.get<string>('city'),
    country: record.get<string>('country'),
    state: record.get<string>('state'),
    zipCode: record.get<string>('zipCode'),
  }),

  toAPIModel: (address: AddressUIModel) => {
    if (!(address instanceof AddressUIModel)) throw new Error('Expecting an Address UI model');
    const { addressOne, addressTwo, city, country, state, zipCode } = address;
    return {
      _meta: { class: 'Address' },
      addressOne,
      city,
      country,
      state,
      zipCode,
      ...(addressTwo && { addressTwo }),
    };
  },
};
