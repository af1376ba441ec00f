/** Fields of an ancillary that the server sends and the app does not use. */
export interface AncillaryMetadata {
  ancillaryId: unknown;
  aeItemId: unknown;
  nameNumber: unknown;
  isPartOfReservation: unknown;
  actionCode: unknown;
  linkedID: unknown;
  segmentCodeAux: unknown;
  paymentId: unknown;
  storedId: unknown;
  seatCode: unknown;
  seatType: unknown;
  totalPrice: unknown;
  manuallyDeleted: unknown;
  defaultFreeSeat: unknown;
  isGenericSeat: unknown;
}

export const ancillaryMetadataDefaults: AncillaryMetadata = {
  ancillaryId: null,
  aeItemId: null,
  nameNumber: null,
  isPartOfReservation: null,
  actionCode: null,
  linkedID: null,
  segmentCodeAux: null,
  paymentId: null,
  storedId: null,
  seatCode: null,
  seatType: null,
  totalPrice: null,
  manuallyDeleted: null,
  defaultFreeSeat: null,
  isGenericSeat: null,
};
