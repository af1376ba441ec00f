export { AfterTheSeats } from './AfterTheSeats';
export { BackToFlight } from './BackToFlight';
export { isDrawn, SeatMap } from './SeatMap';
export { nameSitter } from './nameSitter';
export { SeatPanel } from './SeatPanel';
export { findPlace, type SeatPress } from './seatPlaces';
export {
  describeHeld,
  fareOf,
  isBarred,
  priceOfSeat,
  type SeatPrice,
  type SeatState,
} from './seatRules';
export { SeatStrip } from './SeatStrip';
export { usePriceLine } from './usePriceLine';
export { useSeatChoice } from './useSeatChoice';
export { type Seating, useSeating } from './useSeating';
export {
  ContinueWithoutSeatSelectionModal,
  SeatmapsFailed,
  SeatmapUnavailableModal,
  SeatWarningModal,
} from './SeatNotices';
