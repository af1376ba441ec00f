import manageBookingFlow from '#/flows/manageBookingFlow';
import type { StepTarget } from '#/flows/stepCart';

/** The cart of a managed booking, whichever of its steps offers the better cabin. */
export const createManageBookingTarget = (pnrCode: string, legCode?: string): StepTarget => ({
  flowObject: manageBookingFlow,
  pnrCode,
  legCode,
});
