export { Price } from './Price';
export { Step } from './Step';
export { StepFooter } from './StepFooter';
export { StepTotals } from './StepTotals';
export { type StepControl, type StepTrip, useStep } from './useStep';
