import type { FFProgramRecord } from '../profile/travelerDetails';

export interface AccountProfileRecord {
  balance?: number | null;
  tier?: string | null;
  tierExpirationDate?: string | null;
  frequentFlyerNumber?: string | null;
  frequentFlyerProgram?: FFProgramRecord | null;
  login?: boolean | null;
}

/** The member's account in a cart that points pay for. */
export class ManageAccountProfileUIModel {
  readonly balance: number | null;
  readonly tier: string | null;
  readonly tierExpirationDate: string | null;
  readonly frequentFlyerNumber: string | null;
  readonly frequentFlyerProgram: FFProgramRecord | null;
  readonly login: boolean | null;

  constructor(account: AccountProfileRecord) {
    this.balance = account.balance ?? null;
    this.tier = account.tier ?? null;
    this.tierExpirationDate = account.tierExpirationDate ?? null;
    this.frequentFlyerNumber = account.frequentFlyerNumber ?? null;
    this.frequentFlyerProgram = account.frequentFlyerProgram ?? null;
    this.login = account.login ?? null;
  }
}

export interface TracingContactRecord {
  countryDialingCode?: string;
  number?: string;
  sequenceNumber?: string | number;
}

/** Phone number at which health authorities can reach the passenger. */
export class PassengerTacingContactUIModel {
  readonly countryDialingCode?: string;
  readonly number?: string;
  readonly sequenceNumber?: string | number;

  constructor({ countryDialingCode, number, sequenceNumber }: TracingContactRecord) {
    this.countryDialingCode = countryDialingCode;
    this.number = number;
    this.sequenceNumber = sequenceNumber;
  }
}

export class PassengerTracingContactCollectionUIModel {
  readonly items: readonly PassengerTacingContactUIModel[];

  constructor(contacts: readonly TracingContactRecord[] = []) {
    this.items = contacts.map((contact) => new PassengerTacingContactUIModel(contact));
  }
}

const HONORIFICS = [' Mr', ' Mrs', ' Mstr', ' Ms'];

/**
 * Removes the title that reservations have at the end of the first name: "Ana Mrs" becomes "Ana".
 */
export function removeHonorificsPrefixes(name: string): string {
  const title = HONORIFICS.find((honorific) => name.endsWith(honorific));
  return title ? name.slice(0, -title.length) : name;
}
