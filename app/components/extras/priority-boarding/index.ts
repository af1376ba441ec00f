export { PriorityBoardingModal } from './PriorityBoardingModal';
export { type PriorityBoardingSegment, setPriorityBoarding } from './segments';
