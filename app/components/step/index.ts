export { StepUnavailable } from './StepUnavailable';
export { Price } from './Price';
export { PriceRow } from './PriceRow';
export { SavingOverlay } from './SavingOverlay';
export { Step } from './Step';
export { createStepTopBar } from './stepTopBar';
export { StepFooter } from './StepFooter';
export { StepGuard } from './StepGuard';
export { StepTotals } from './StepTotals';
export { useBookingCart } from './useBookingCart';
export {
  type BookingStepNumber,
  type BookingStepControl,
  adjustAmountDue,
  useBookingStep,
} from './useBookingStep';
export { useManageBookingCart } from './useManageBookingCart';
export { type StepControl, type StepTrip, useStep } from './useStep';
