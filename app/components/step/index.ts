export { CheckInBase } from './CheckInBase';
export { Price } from './Price';
export { PriceRow } from './PriceRow';
export { Step } from './Step';
export { StepFooter } from './StepFooter';
export { StepTotals } from './StepTotals';
export { type BookingStepControl, useBookingStep } from './useBookingStep';
export { type StepControl, type StepTrip, useStep } from './useStep';
