/*
 * Builds the tree of models that stands for a member's profile. The root takes a plain
 * `ProfileRecord` and hands each part to its own class, which fills in defaults or wraps lists, so
 * that the nested models exist even for an empty profile. Simple values of the root and the
 * account are copied unchanged and may be undefined. The record types describe the input, the
 * classes the result, and the scalar interfaces what both have in common.
 */
import { createRecordClass } from '#/models/base/ComposableImmutable';

import {
  UserProfileCreditCardCollectionUIModel,
  UserProfileGiftCardCollectionUIModel,
  type CreditCardRecord,
  type GiftCardRecord,
} from './savedCards';
import { toItems } from './toItems';
import {
  UserProfilePassengerUIModel,
  UserProfileTravelerCollectionUIModel,
  type PassengerRecord,
} from './UserProfilePassengerUIModel';
import {
  UserProfileMyTripsUIModel,
  type ProfileTripRecord,
  type UserProfilePNRUIModel,
} from './UserProfilePNRUIModel';

/**
 * This one object supplies both the field types of the record and the base class of the model. The
 * values are widened to `number` and `boolean`, so other values are allowed.
 */
const BENEFIT = { extraBagagesNumber: 0, freeDAZaviSeat: false };
export type ProfileBenefitRecord = Partial<typeof BENEFIT>;
export class UserProfileBenefitUIModel extends createRecordClass(BENEFIT) {}

/**
 * Wraps the list in `items` and accepts null or undefined, so the account model can pass its data
 * on without a check.
 */
export class UserProfileBenefitCollectionUIModel {
  readonly items: readonly UserProfileBenefitUIModel[];

  constructor(benefits?: readonly ProfileBenefitRecord[] | null) {
    this.items = toItems(benefits, (benefit) => new UserProfileBenefitUIModel(benefit));
  }
}

/**
 * Same pattern as the benefits: a field added here becomes part of the record type and of the
 * class, but the transformer has to name it as well.
 */
const COBRAND_CARD = { code: '', name: '' };
export type CobrandCardRecord = Partial<typeof COBRAND_CARD>;
export class UserProfileCobrandCardUIModel extends createRecordClass(COBRAND_CARD) {}

export class UserProfileCobrandCardCollection {
  readonly items: readonly UserProfileCobrandCardUIModel[];

  constructor(cards?: readonly CobrandCardRecord[] | null) {
    this.items = toItems(cards, (card) => new UserProfileCobrandCardUIModel(card));
  }
}

/**
 * Values with the same type in the record and in the model. The two lists are kept apart because
 * the model holds them as collection classes.
 */
interface AccountScalars {
  balance?: number;
  /** Name of the tier in the API, such as "Oro". */
  tier?: string;
  tierExpirationDate?: string;
  nextTier?: string;
  pointsToNextTier?: number;
  qualificablePoints?: number;
}

export interface AccountRecord extends AccountScalars {
  benefits?: readonly ProfileBenefitRecord[] | null;
  cobrandCardCollection?: readonly CobrandCardRecord[] | null;
}

/**
 * All fields of `AccountScalars` are optional, so `implements` does not complain if one is missing
 * here. Add a new one to the class and to the constructor by hand.
 */
export class UserProfileAccountUIModel implements AccountScalars {
  readonly balance?: number;
  readonly tier?: string;
  readonly tierExpirationDate?: string;
  readonly nextTier?: string;
  readonly pointsToNextTier?: number;
  readonly qualificablePoints?: number;
  readonly benefits: UserProfileBenefitCollectionUIModel;
  readonly cobrandCardCollection: UserProfileCobrandCardCollection;

  constructor(account: AccountRecord = {}) {
    // No default is set, so an unknown balance stays undefined and can be told from a balance of
    // 0.
    this.balance = account.balance;
    this.tier = account.tier;
    this.tierExpirationDate = account.tierExpirationDate;
    this.nextTier = account.nextTier;
    this.pointsToNextTier = account.pointsToNextTier;
    this.qualificablePoints = account.qualificablePoints;
    this.benefits = new UserProfileBenefitCollectionUIModel(account.benefits);
    this.cobrandCardCollection = new UserProfileCobrandCardCollection(
      account.cobrandCardCollection,
    );
  }
}

export interface VouchersInfoRecord {
  vouchersNum?: number;
  expiryDate?: string;
}
/**
 * Both fields are undefined if the member has no voucher data. The model itself exists in that
 * case too.
 */
export class UserProfileVouchersInfoUIModel implements VouchersInfoRecord {
  readonly vouchersNum?: number;
  readonly expiryDate?: string;

