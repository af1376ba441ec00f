import type { BaseModel } from '#/models/base/BaseModel';
import { readValidRecords } from '#/models/base/readValidRecords';
import { AddressTransformer } from '#/models/cart/AddressUIModel';
import { PhoneTransformer } from '#/models/trips/transformers/ContactTransformers';
import { expectModel } from '#/models/trips/transformers/expectModel';
import { readFields } from '#/models/trips/transformers/readFields';

import { formatCardExpDateToApidDate } from './cardHelpers';
import {
  UserProfileCreditCardUIModel,
  UserProfileGiftCardUIModel,
  type CreditCardRecord,
  type GiftCardRecord,
} from './savedCards';

const CARD_FIELDS = [
  'cardType',
  'ccNumber',
  'cardHolderName',
  'email',
  'id',
  'cardCode',
  'expiryDate',
  'maskedCreditCard',
  'isCobranCard',
] as const;

const writeCard = (card: UserProfileCreditCardUIModel) => {
  expectModel(card, UserProfileCreditCardUIModel, 'Expecting a UserProfileCreditCardUIModel');
  const { cardType, ccNumber, cardHolderName, email, id, cardCode, isCobranCard } = card;
  return {
    _meta: { class: 'UserProfileCreditCard' },
    billingAddress: AddressTransformer.toAPIModel(card.billingAddress),
    phone: PhoneTransformer.toAPIModel(card.phone),
    expiryDate: formatCardExpDateToApidDate(card.expiryDate),
    cardType,
    ccNumber,
    cardHolderName,
    email,
    id,
    cardCode,
    isCobranCard,
  };
};

export const UserProfileCreditCardTransformer = {
  fromAPIModel: (record: BaseModel): CreditCardRecord => ({
    ...readFields<CreditCardRecord>(record, CARD_FIELDS),
    billingAddress: AddressTransformer.fromAPIModel(record.requireRecord('billingAddress')),
    phone: PhoneTransformer.fromAPIModel(record.requireRecord('phone')),
  }),

  toAPIModel: (card: UserProfileCreditCardUIModel) => ({
    ...writeCard(card),
    maskedCreditCard: card.maskedCreditCard,
  }),

  toUpdateAPIModel: writeCard,
};

export const UserProfileCreditCardCollectionTransformer = {
  fromAPIModel: (record: BaseModel): CreditCardRecord[] =>
    readValidRecords(record.collection(), UserProfileCreditCardTransformer.fromAPIModel),
};

export const UserProfileGiftCardTransformer = {
  fromAPIModel: (record: BaseModel): GiftCardRecord =>
    readFields<GiftCardRecord>(record, ['cardCode', 'expiryDate', 'email', 'id']),

  toAPIModel: (card: UserProfileGiftCardUIModel) => {
    expectModel(card, UserProfileGiftCardUIModel, 'Expecting a UserProfileGiftCardUIModel');
    return {
      _meta: { class: 'UserProfileGiftCard' },
      expiryDate: formatCardExpDateToApidDate(card.expiryDate),
      id: card.id,
      cardCode: card.cardCode,
      email: card.email,
    };
  },
};

export const UserProfileGiftCardCollectionTransformer = {
  fromAPIModel: (record: BaseModel): GiftCardRecord[] =>
    readValidRecords(record.collection(), UserProfileGiftCardTransformer.fromAPIModel),
};
