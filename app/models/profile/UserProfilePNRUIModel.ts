/*
 * Represents the trips listed in a member's profile as reservations, so that code written for
 * `Reservation` and `ReservationList` can work with them. A trip record is turned into a model
 * with defaults for missing values, and the list model converts the records it is given while
 * keeping trips that are models already. Members that a profile trip has no data for return
 * undefined. The list also remembers whether it was built from a real list or from nothing.
 */
import type { Dayjs } from 'dayjs';

import { toDate } from '#/config/dates/dateLibrary';
import type { CashPayment } from '#/models/booking/paymentSummary';
import { BookedLegCollectionUIModel } from '#/models/trips/BookedLegCollectionUIModel';
import type { BookedLegRecord } from '#/models/trips/BookedLegUIModel';
import type { Hold } from '#/models/trips/onHold';
import { Reservation } from '#/models/trips/Reservation';
import { ReservationList } from '#/models/trips/ReservationList';

import { toItems } from './toItems';

/**
 * Plain data of one trip. `Hold` supplies the hold fields that the constructor copies:
 * `hoursToExpire`, `hoursReadAt` and `cashPayment`.
 */
export interface ProfileTripRecord extends Hold {
  store?: string | null;
  pnrStatus?: string;
  pnrCode?: string;
  lastName?: string | null;
  legs?: readonly BookedLegRecord[] | null;
  tripType?: string;
  market?: string;
  hasDelete?: boolean | string;
  updatedTime?: Dayjs | string | null;
  passengerNumbers?: number | string;
  creationDate?: string;
}

export class UserProfilePNRUIModel extends Reservation {
  readonly store: string | null;
  /** Hours until an unpaid reservation expires, counted from `hoursReadAt`. */
  readonly hoursToExpire: number | null;
  /**
   * Belongs to `hoursToExpire`: without this reading time, the hours left cannot be related to the
   * present. Copy both together.
   */
  readonly hoursReadAt?: number;
  readonly cashPayment?: CashPayment;
  readonly pnrStatus: string;
  readonly pnrCode: string;
  /** Same as `pnrCode`, under the name that the profile screens use. */
  readonly reservationCode: string;
  readonly lastName: string | null;
  readonly legs: BookedLegCollectionUIModel;
  readonly tripType: string;
  /** "TRANSBORDER", "DOMESTIC" or "INTERNATIONAL". */
  readonly market: string;
  readonly hasDelete: boolean | string;
  readonly updatedTime?: Dayjs;
  readonly passengerNumbers: number | string;
  readonly creationDate: string;

  constructor(trip: ProfileTripRecord) {
    super();
    this.store = trip.store ?? null;
    this.hoursToExpire = trip.hoursToExpire ?? null;
    this.hoursReadAt = trip.hoursReadAt;
    this.cashPayment = trip.cashPayment;
    this.pnrStatus = trip.pnrStatus ?? '';
    this.pnrCode = trip.pnrCode ?? '';
    // Has to follow the assignment of `pnrCode`, because it reads the field and not the record.
    // Both are '' if the record has no code.
    this.reservationCode = this.pnrCode;
    // Null is kept, because `lacksLastName` treats it differently from ''. An undefined name
    // becomes '' and therefore counts as lacking.
    this.lastName = trip.lastName === undefined ? '' : trip.lastName;
    this.legs = new BookedLegCollectionUIModel(trip.legs);
    this.tripType = trip.tripType ?? '';
    this.market = trip.market ?? '';
    // `??` keeps a false flag as it is. Just null and undefined become ''.
    this.hasDelete = trip.hasDelete ?? '';
    // `||` turns null and '' into undefined before the call, so `toDate` does not have to deal
    // with an empty text.
    this.updatedTime = toDate(trip.updatedTime || undefined);
    this.passengerNumbers = trip.passengerNumbers ?? '';
    this.creationDate = trip.creationDate ?? '';
  }

  /** Same as `legs`, under the name that the API uses. */
  get bookedLegCollection(): BookedLegCollectionUIModel {
    return this.legs;
  }

  /**
   * A trip in the profile carries no carts. Callers that handle any kind of reservation must
   * expect undefined here and from the two methods below.
   */
  get carts(): undefined {
    return undefined;
  }

  getPrimaryTravelerLastName(): undefined {
    return undefined;
  }

  getCartForLeg(_legCode: string): undefined {
    return undefined;
  }

  /**
   * Returns the count as it came in the record, which may be a number or a text, or '' if there
   * was none. Convert it before calculating with it.
   */
  getNumberOfPassengers(): number | string {
    return this.passengerNumbers;
  }
}

export class UserProfileMyTripsUIModel extends ReservationList<UserProfilePNRUIModel> {
  /** True if the response had no list. It then does not say that trips were removed. */
  readonly isMissing: boolean;

  constructor(trips?: readonly (ProfileTripRecord | UserProfilePNRUIModel)[] | null) {
    // Trips that are models already are reused, not copied, so a list can be rebuilt from a mix of
    // old models and new records without losing the identity of the old ones.
    super(
      toItems(trips, (trip) =>
        trip instanceof UserProfilePNRUIModel ? trip : new UserProfilePNRUIModel(trip),
      ),
    );
    // An empty array is truthy, so `[]` gives false: the member has no trips. Null or undefined
    // gives true: nothing is known about them.
    this.isMissing = !trips;
  }

  get items(): readonly UserProfilePNRUIModel[] {
    return this._pnrCollection;
  }

  /** In a profile, trips can have no name (null). Only an empty one is replaced. */
  protected override lacksLastName({ lastName }: UserProfilePNRUIModel): boolean {
    return lastName === '';
  }
}
