/** Whether a booking of this status is paid. One without a status is. */
export const isPaidPNR = (status: string | null | undefined): boolean =>
  !status || status === 'PAID';
