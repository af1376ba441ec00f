import {
  type BookingPhone,
  type ContactDetails,
  getPhonesCollection,
} from '#/models/booking/phones';
import type { SegmentChoiceUIModel } from '#/models/booking/SegmentChoiceUIModel';
import type { TravelerAncillaryUIModel } from '#/models/booking/TravelerAncillaryUIModel';
import { getPaxType } from '#/models/cart/modelUtils';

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
  restrictionsHabanaId?: number | null;
  phone?: BookingPhone | null;
  phones?: { readonly collection: readonly BookingPhone[] } | null;
  contactDetails?: ContactDetails | null;
  ancillaries?: { collection: TravelerAncillaryUIModel[] };
  segmentChoices?: { collection: SegmentChoiceUIModel[] };
  newsletter?: boolean;
  newsletterRegistration?: boolean | null;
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
  readonly paxType: string;
  readonly ktn: string | null;
  readonly redressNumber: string | null;
  readonly frequentFlyerNumber: string | null;
  readonly frequentFlyerProgram: string | null;
  readonly corporateFrequentFlyerNumber: string | null;
  readonly requiresUpdateProfile: boolean | null;
  readonly requiresWheelchair: boolean;
  readonly stateCode: string | null;
  readonly countryCode: string | null;
  readonly restrictionsHabanaId: number | null;
  readonly phones: { readonly collection: readonly BookingPhone[] };
  readonly ancillaries: { collection: TravelerAncillaryUIModel[] };
  readonly segmentChoices: { collection: SegmentChoiceUIModel[] };
  readonly newsletterRegistration: boolean;

  constructor(passenger: BookingPassenger = {}) {
    this.firstName = passenger.firstName ?? null;
    this.middleName = passenger.middleName ?? null;
    this.lastName = passenger.lastName ?? null;
    this.nickname = passenger.nickname ?? null;
    this.email = passenger.email ?? null;
    this.gender = passenger.gender ?? null;
    this.id = passenger.id ?? null;
    this.dateOfBirth = passenger.dateOfBirth ?? null;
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
    // One that is stored again brings its phones with it.
    this.phones =
      (!passenger.phone && passenger.phones) ||
      getPhonesCollection(passenger.phone, passenger.contactDetails);
    this.ancillaries = passenger.ancillaries ?? { collection: [] };
    this.segmentChoices = passenger.segmentChoices ?? { collection: [] };
    this.newsletterRegistration = passenger.newsletter ?? passenger.newsletterRegistration ?? false;
  }
}
