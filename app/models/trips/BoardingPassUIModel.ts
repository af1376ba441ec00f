import { SeatCharacteristicTypes } from '#/models/cart/seatClasses';

import { createPlainModelClass } from './createPlainModelClass';
import { SegmentStatusUIModel, type SegmentStatusRecord } from './SegmentStatusUIModel';

interface PassSeatFields {
  seatCode?: string;
  seatCharacteristics?: string[];
  sectionCode?: string;
}

/** The seat with what its label and notes ask for. */
interface BoardingPassSeat extends PassSeatFields {
  isAisleSeat: boolean;
  isExitRowSeat: boolean;
  isWindowSeat: boolean;
  isNonRecliningSeat: boolean;
}

/** What makes a pass large, all in Base64. For a moment after a start a pass lacks them. */
export interface PassDocuments {
  /** The pass as a PDF. */
  mobileBoardingPass?: string;
  barcodeImage?: string;
  qrCodeImage?: string;
}

interface PassFields extends PassDocuments {
  /** Where the API keeps the pass for the phone's wallet. */
  appleWalletPass?: string;
  /** The content of the bar code for the other wallet, form-encoded. */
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

/** One traveller's pass for one flight. */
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

  /** Whoever stands by for one has none, or letters in its place. */
  hasSeat(): boolean {
    return /^\d+[A-Z]$/.test(this.seat.seatCode ?? '');
  }

  /** An infant has no seat: all airlines write this in its place. */
  isOnLap(): boolean {
    return this.seat.seatCode === 'INF';
  }

  /** The keys of the seat's label, and of the same label in the other language. */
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
