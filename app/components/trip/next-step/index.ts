export { CheckInNotice } from './CheckInNotice';
export { NextStep } from './NextStep';
