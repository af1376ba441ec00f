import { DeviceUtils } from '#/config/DeviceUtils';
import { NavigationService } from '#/config/NavigationService';

/** Step number of the search, which is below the modal with all further steps. */
const SEARCH = 1;

/** Milliseconds. Android needs this time to show that the button was pressed. */
const DELAY = DeviceUtils.isIOS ? 0 : 50;

export const doBackStepInBookingFlow = (componentId: string, count?: number): void => {
  setTimeout(() => {
    NavigationService.pop(componentId, count).catch(() => undefined);
  }, DELAY);
};

type FlowController = Readonly<Record<number, number | undefined>>;

/** The first screen of the target stays. The current step may have several screens, too. */
const countScreens = (
  target: number,
  current: number,
  openScreens?: FlowController | null,
): number => {
  if (!openScreens) return current - target;
  return Array.from(
    { length: current - target + 1 },
    (_, index) => openScreens[target + index] ?? 0,
  ).reduce((sum, count) => sum + count, -1);
};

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
