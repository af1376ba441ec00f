import type { Dayjs } from 'dayjs';

import { toDate } from '#/config/dates/dateLibrary';
import type { CashPayment } from '#/models/booking/paymentSummary';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR, CartPNRRecord } from '#/models/cart/CartPNR';
import { getFormTravelers } from '#/models/cart/BookedInfantUIModel';

import type { HoldFares } from './holdFares';
import { foldAccents, isSameName } from './accentFolding';
import { BookedLegCollectionUIModel } from './BookedLegCollectionUIModel';
import type { BookedLegRecord } from './BookedLegUIModel';
import { CartPNRCollectionUIModel } from './CartPNRCollectionUIModel';
import { MANAGE_STATUS } from './manageStatus';
import type { Hold } from './onHold';
import { Reservation } from './Reservation';

export interface CorporateRecognition {
  spid?: string;
  corporateMessage?: string;
  logo?: string;
  companyName?: string;
  preferredSeat?: unknown;
  b2b2Messaging?: string;
  b2b2Cobranding?: string;
  b2b2Generic?: string;
  b2b2CompanyName?: string;
}

/** Benefits and texts from the contract of the travelers' company. */
export interface Clid {
  applyCorporateBenefit?: boolean;
  companyCode?: string;
  companyNumber?: string;
  isPreferentBag?: boolean;
  message?: string;
  b2BMessage?: string;
  b2BCompanyBrand?: string;
  b2BGenericMessage?: string;
  b2bCompanyName?: string;
}

export interface LightPassenger {
  checkinStatusPerLegs?: { segmentCode?: string; checkinStatus?: string }[];
}

/** What only this device knows. `mergeReservation` says what a response does to each field. */
export interface DeviceFields {
  owner?: string;
  addedAs?: string;
  rejectedLastName?: string;
}

interface PNRFields extends Hold, DeviceFields {
  reservationStatus?: string;
  isPnrLight?: boolean;
  isCalledManage?: boolean;
  isCalledCheckin?: boolean;
  isOnMemberList?: boolean;
  passengers?: LightPassenger[] | null;
  passengerNumbers?: number | null;
  bookedBeforeNewFareFamilies?: boolean;
  tsaRequired?: boolean;
  flightItineraryType?: string;
  corporateRecognition?: CorporateRecognition | null;
  clid?: Clid | null;
  autoCheckin?: boolean;
  autoCheckInBoardingPass?: unknown;
  boardingPassGeneration?: unknown;
  pricePerPassengerTypeMap?: HoldFares | null;
  osiStaffPs2Sa2?: boolean;
}

export interface PNRRecord extends PNRFields {
  pnrCode?: string;
  lastName?: string | null;
  manageStatus?: string;
  creationDate?: string | Dayjs | null;
  updatedTime?: string | Dayjs | null;
  carts?: readonly (CartPNR | CartPNRRecord)[] | null;
  legs?: readonly BookedLegRecord[] | null;
}

export class PNRUIModel extends Reservation {
  readonly pnrCode: string;
  /** "PAID" or undefined if the booking is paid. Any other value means that it is on hold. */
  readonly reservationStatus?: string;
  readonly hoursToExpire: number | null;
  /**
   * When the server sent `hoursToExpire`, in milliseconds. The hold also runs out while the device
   * is offline.
   */
  readonly hoursReadAt?: number;
  readonly cashPayment?: CashPayment;
  /** True if the data comes from the light look-up, which returns no carts. */
  readonly isPnrLight: boolean;
  /** True if manage booking has returned the full trip. */
  readonly isCalledManage: boolean;
  /** True if check-in has returned the full trip. */
  readonly isCalledCheckin: boolean;
  /**
   * Number of the member who has booked or added the trip, or has it on their list. The trip stays
   * on the device after that member signs out, and is removed when another member signs in. A
   * guest's trip has no owner and stays.
   */
  readonly owner?: string;
  /** The last name with which the user has added the trip, usually their own. */
  readonly addedAs?: string;
  /** The last name under which the airline no longer finds the trip. */
  readonly rejectedLastName?: string;
  readonly isOnMemberList: boolean;
  readonly passengers: LightPassenger[] | null;
  readonly passengerNumbers: number | null;
  readonly bookedBeforeNewFareFamilies?: boolean;
  readonly creationDate: Dayjs;
  readonly carts: CartPNRCollectionUIModel;
  readonly legs: BookedLegCollectionUIModel;
  readonly lastName: string | null;
  /** When the data was last refreshed. Undefined if it needs a refresh. */
  readonly updatedTime?: Dayjs;
  readonly tsaRequired: boolean;
  readonly flightItineraryType?: string;
  readonly corporateRecognition: CorporateRecognition | null;
  readonly clid: Clid | null;
  readonly autoCheckin: boolean;
  readonly autoCheckInBoardingPass: unknown;
  readonly boardingPassGeneration: unknown;
  readonly pricePerPassengerTypeMap: HoldFares | null;
  readonly osiStaffPs2Sa2?: boolean;

