export { formatSeat } from './legTexts';
export { LegBoardingInfo } from './LegBoardingInfo';
export { LegRoute } from './LegRoute';
export { LegTitle } from './LegTitle';
