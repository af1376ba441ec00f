export { Gone } from './Gone';
export { Price } from './Price';
export { PriceRow } from './PriceRow';
export { SavingLayer } from './SavingLayer';
export { Step } from './Step';
export { stepBar } from './stepBar';
export { StepFooter } from './StepFooter';
export { StepOf } from './StepOf';
export { StepTotals } from './StepTotals';
export { useBookingCart } from './useBookingCart';
export {
  type BookingPlace,
  type BookingStepControl,
  changeDue,
  useBookingStep,
} from './useBookingStep';
export { useManagedCart } from './useManagedCart';
export { type StepControl, type StepTrip, useStep } from './useStep';
