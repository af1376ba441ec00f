import type { Dayjs } from 'dayjs';

import { toDate } from '#/config/dates/dateLibrary';
import type { CashPayment } from '#/models/booking/paymentSummary';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR, CartPNRRecord } from '#/models/cart/CartPNR';
import { getFormTravelers } from '#/models/cart/BookedInfantUIModel';

import type { HoldFares } from './holdFares';
import { foldAccents } from './accentFolding';
import { BookedLegCollectionUIModel } from './BookedLegCollectionUIModel';
import type { BookedLegRecord } from './BookedLegUIModel';
import { CartPNRCollectionUIModel } from './CartPNRCollectionUIModel';
import { MANAGE_STATUS } from './manageStatus';
import { type Hold, normalizeReservationStatus } from './onHold';
import { Reservation } from './Reservation';

/** How a company that travels is greeted. */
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

/** What a company's contract gives its travellers. */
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

/** A passenger of the light look-up. */
export interface LightPassenger {
  checkinStatusPerLegs?: { segmentCode?: string; checkinStatus?: string }[];
}

interface PNRFields extends Hold {
  reservationStatus?: string;
  isPnrLight?: boolean;
  isCalledManage?: boolean;
  isCalledCheckin?: boolean;
  owner?: string;
  addedAs?: string;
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

/** What a reservation is built from: an answer of the airline or its stored form. */
export interface PNRRecord extends PNRFields {
  pnrCode?: string;
  lastName?: string | null;
  manageStatus?: string;
  creationDate?: string | Dayjs | null;
  updatedTime?: string | Dayjs | null;
  carts?: readonly (CartPNR | CartPNRRecord)[] | null;
  legs?: readonly BookedLegRecord[] | null;
}

/** A reservation as check-in answers it and as the list of trips keeps it. */
export class PNRUIModel extends Reservation {
  readonly pnrCode: string;
  /** "PAID" or none, or how the booking is held until it is paid. */
  readonly reservationStatus?: string;
  /** How long a booking that is not paid yet is held. */
  readonly hoursToExpire: number | null;
  /** When the airline told those hours: they run on while the phone has no network. */
  readonly hoursReadAt?: number;
  readonly cashPayment?: CashPayment;
  /** Built from the light look-up, which knows no carts. */
  readonly isPnrLight: boolean;
  /** Whether a look-up of manage booking or of check-in refreshed it. */
  readonly isCalledManage: boolean;
  readonly isCalledCheckin: boolean;
  /**
   * The number of the member who has booked, added or listed the trip. It waits here for them, and goes when another
   * member comes. A guest's has none, and stays.
   */
  readonly owner?: string;
  /** The last name with which somebody has added the trip here: their own, as a rule. */
  readonly addedAs?: string;
  /** The member's list had the trip when it was read last. */
  readonly isOnMemberList: boolean;
  readonly passengers: LightPassenger[] | null;
  readonly passengerNumbers: number | null;
  readonly bookedBeforeNewFareFamilies?: boolean;
  readonly creationDate: Dayjs;
  readonly carts: CartPNRCollectionUIModel;
  readonly legs: BookedLegCollectionUIModel;
  /** The last name of the primary traveller, without accents. */
  readonly lastName: string | null;
  /** When the data was refreshed last; absent when that has to be done again. */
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
    this.reservationStatus = normalizeReservationStatus(record.reservationStatus);
    this.hoursToExpire = record.hoursToExpire ?? null;
    this.hoursReadAt = record.hoursReadAt;
    this.cashPayment = record.cashPayment;
    this.isPnrLight = record.isPnrLight ?? false;
    this.isCalledManage = record.isCalledManage ?? false;
    this.isCalledCheckin = record.isCalledCheckin ?? record.manageStatus !== MANAGE_STATUS.OPEN;
    this.owner = record.owner;
    this.addedAs = record.addedAs;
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

  /** The codes of the special services of each of the travellers; none where those of one are not known. */
  getSsrCodes(
    travelers: readonly BookedTraveler[] = this.carts.getAllCarts()[0]?.travelerInfo.toArray() ??
      [],
  ): (readonly string[])[] {
    const codes = travelers.map(({ ssrRemarks }) => ssrRemarks?.ssrCodes);
    return codes.every((list) => list !== undefined) ? codes : [];
  }

  getPrimaryTravelerLastName() {
    return this.carts.getPrimaryTravelerLastName();
  }

  getCartForLeg(legCode: string): CartPNR | undefined {
    return this.carts.getCartByLegCode(legCode);
  }

  /** Everybody of the booking; nobody before a cart is here. */
  getTravelers(): BookedTraveler[] {
    return this.carts.getAllCarts()[0]?.getAllTravelers().toArray() ?? [];
  }

  /** The travellers with their infants; without a cart as many as a summary tells, if any. */
  getNumberOfPassengers(): number | null {
    const cart = this.carts.getAllCarts()[0];
    if (!cart) return this.passengerNumbers;
    return getFormTravelers(cart.getAllTravelers().toArray()).length;
  }
}

function findLastName(carts: CartPNRCollectionUIModel, given: string | null = null): string | null {
  // The carts of those who are checked in may come without travellers.
  const lastName = carts.getPrimaryTravelerLastName() ?? given;
  return lastName ? foldAccents(lastName) : lastName;
}
