import type { BaseModel } from '#/models/base/BaseModel';
import { BookedLegCollectionTransformer } from '#/models/cart/LegTransformers';
import { readHold } from '#/models/trips/onHold';
import { readFields } from '#/models/trips/transformers/readFields';

import type { ProfileTripRecord } from './UserProfilePNRUIModel';

export const UserProfileReservationTransformer = {
  fromAPIModel: (record: BaseModel): ProfileTripRecord => ({
    ...readFields<ProfileTripRecord>(record, [
      'pnrStatus',
      'lastName',
      'tripType',
      'passengerNumbers',
      'market',
      'hasDelete',
      'store',
      'creationDate',
    ]),
    ...readHold(record),
    pnrCode: record.get<string>('reservationCode'),
    legs: BookedLegCollectionTransformer.fromAPIModel(record.needRecord('bookedLegCollection')),
  }),
};

export const UserProfileMyTripsTransformer = {
  fromAPIModel: (record: BaseModel): ProfileTripRecord[] =>
    (record.collection() ?? []).map(UserProfileReservationTransformer.fromAPIModel),
};
