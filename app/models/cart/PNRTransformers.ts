import { MANAGE_STATUS } from '#/models/trips/manageStatus';
import type { ManagePNRRecord } from '#/models/trips/ManagePNRUIModel';
import { readHold } from '#/models/trips/onHold';
import type { Clid, CorporateRecognition, PNRRecord } from '#/models/trips/PNRUIModel';
import { CartPNRTransformer } from '#/models/trips/transformers/CartPNRTransformer';
import { readFields } from '#/models/trips/transformers/readFields';
import { readWarnings } from '#/models/trips/transformers/WarningTransformer';
import type { BaseModel } from '../base/BaseModel';
import { readValidRecords } from '../base/readValidRecords';
import { BookedLegCollectionTransformer } from './LegTransformers';
import { ManageCartTransformer } from './ManageCartTransformer';

export const CorporateRecognitionTransformer = {
  fromAPIModel: (record: BaseModel): CorporateRecognition =>
    readFields<CorporateRecognition>(record, [
      'spid',
      'corporateMessage',
      'logo',
      'companyName',
      'preferredSeat',
      'b2b2Messaging',
      'b2b2Cobranding',
      'b2b2Generic',
      'b2b2CompanyName',
    ]),
};

export const ClidTransformer = {
  fromAPIModel: (record: BaseModel): Clid =>
    readFields<Clid>(record, [
      'applyCorporateBenefit',
      'companyCode',
      'companyNumber',
      'isPreferentBag',
      'message',
      'b2BMessage',
      'b2BCompanyBrand',
      'b2BGenericMessage',
      'b2bCompanyName',
    ]),
};

const readClid = (reservation: BaseModel): Clid | undefined => {
  const clid = reservation.record('clid');
  return clid && ClidTransformer.fromAPIModel(clid);
};

export const CartPNRCollectionTransformer = {
  fromAPIModel: (carts: BaseModel) => carts.collection().map(CartPNRTransformer.fromAPIModel),
};

export const PNRTransformer = {
  fromAPIModel: (reservation: BaseModel): PNRRecord => {
    const carts = reservation.record('carts');
    const legs = reservation.record('legs');
    const corporateRecognition = reservation.record('corporateRecognition');
    return {
      ...readFields<PNRRecord>(reservation, [
        'bookedBeforeNewFareFamilies',
        'creationDate',
        'reservationStatus',
        'tsaRequired',
        'flightItineraryType',
        'autoCheckin',
        'autoCheckInBoardingPass',
        'boardingPassGeneration',
        'manageStatus',
        'osiStaffPs2Sa2',
      ]),
      ...readHold(reservation),
      pnrCode: reservation.get<string>('pnr'),
      carts: carts ? CartPNRCollectionTransformer.fromAPIModel(carts) : [],
      legs: legs ? BookedLegCollectionTransformer.fromAPIModel(legs) : [],
      corporateRecognition:
        corporateRecognition && CorporateRecognitionTransformer.fromAPIModel(corporateRecognition),
      clid: readClid(reservation),
    };
  },
};

export const ManagePNRTransformer = {
  fromAPIModel: (reservation: BaseModel): ManagePNRRecord => {
    const isOnHold = reservation.get('reservationStatus') === MANAGE_STATUS.ON_HOLD;
    return {
      ...readFields<ManagePNRRecord>(reservation, [
        'flightItineraryType',
        'reservationStatus',
        'checkinStatus',
      ]),
      ...readHold(reservation),
      cart: ManageCartTransformer.fromAPIModel(reservation.requireRecord('cart'), isOnHold),
      legs: BookedLegCollectionTransformer.fromAPIModel(reservation.requireRecord('legs')),
      pnrCode: reservation.get<string>('pnr'),
      pricePerPassengerTypeMap: reservation.record('pricePerPassengerTypeMap')?.toJson() ?? [],
      clid: readClid(reservation),
    };
  },
};

/**
 * Leaves out reservations that cannot be parsed. Throws if none can be: an empty list would mean
 * that there is no trip.
 */
const readCollection = <Item>(response: BaseModel, read: (reservation: BaseModel) => Item) => {
  const reservations = response.collection();
  const readable = readValidRecords(reservations, read);
  return {
    items: readable.length > 0 ? readable : reservations.map(read),
    warnings: readWarnings(response),
  };
};

export const PNRCollectionTransformer = {
  fromAPIModel: (response: BaseModel) => readCollection(response, PNRTransformer.fromAPIModel),
};

export const ManagePNRCollectionTransformer = {
  fromAPIModel: (response: BaseModel) =>
    readCollection(response, ManagePNRTransformer.fromAPIModel),
};
