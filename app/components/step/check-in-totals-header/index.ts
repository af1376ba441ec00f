export { default, default as CheckInTotalsHeader } from './CheckInTotalsHeader.container';
export { getLegMoney, type SeatedTravelers } from './seatTotals';
