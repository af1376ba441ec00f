import type { StepControl } from '#/components/step';

const MARKETS = ['mx', 'us'];

/** Whether members can pay a seat with points here: in manage booking, in some markets. */
export const hasPointsForSeats = (storefront: string, { isManageBooking }: StepControl): boolean =>
  isManageBooking && MARKETS.includes(storefront);
