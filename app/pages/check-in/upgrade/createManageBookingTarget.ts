import manageBookingFlow from '#/flows/manageBookingFlow';
import type { StepTarget } from '#/flows/stepCart';

export const createManageBookingTarget = (pnrCode: string, legCode?: string): StepTarget => ({
  flowObject: manageBookingFlow,
  pnrCode,
  legCode,
});
