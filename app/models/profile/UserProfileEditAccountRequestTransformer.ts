/*
 * Turns an account edit model into the plain object that is sent as the edit request. Text fields
 * are copied as they are, while nested models go through the transformer of their own type. A null
 * in the model stays null in the request, so the choice between "leave as it is" and "send this
 * value" is made when the model is built, not here.
 */
import { AddressTransformer } from '#/models/cart/AddressUIModel';
import { EmergencyContactTransformer } from '#/models/trips/transformers/ContactTransformers';
import { expectModel } from '#/models/trips/transformers/expectModel';

import {
  UserProfileContactDetailsCollectionTransformer,
  UserProfilePassportCollectionTransformer,
  UserProfilePreferencesTransformer,
  UserProfileVisaCollectionTransformer,
} from './travelerDetailTransformers';
import {
  type AccountEditRecord,
  UserProfileEditAccountUIModel,
} from './UserProfileEditAccountUIModel';

export const UserProfileEditAccountRequestTransformer = {
  toAPIModel: (edit: UserProfileEditAccountUIModel) => {
    // TypeScript compares classes with public fields by shape, so a plain object with the same
    // fields would compile as `edit`. This check is made at run time, before a field is read.
    expectModel(edit, UserProfileEditAccountUIModel, 'Expecting a UserProfileEditAccountUIModel');
    const {
      contactDetails,
      emergencyContact,
      preferences,
      passports,
      visas,
      defaultDestinationAddress,
    } = edit;
    // `&&` passes null on and converts the rest. A collection model without entries is an object
    // and thus truthy, so it is still converted: null passports stay null, but an empty list is
    // sent as an empty collection. `satisfies` stops the build if a field of `AccountEditRecord`
    // is missing here.
    return {
      _meta: { class: 'UserProfileEditAccountRequest' },
      firstName: edit.firstName,
      lastName: edit.lastName,
      middleName: edit.middleName,
      nickname: edit.nickname,
      ktn: edit.ktn,
      dateOfBirth: edit.dateOfBirth,
      gender: edit.gender,
      email: edit.email,
      contactDetails:
        contactDetails && UserProfileContactDetailsCollectionTransformer.toAPIModel(contactDetails),
      residenceCountryCode: edit.residenceCountryCode,
      countryOfResidence: edit.countryOfResidence,
      redressNumber: edit.redressNumber,
      emergencyContact:
        emergencyContact && EmergencyContactTransformer.toUserProfileAPIModel(emergencyContact),
      preferences: preferences && UserProfilePreferencesTransformer.toAPIModel(preferences),
      passports: passports && UserProfilePassportCollectionTransformer.toAPIModel(passports),
      visas: visas && UserProfileVisaCollectionTransformer.toAPIModel(visas),
      defaultDestinationAddress:
        defaultDestinationAddress && AddressTransformer.toAPIModel(defaultDestinationAddress),
      action: edit.action,
    } satisfies Record<'_meta' | keyof AccountEditRecord, unknown>;
  },
};
