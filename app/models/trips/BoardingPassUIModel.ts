import { SeatCharacteristicTypes } from '#/models/cart/seatClasses';

import { createPlainModelClass } from './createPlainModelClass';
import { SegmentStatusUIModel, type SegmentStatusRecord } from './SegmentStatusUIModel';

interface PassSeatFields {
  seatCode?: string;
  seatCharacteristics?: string[];
  sectionCode?: string;
}

interface BoardingPassSeat extends PassSeatFields {
  isAisleSeat: boolean;
  isExitRowSeat: boolean;
  isWindowSeat: boolean;
  isNonRecliningSeat: boolean;
}

/** The large fields of a pass, in Base64. They are loaded separately after the app has started. */
export interface PassDocuments {
  mobileBoardingPass?: string;
  barcodeImage?: string;
  qrCodeImage?: string;
}

interface PassFields extends PassDocuments {
  appleWalletPass?: string;
  /** Form-encoded barcode content for Google Wallet. */
  googleWalletPass?: string;
  classOfService?: string;
  controlCode?: string;
  zone?: string;
  ticketNumber?: string;
  firstName?: string;
  lastName?: string;
  isSkyPriority?: boolean;
  isTSAPre?: boolean;
  selectee?: boolean;
  frequentFlyerNumber?: string;
  frequentFlyerAirline?: string;
}

export interface BoardingPassRecord extends PassFields {
  seat?: PassSeatFields;
  segmentStatus?: SegmentStatusRecord;
}

interface PassModelFields extends PassFields {
  seat: BoardingPassSeat;
  segmentStatus?: SegmentStatusUIModel;
}

export class BoardingPassUIModel extends createPlainModelClass<PassModelFields>() {
  constructor({ seat, segmentStatus, ...fields }: BoardingPassRecord) {
    super({
      ...fields,
      seat: describeSeat(seat),
      ...(segmentStatus && { segmentStatus: new SegmentStatusUIModel(segmentStatus) }),
    });
  }

  getFrequentFlyerNumber(): string | null {
    return this.frequentFlyerAirline && this.frequentFlyerNumber
      ? `${this.frequentFlyerAirline} ${this.frequentFlyerNumber}`
      : null;
  }

  getTravelerName(): string {
    return `${this.firstName} ${this.lastName}`;
  }

  /** Standby travelers have no seat code, or only letters. */
  hasSeat(): boolean {
    return /^\d+[A-Z]$/.test(this.seat.seatCode ?? '');
  }

  /** Airlines write INF in place of an infant's seat code. */
  isOnLap(): boolean {
    return this.seat.seatCode === 'INF';
  }

  getSeatLabel() {
    const seatLabelCopyID = getSeatLabelKey(this.seat);
    return { seatLabelCopyID, seatLabelCopyAltID: `ALT_LANGUAGE_${seatLabelCopyID}` as const };
  }

  getArrivalAirport(): string | null {
    return this.segmentStatus?.segment.arrivalAirport ?? null;
  }
}

function describeSeat(seat: PassSeatFields = {}): BoardingPassSeat {
  const has = (code: string) => seat.seatCharacteristics?.includes(code) ?? false;
  return {
    ...seat,
    isAisleSeat: has(SeatCharacteristicTypes.A),
    isExitRowSeat: has(SeatCharacteristicTypes.EXIT_ROW),
    isWindowSeat: has(SeatCharacteristicTypes.W),
    isNonRecliningSeat: has(SeatCharacteristicTypes.DO_NOT_RECLINE),
  };
}

function getSeatLabelKey({ isExitRowSeat, isAisleSeat, isWindowSeat }: BoardingPassSeat) {
  if (isExitRowSeat) return 'EXIT_ROW';
  if (isAisleSeat) return 'AISLE_SEAT';
  return isWindowSeat ? 'WINDOW_SEAT' : 'SEAT';
}
