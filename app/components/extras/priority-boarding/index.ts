export { PriorityBoardingModal } from './PriorityBoardingModal';
export {
  describeFlight,
  isExtra,
  type PriorityBoardingSegment,
  setPriorityBoarding,
} from './segments';
