import manageBookingFlow from '#/flows/manageBookingFlow';
import type { StepTarget } from '#/flows/stepCart';

/** Identifies the cart of a booked trip, whichever step of manage booking sells the upgrade. */
export const createManageBookingTarget = (pnrCode: string, legCode?: string): StepTarget => ({
  flowObject: manageBookingFlow,
  pnrCode,
  legCode,
});
