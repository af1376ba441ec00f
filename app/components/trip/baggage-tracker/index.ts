export { BaggageTracker } from './BaggageTracker';
export { useIsBagTracked } from './useIsBagTracked';
