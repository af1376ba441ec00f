import manageBookingFlow from '#/flows/manageBookingFlow';
import type { StepOfLeg } from '#/flows/stepCart';

/** The cart of a managed booking, whichever of its steps offers the better cabin. */
export const managedCartOf = (pnrCode: string, legCode?: string): StepOfLeg => ({
  flowObject: manageBookingFlow,
  pnrCode,
  legCode,
});
