export { default, default as CheckInTotalsHeader } from './CheckInTotalsHeader.container';
export { getSeatMoney, getSeatPoints, type SeatedTravelers } from './seatTotals';
