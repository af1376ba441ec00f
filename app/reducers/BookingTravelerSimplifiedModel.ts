/*
 * Brings the data of a form or a saved traveller into one shape with a value in each field.
 * Missing texts become null, most missing flags false and missing collections empty. Two fields
 * are derived: the phones, which come from the form or the profile, and the passenger type, which
 * can follow from the date of birth.
 */
import { getPaxType } from '#/models/cart/modelUtils';

interface Phone {
  isoCode?: string;
  phoneNumber?: string;
  type?: string;
}

/**
 * A saved profile names its phone fields differently from `Phone`, so `toPhones` has to map them.
 */
interface ContactDetails {
  items?: readonly { number?: string; country?: string; type?: string }[];
}

/** What the passenger step knows of a traveller: a form's values or a saved traveller. */
export interface BookingPassenger {
  firstName?: string | null;
  middleName?: string | null;
  lastName?: string | null;
  nickname?: string | null;
  email?: string | null;
  gender?: string | null;
  id?: string | null;
  dateOfBirth?: string | null;
  paxType?: string | null;
  ktn?: string | null;
  redressNumber?: string | null;
  frequentFlyerNumber?: string | null;
  frequentFlyerProgram?: string | null;
  corporateFrequentFlyerNumber?: string | null;
  requiresUpdateProfile?: boolean | null;
  requiresWheelchair?: boolean;
  stateCode?: string | null;
  countryCode?: string | null;
  restrictionsHabanaId?: string | null;
  phone?: Phone | null;
  contactDetails?: ContactDetails | null;
  ancillaries?: { collection: unknown[] };
  segmentChoices?: { collection: unknown[] };
  newsletter?: boolean;
}

/** The phone that was typed, or else the first one of the profile in the form's own fields. */
function toPhones({ phone, contactDetails }: BookingPassenger): { collection: Phone[] } {
  // Any phone object wins, even one with an empty number. The profile is not consulted then.
  if (phone) return { collection: [phone] };
  // Undefined if the details, the list or its first item is missing. The collection is then empty.
  const contact = contactDetails?.items?.[0];
  // `{ number: '123', country: 'MX' }` becomes `{ number: '123', country: 'MX', phoneNumber:
  // '123', isoCode: 'MX' }`: the spread keeps the original fields as well.
  return {
    collection: contact
      ? [{ ...contact, phoneNumber: contact.number, isoCode: contact.country }]
      : [],
  };
}

/** A passenger of a new booking, before the airline knows of them. */
export default class BookingTravelerSimplifiedModel {
  readonly firstName: string | null;
  readonly middleName: string | null;
  readonly lastName: string | null;
  readonly nickname: string | null;
  readonly email: string | null;
  readonly gender: string | null;
  readonly id: string | null;
  readonly dateOfBirth: string | null;
  /**
   * Not nullable, unlike the other texts, because a missing type is derived.
   */
  readonly paxType: string;
  readonly ktn: string | null;
  readonly redressNumber: string | null;
  readonly frequentFlyerNumber: string | null;
  readonly frequentFlyerProgram: string | null;
  readonly corporateFrequentFlyerNumber: string | null;
  /**
   * Null means that the source did not say, which differs from false.
   */
  readonly requiresUpdateProfile: boolean | null;
  readonly requiresWheelchair: boolean;
  readonly stateCode: string | null;
  readonly countryCode: string | null;
  readonly restrictionsHabanaId: string | null;
  readonly phones: { collection: Phone[] };
  readonly ancillaries: { collection: unknown[] };
  readonly segmentChoices: { collection: unknown[] };
  /**
   * Called `newsletter` in the input.
   */
  readonly newsletterRegistration: boolean;

  /**
   * Without an argument, this creates an empty passenger.
   */
  constructor(passenger: BookingPassenger = {}) {
    // `??` replaces only null and undefined, so a field that the user has emptied stays an empty
    // string here and below.
    this.firstName = passenger.firstName ?? null;
    this.middleName = passenger.middleName ?? null;
    this.lastName = passenger.lastName ?? null;
    this.nickname = passenger.nickname ?? null;
    this.email = passenger.email ?? null;
    this.gender = passenger.gender ?? null;
    this.id = passenger.id ?? null;
    this.dateOfBirth = passenger.dateOfBirth ?? null;
    // `||` instead of `??`, so that an empty type is derived from the date of birth too.
    this.paxType = passenger.paxType || getPaxType(passenger.dateOfBirth);
    this.ktn = passenger.ktn ?? null;
    this.redressNumber = passenger.redressNumber ?? null;
    this.frequentFlyerNumber = passenger.frequentFlyerNumber ?? null;
    this.frequentFlyerProgram = passenger.frequentFlyerProgram ?? null;
    this.corporateFrequentFlyerNumber = passenger.corporateFrequentFlyerNumber ?? null;
    this.requiresUpdateProfile = passenger.requiresUpdateProfile ?? null;
    this.requiresWheelchair = passenger.requiresWheelchair ?? false;
    this.stateCode = passenger.stateCode ?? null;
    this.countryCode = passenger.countryCode ?? null;
    this.restrictionsHabanaId = passenger.restrictionsHabanaId ?? null;
    this.phones = toPhones(passenger);
    // A given collection is shared with the input, not copied. A missing one gets a new object for
    // each passenger.
    this.ancillaries = passenger.ancillaries ?? { collection: [] };
    this.segmentChoices = passenger.segmentChoices ?? { collection: [] };
    this.newsletterRegistration = passenger.newsletter ?? false;
  }
}