  constructor(record: PNRRecord = {}) {
    super();
    this.pnrCode = record.pnrCode ?? '';
    this.reservationStatus = record.reservationStatus;
    this.hoursToExpire = record.hoursToExpire ?? null;
    this.hoursReadAt = record.hoursReadAt;
    this.cashPayment = record.cashPayment;
    this.isPnrLight = record.isPnrLight ?? false;
    this.isCalledManage = record.isCalledManage ?? false;
    this.isCalledCheckin = record.isCalledCheckin ?? record.manageStatus !== MANAGE_STATUS.OPEN;
    this.owner = record.owner;
    this.addedAs = record.addedAs;
    this.rejectedLastName = record.rejectedLastName;
    this.isOnMemberList = record.isOnMemberList ?? false;
    this.passengers = record.passengers ?? null;
    this.passengerNumbers = record.passengerNumbers ?? null;
    this.bookedBeforeNewFareFamilies = record.bookedBeforeNewFareFamilies;
    this.creationDate = toDate(record.creationDate);
    this.carts = new CartPNRCollectionUIModel(record.carts);
    this.legs = new BookedLegCollectionUIModel(record.legs);
    this.lastName = findLastName(this.carts, record.lastName);
    this.updatedTime = toDate(record.updatedTime || undefined);
    this.tsaRequired = record.tsaRequired ?? false;
    this.flightItineraryType = record.flightItineraryType;
    this.corporateRecognition = record.corporateRecognition ?? null;
    this.clid = record.clid ?? null;
    this.autoCheckin = record.autoCheckin ?? false;
    this.autoCheckInBoardingPass = record.autoCheckInBoardingPass ?? null;
    this.boardingPassGeneration = record.boardingPassGeneration ?? null;
    this.pricePerPassengerTypeMap = record.pricePerPassengerTypeMap ?? null;
    this.osiStaffPs2Sa2 = record.osiStaffPs2Sa2;
  }

  /**
   * Returns the special service codes of each traveler, or an empty list if those of one traveler
   * are unknown.
   */
  getSsrCodes(
    travelers: readonly BookedTraveler[] = this.carts.getAllCarts()[0]?.travelerInfo.toArray() ??
      [],
  ): (readonly string[])[] {
    const codes = travelers.map(({ ssrRemarks }) => ssrRemarks?.ssrCodes);
    return codes.every((list) => list !== undefined) ? codes : [];
  }

  /** True until the user enters the name that the airline has now. */
  needsLastName(): boolean {
    return this.rejectedLastName !== undefined && isSameName(this.rejectedLastName, this.lastName);
  }

  getPrimaryTravelerLastName() {
    return this.carts.getPrimaryTravelerLastName();
  }

  getCartForLeg(legCode: string): CartPNR | undefined {
    return this.carts.getCartByLegCode(legCode);
  }

  getTravelers(): BookedTraveler[] {
    return this.carts.getAllCarts()[0]?.getAllTravelers().toArray() ?? [];
  }

  /**
   * Includes infants. Without a cart, returns the number from the trip's summary, if there is one.
   */
  getNumberOfPassengers(): number | null {
    const cart = this.carts.getAllCarts()[0];
    if (!cart) return this.passengerNumbers;
    return getFormTravelers(cart.getAllTravelers().toArray()).length;
  }
}

function findLastName(
  carts: CartPNRCollectionUIModel,
  fallback: string | null = null,
): string | null {
  // Once all travelers are checked in, the server may send carts without travelers.
  const lastName = carts.getPrimaryTravelerLastName() ?? fallback;
  return lastName ? foldAccents(lastName) : lastName;
}
