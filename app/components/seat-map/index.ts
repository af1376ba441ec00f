export { DeferredContent } from './DeferredContent';
export { BackToPreviousFlight } from './BackToPreviousFlight';
export { canShowSeatmap, SeatMap } from './SeatMap';
export { formatTravelerName } from './formatTravelerName';
export { SeatPanel } from './SeatPanel';
export { findSeatPress, type SeatPress } from './seatPositions';
export {
  getSelectedSeatState,
  getUpsellFare,
  isSeatRestricted,
  getSeatPrice,
  type SeatPrice,
  type SeatState,
} from './seatRules';
export { SeatStrip } from './SeatStrip';
export { useSectionPriceFormatter } from './useSectionPriceFormatter';
export { useSeatSelection } from './useSeatSelection';
export { type SeatAssignment, useSeatAssignment } from './useSeatAssignment';
export {
  ContinueWithoutSeatSelectionModal,
  SeatmapsLoadError,
  SeatmapUnavailableModal,
  SeatWarningModal,
} from './SeatNotices';
