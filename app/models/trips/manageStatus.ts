/** The manage-booking status of a reservation (`reservationStatus`) and of a leg (`manageStatus`). */
export const MANAGE_STATUS = {
  REDIRECT_TO_CHECKIN: 'REDIRECT_TO_CHECKIN',
  ON_HOLD: 'ON_HOLD',
  OPEN: 'OPEN',
  CLOSED: 'CLOSED',
} as const;

export type ManageStatus = keyof typeof MANAGE_STATUS;
