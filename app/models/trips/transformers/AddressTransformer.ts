import type { BaseModel } from '#/models/base/BaseModel';

import { AddressUIModel, type AddressRecord } from '../AddressUIModel';
import { expectModel } from './expectModel';
import { readFields } from './readFields';

export const AddressTransformer = {
  fromAPIModel: (record: BaseModel): AddressRecord =>
    readFields<AddressRecord>(record, [
      'addressOne',
      'addressTwo',
      'city',
      'country',
      'state',
      'zipCode',
    ]),

  toAPIModel: (address: AddressUIModel) => {
    expectModel(address, AddressUIModel, 'Expecting an Address UI model');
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
