import { createRecordClass } from '#/models/base/ComposableImmutable';
import { AddressUIModel, type AddressRecord } from '#/models/cart/AddressUIModel';
import { PhoneUIModel, type PhoneRecord } from '#/models/trips/PhoneUIModel';

import { toItems } from './toItems';

interface CreditCardFields {
  cardType: string;
  ccNumber: string;
  cardHolderName: string;
  billingAddress: AddressUIModel;
  phone: PhoneUIModel;
  email: string;
  id: number;
  cardCode: string;
  /** "YYYY-MM", or "MM/YY" while a form contains the card. */
  expiryDate: string;
  maskedCreditCard: string;
  isCobranCard: boolean | string;
}

export interface CreditCardRecord extends Partial<
  Omit<CreditCardFields, 'billingAddress' | 'phone'>
> {
  billingAddress?: AddressRecord | null;
  phone?: PhoneRecord | null;
}

/** A payment card in the member's wallet. It never contains the security code. */
export class UserProfileCreditCardUIModel extends createRecordClass<CreditCardFields>({
  cardType: '',
  ccNumber: '',
  cardHolderName: '',
  billingAddress: new AddressUIModel({}),
  phone: new PhoneUIModel(),
  email: '',
  id: 0,
  cardCode: '',
  expiryDate: '',
  maskedCreditCard: '',
  isCobranCard: '',
}) {
  constructor({ billingAddress, phone, ...fields }: CreditCardRecord = {}) {
    super({
      ...fields,
      billingAddress: new AddressUIModel(billingAddress ?? {}),
      phone: new PhoneUIModel(phone),
    });
  }
}

const GIFT_CARD = {
  id: 0,
  cardCode: '',
  expiryDate: '',
  email: '',
};
export type GiftCardRecord = Partial<typeof GIFT_CARD>;
export class UserProfileGiftCardUIModel extends createRecordClass(GIFT_CARD) {}

export type SavedCard = UserProfileCreditCardUIModel | UserProfileGiftCardUIModel;

export class UserProfileCreditCardCollectionUIModel {
  readonly items: readonly UserProfileCreditCardUIModel[];

  constructor(cards?: readonly CreditCardRecord[] | null) {
    this.items = toItems(cards, (card) => new UserProfileCreditCardUIModel(card));
  }
}

export class UserProfileGiftCardCollectionUIModel {
  readonly items: readonly UserProfileGiftCardUIModel[];

  constructor(cards?: readonly GiftCardRecord[] | null) {
    this.items = toItems(cards, (card) => new UserProfileGiftCardUIModel(card));
  }
}
