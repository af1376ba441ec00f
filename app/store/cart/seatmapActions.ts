import type { SeatUIModel } from '#/models/cart/seatmaps';
import { hideField } from '#/reducers/hideField';
import { SEATMAP_ACTION_TYPES as Types } from '#/reducers/seatmap/actionTypes';
import type { SavedSeat, SeatedTraveler } from '#/reducers/seatmap/cart';
import type { PressedSeat } from '#/reducers/seatmap/display';

interface SeatmapStart {
  isMobileSeatmap: boolean;
  segmentsToDisplay: string[] | string;
  totalSegments: number;
  totalTravelers: number;
  travelerInfo: Iterable<SeatedTraveler>;
}

export const initSeatmap = (start: SeatmapStart) =>
  hideField({ type: Types.INIT_SEATMAP, ...start }, 'travelerInfo');

export const initSeatModel = (travelerInfo: Iterable<SeatedTraveler>) =>
  hideField({ type: Types.INIT_SEAT_MODEL, travelerInfo }, 'travelerInfo');

export const saveSeat = (seat: SavedSeat) => ({ type: Types.SAVE_SEAT, ...seat });

export const removeSeat = (seatModel: SeatUIModel, travelerIndex: number, segmentCode: string) => ({
  type: Types.REMOVE_SEAT,
  seatModel,
  travelerIndex,
  segmentCode,
});

interface SeatPress extends PressedSeat {
  isAltivaLight?: boolean;
  isAltivaOne?: boolean;
  avoidTracking?: boolean;
}

/** Removes the loaded seat maps, but keeps the travelers and their selected seats. */
export const resetSeatmap = () => ({ type: Types.RESET_SEATMAP });

/** Removes all data of the last seat map, including its travelers. */
export const fullyResetSeatmap = () => ({ type: Types.FULLY_RESET_SEATMAP });

export const initializeMobileSeatSelection = ({ avoidTracking = false, ...seat }: SeatPress) => ({
  type: Types.INITIALIZE_MOBILE_SEAT_SELECTION,
  ...seat,
  avoidTracking,
});
export const cancelMobileSeatSelection = () => ({ type: Types.CANCEL_MOBILE_SEAT_SELECTION });

export const initializeFareUpgradeSelection = (notice: {
  seatModel: SeatUIModel;
  scrollPosition: number;
}) => ({ type: Types.INITIALIZE_FARE_UPGRADE_SELECTION, ...notice });
export const cancelFareUpgradeSelection = () => ({ type: Types.CANCEL_FARE_UPGRADE_SELECTION });

export const reinitAfterFareUpgrade = (newSegmentIndex: number) => ({
  type: Types.REINIT_AFTER_FARE_UPGRADE,
  newSegmentIndex,
});

export const gotoSeatPosition = ({ buttonY }: { buttonY: number }) => ({
  type: Types.GOTO_SEAT_POSITION,
  buttonY,
});

export const stepBack = () => ({ type: Types.STEP_BACK });
export const stepForward = () => ({ type: Types.STEP_FORWARD });
export const updateSegmentIndex = (segmentIndex: number, travelerIndex?: number) => ({
  type: Types.UPDATE_SEGMENT_INDEX,
  segmentIndex,
  travelerIndex,
});
export const updateTravelerIndex = (travelerIndex: number) => ({
  type: Types.UPDATE_TRAVELER_INDEX,
  travelerIndex,
});

// These actions change no state; analytics track them.
export const trackSeatsImpression = (seats: SeatUIModel[]) => ({
  type: Types.SEATS_IMPRESSION,
  seats,
});
export const trackSeatsSave = (seats: SeatUIModel[]) => ({ type: Types.SEATS_SAVE, seats });
/** Tracks the option selected before the payment. `isPackage` says whether it costs money. */
export const trackCustomJourney = (selectedOption: string, isPackage: 'YES' | 'NO') => ({
  type: 'CUSTOM_JOURNEY',
  selectedOption,
  isPackage,
});
export const trackBackToSelectSeatsEvent = () => ({ type: Types.SEAT_SELECTION_ALERT_BACK });
export const trackContinueToReviewAndPayEvent = () => ({
  type: Types.SEAT_SELECTION_ALERT_CONTINUE,
});
