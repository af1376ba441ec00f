export { PriorityBoardingModal } from './PriorityBoardingModal';
export {
  toPriorityBoardingSegment,
  isSoldSeparately,
  type PriorityBoardingSegment,
  setPriorityBoarding,
} from './segments';
