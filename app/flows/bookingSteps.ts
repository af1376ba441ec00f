import { DeviceUtils } from '#/config/DeviceUtils';
import { NavigationService } from '#/config/NavigationService';
import { BOOK_A_FLIGHT_FORM_ID, PASSENGERS_PROMO_FORM } from '#/models/booking/formIds';
import { change } from '#/reducers/form';
import type { AppDispatch } from '#/store/asyncActions';
import { resetAddedSelectedPassegers } from '#/store/bookingFlowActions';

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

/** Forgets the coupon and the passengers of the last booking. */
export const resetBookingFlow = (dispatch: AppDispatch): void => {
  dispatch(change(PASSENGERS_PROMO_FORM, 'promoCode', null));
  dispatch(change(BOOK_A_FLIGHT_FORM_ID, 'passengers.promoCode', null));
  dispatch(resetAddedSelectedPassegers());
};

/** Gives up the booking. */
export const closeAndResetBookingFLow = (dispatch: AppDispatch): void => {
  resetBookingFlow(dispatch);
  void NavigationService.dismissAllModals();
};
