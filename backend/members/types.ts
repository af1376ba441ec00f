import type { PaymentStatus } from '../sales/cards';
import type { JsonRecord } from '../jsonRecords';

export type Tier = 'Clásico' | 'Oro' | 'Platino' | 'Titanio';

/** A saved card. The number is not stored, only how the bank responds to it. */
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

/** The member or a saved traveler. Fields have the names of the API. */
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
  /** Deducted from the balance for orders that the bank has not confirmed yet. */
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