  /**
   * The default covers undefined alone, and taking null apart would throw. The profile model
   * therefore passes `profile.vouchersInfo ?? {}`.
   */
  constructor({ vouchersNum, expiryDate }: VouchersInfoRecord = {}) {
    this.vouchersNum = vouchersNum;
    this.expiryDate = expiryDate;
  }
}

export interface SettingsRecord {
  favoriteStoreFront?: string;
  favoriteDepartureAirport?: string;
}
/** Leaves out the password, which the API sends with the settings. */
export class UserProfileSettingsUIModel implements SettingsRecord {
  readonly favoriteStoreFront?: string;
  readonly favoriteDepartureAirport?: string;

  /**
   * Picks the two fields by name, so other properties of the object passed in do not reach the
   * model. As with the vouchers, null has to be replaced by the caller.
   */
  constructor({ favoriteStoreFront, favoriteDepartureAirport }: SettingsRecord = {}) {
    this.favoriteStoreFront = favoriteStoreFront;
    this.favoriteDepartureAirport = favoriteDepartureAirport;
  }
}

/** The member's consents. The status "N" marks a consent that is still missing. */
export interface ConsentsRecord {
  _collection?: { code?: string; status?: string }[];
}

/**
 * Values that the profile model takes over without wrapping them. They are optional, so the
 * compiler does not notice if the class lacks one.
 */
interface ProfileScalars {
  ffNumber?: number | string;
  sfSubscription?: unknown;
  corporateProgram?: { corporateNumber?: string };
  emailVerified?: boolean;
  consents?: ConsentsRecord;
}

/**
 * Input for the profile model. The parts may be undefined or null, and both lead to an empty
 * model.
 */
export interface ProfileRecord extends ProfileScalars {
  vouchersInfo?: VouchersInfoRecord | null;
  passengerData?: PassengerRecord | null;
  account?: AccountRecord | null;
  personalCreditCards?: readonly CreditCardRecord[] | null;
  uatpCreditCards?: readonly GiftCardRecord[] | null;
  travelers?: readonly PassengerRecord[] | null;
  settings?: SettingsRecord | null;
  /**
   * Accepts finished trip models beside plain records, so a profile can be rebuilt with trips that
   * were already created. The trip list reuses those instances.
   */
  myTrips?: readonly (ProfileTripRecord | UserProfilePNRUIModel)[] | null;
}

export class UserProfileUIModel implements ProfileScalars {
  readonly ffNumber?: number | string;
  readonly sfSubscription?: unknown;
  readonly vouchersInfo: UserProfileVouchersInfoUIModel;
  readonly passengerData: UserProfilePassengerUIModel;
  readonly account: UserProfileAccountUIModel;
  readonly personalCreditCards: UserProfileCreditCardCollectionUIModel;
  readonly uatpCreditCards: UserProfileGiftCardCollectionUIModel;
  readonly travelers: UserProfileTravelerCollectionUIModel;
  readonly settings: UserProfileSettingsUIModel;
  readonly corporateProgram?: { corporateNumber?: string };
  readonly myTrips: UserProfileMyTripsUIModel;
  readonly emailVerified?: boolean;
  readonly consents?: ConsentsRecord;

  /**
   * `new UserProfileUIModel()` gives a complete but empty profile: names are '', scalars are
   * undefined and `myTrips.isMissing` is true. Having a profile object is therefore no proof that
   * one was loaded.
   */
  constructor(profile: ProfileRecord = {}) {
    this.ffNumber = profile.ffNumber;
    this.sfSubscription = profile.sfSubscription;
    // Null is replaced here because the default parameters of the nested classes react to
    // undefined alone. The list classes below take null themselves.
    this.vouchersInfo = new UserProfileVouchersInfoUIModel(profile.vouchersInfo ?? {});
    this.passengerData = new UserProfilePassengerUIModel(profile.passengerData ?? {});
    this.account = new UserProfileAccountUIModel(profile.account ?? {});
    this.personalCreditCards = new UserProfileCreditCardCollectionUIModel(
      profile.personalCreditCards,
    );
    this.uatpCreditCards = new UserProfileGiftCardCollectionUIModel(profile.uatpCreditCards);
    this.travelers = new UserProfileTravelerCollectionUIModel(profile.travelers);
    this.settings = new UserProfileSettingsUIModel(profile.settings ?? {});
    // Assigned without a copy, as are the consents, so the model shares these objects with the
    // record. Changing them in one place changes both.
    this.corporateProgram = profile.corporateProgram;
    // Passed on without `?? []`, which would turn a missing list into an empty one and make
    // `isMissing` false.
    this.myTrips = new UserProfileMyTripsUIModel(profile.myTrips);
    this.emailVerified = profile.emailVerified;
    this.consents = profile.consents;
  }
}
