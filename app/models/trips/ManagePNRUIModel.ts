import type { CashPayment } from '#/models/booking/paymentSummary';
import { CartPNR, type CartPNRRecord } from '#/models/cart/CartPNR';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';

import type { HoldFares } from './holdFares';
import { BookedLegCollectionUIModel } from './BookedLegCollectionUIModel';
import type { BookedLegRecord, BookedLegUIModel } from './BookedLegUIModel';
import type { BookedSegmentCollectionUIModel } from './BookedSegmentCollectionUIModel';
import { LEG_CHECKIN_STATUS } from './legCheckinStatus';
import { MANAGE_STATUS } from './manageStatus';
import type { Hold } from './onHold';
import type { Clid } from './PNRUIModel';
import type { SegmentUIModel } from './SegmentUIModel';

export interface ManagePNRRecord extends Hold {
  cart?: CartPNR | CartPNRRecord;
  cartWithoutChanges?: CartPNR;
  pricePerPassengerTypeMap?: HoldFares | null;
  legs?: readonly BookedLegRecord[];
  pnrCode?: string;
  reservationStatus?: string;
  flightItineraryType?: string;
  checkinStatus?: string;
  clid?: Clid | null;
}

export class ManagePNRUIModel {
  readonly cart: CartPNR;
  readonly cartWithoutChanges?: CartPNR;
  readonly pricePerPassengerTypeMap: HoldFares | null;
  readonly legs: BookedLegCollectionUIModel;
  readonly pnrCode: string;
  readonly reservationStatus?: string;
  readonly hoursToExpire: number | null;
  readonly hoursReadAt?: number;
  readonly cashPayment?: CashPayment;
  readonly flightItineraryType?: string;
  readonly checkinStatus: string;
  readonly clid: Clid | null;

  constructor(record: ManagePNRRecord = {}) {
    this.cart =
      record.cart instanceof CartPNR
        ? record.cart
        : CartPNR.create({ type: OPERATION_TYPES.MANAGE, ...record.cart });
    this.cartWithoutChanges = record.cartWithoutChanges;
    this.pricePerPassengerTypeMap = record.pricePerPassengerTypeMap ?? null;
    this.legs = new BookedLegCollectionUIModel(record.legs);
    this.pnrCode = record.pnrCode ?? '';
    this.reservationStatus = record.reservationStatus;
    this.hoursToExpire = record.hoursToExpire ?? null;
    this.hoursReadAt = record.hoursReadAt;
    this.cashPayment = record.cashPayment;
    this.flightItineraryType = record.flightItineraryType;
    this.checkinStatus = record.checkinStatus ?? '';
    this.clid = record.clid ?? null;
  }

  getLegArray(): BookedSegmentCollectionUIModel[] {
    return this.getLegModelArray().map((leg) => leg.segmentCollection);
  }

  getLegModelArray(): BookedLegUIModel[] {
    return this.legs._legCollection;
  }

  getDestinationAirportCode(): string {
    return this.getLegModelArray()[0]?.arrivalAirportCode ?? '';
  }

  getLegByCode(legCode: string): BookedLegUIModel | undefined {
    return this.legs.getLegByCode(legCode);
  }

  getNumberOfSegmentsPerLeg(): Record<number, number> {
    return this.legs.getNumberOfSegmentsPerLeg();
  }

  getSegmentCodesForAllLegs(): string[] {
    return this.legs.getSegmentCodesForAllLegs();
  }

  getSegmentsForAllLegs(): SegmentUIModel[] {
    return this.getLegModelArray().flatMap((leg) => leg.segments);
  }

  getPrimaryTravelerLastName() {
    return this.cart.getPrimaryTravelerLastName();
  }

  isReservationCheckInStatusOpen(): boolean {
    return this.getLegModelArray().some((leg) => leg.checkinStatus !== LEG_CHECKIN_STATUS.CLOSED);
  }

  isReservationManageStatusOpen(): boolean {
    return this.getLegModelArray().some((leg) => leg.manageStatus === MANAGE_STATUS.OPEN);
  }

  isReservationPartFlown(): boolean {
    return this.getLegModelArray().some((leg) => leg.manageStatus === MANAGE_STATUS.CLOSED);
  }

  isReservationOnHold(): boolean {
    return this.reservationStatus === MANAGE_STATUS.ON_HOLD;
  }
}
