import type { PaymentStatus } from '../sales/cards';
import type { JsonRecord } from '../jsonRecords';

export type Tier = 'Clásico' | 'Oro' | 'Platino' | 'Titanio';

/** A card that a member saved: never its number, only how the bank treats it. */
export interface SavedCard {
  id: number;
  outcome: PaymentStatus;
  maskedCreditCard: string;
  fields: JsonRecord;
}

interface SavedGiftCard {
  id: number;
  cardCode: string;
  expiryDate: string;
  email: string;
}

/** One person of a profile, by the API's own names: the member, or a saved traveller. */
export interface Person {
  id: number;
  fields: JsonRecord;
  passports: JsonRecord[];
  visas: JsonRecord[];
}

export interface Member {
  ffNumber: string;
  passwordHash: string;
  emailVerified: boolean;
  consents: Record<'PVCD' | 'TNC', 'Y' | 'N'>;
  tier: Tier;
  balance: number;
  /** No longer in the balance, and nothing is bought for them until a bank has answered. */
  orderedPoints?: number;
  qualificablePoints: number;
  cobrandCards: { code: string; name: string }[];
  vouchers: number;
  corporateNumber?: string;
  person: Person;
  travellers: Person[];
  cards: SavedCard[];
  giftCards: SavedGiftCard[];
}
