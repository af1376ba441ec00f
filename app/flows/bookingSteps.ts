import { DeviceUtils } from '#/config/DeviceUtils';
import { NavigationService } from '#/config/NavigationService';

/** The search lies under the modal that holds all further steps. */
const SEARCH = 1;

/** Android first draws the press that leads back. */
const DELAY = DeviceUtils.isIOS ? 0 : 50;

/** Closes the top screens of the booking, a moment later. */
export const doBackStepInBookingFlow = (componentId: string, count?: number): void => {
  setTimeout(() => {
    // The traveller may have left the booking meanwhile.
    NavigationService.pop(componentId, count).catch(() => undefined);
  }, DELAY);
};

/** How many screens of each step are open. */
type FlowController = Readonly<Record<number, number | undefined>>;

const countScreens = (target: number, current: number, open?: FlowController | null): number => {
  if (!open) return current - target;
  if (target >= current) return (open[target] ?? 0) - 1;
  return Array.from({ length: current - target }, (_, index) => open[target + index] ?? 0).reduce(
    (sum, count) => sum + count,
    0,
  );
};

/** Leads back to the first screen of a step. */
export const goBackInBookingFlow = (
  targetStep: number,
  componentId: string,
  currentStep: number,
  flowController?: FlowController | null,
): void => {
  if (targetStep === SEARCH) {
    void NavigationService.dismissAllModals();
    return;
  }
  const count = countScreens(targetStep, currentStep, flowController);
  if (count > 0) doBackStepInBookingFlow(componentId, count);
};
