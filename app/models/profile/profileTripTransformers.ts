import type { BaseModel } from '#/models/base/BaseModel';
import { readValidRecords } from '#/models/base/readValidRecords';
import { BookedLegCollectionTransformer } from '#/models/cart/LegTransformers';
import { readHold } from '#/models/trips/onHold';
import { readFields } from '#/models/trips/transformers/readFields';

import type { ProfileTripRecord } from './UserProfilePNRUIModel';

const readLegs = (trip: BaseModel) =>
  BookedLegCollectionTransformer.fromAPIModel(trip.requireRecord('bookedLegCollection'));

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
    // If its flights cannot be parsed, the trip stays in the list, and the device keeps the flights
    // that it has stored.
    legs: readValidRecords([record], readLegs).flat(),
  }),
};

export const UserProfileMyTripsTransformer = {
  fromAPIModel: (record: BaseModel): ProfileTripRecord[] =>
    record
      .collection()
      .map(UserProfileReservationTransformer.fromAPIModel)
      .filter(({ pnrCode }) => pnrCode),
};
