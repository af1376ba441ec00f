export { closeWithQuestion } from './askToClose';
export { CheckInBase } from './CheckInBase';
export { useCheckInBase } from './useCheckInBase';
