/*
 * Tracks what is shown over the seat map: the pop-up for a pressed seat, the notices for exit rows
 * and fare upgrades, the save confirmation and a highlighted section. Pressing a seat stores its
 * details and opens the pop-up. Most later steps close it through `popUpClosed` and then set their
 * own flag. Starting the seat map or fully resetting it discards everything.
 */
import type { SeatUIModel } from '#/models/cart/seatmaps';

import { type ActionWith, createReducer } from '../createReducer';
import { SEATMAP_ACTION_TYPES as Types } from './actionTypes';

interface SeatmapDisplayState {
  /**
   * Set by removals as well as saves, and cleared only when the seat map is started or fully
   * reset.
   */
  hasNewSeatsSelected: boolean;
  highlightSectionUpgradeType: string | null;
  isMobileSeatmap: boolean;
  isRemovingSeat: boolean;
  /**
   * Stored when a notice opens and kept when it is cancelled, so that the position can still be
   * read afterwards.
   */
  savedScrollPosition: number;
  seatModel: SeatUIModel | null;
  showFareUpgradeNotice: boolean;
  showExitRowSeatNotice: boolean;
  showMobileSeatSelectionInfo: boolean;
  /**
   * Stays true until the seat map is started or fully reset.
   */
  showSaveSeatConfirmation: boolean;
  gotoSeatPosition: boolean;
  buttonX: number | null;
  buttonY: number | null;
  seats?: unknown;
  sectionCode?: string;
  seatmapSectionRow?: unknown;
}

const initialState: SeatmapDisplayState = {
  hasNewSeatsSelected: false,
  highlightSectionUpgradeType: null,
  isMobileSeatmap: false,
  isRemovingSeat: false,
  savedScrollPosition: 0,
  seatModel: null,
  showFareUpgradeNotice: false,
  showExitRowSeatNotice: false,
  showMobileSeatSelectionInfo: false,
  showSaveSeatConfirmation: false,
  gotoSeatPosition: false,
  buttonX: null,
  buttonY: null,
};

/**
 * Leaves `seatModel`, `sectionCode` and the other details of the pressed seat in place, so they
 * can still be read once the pop-up is closed.
 */
const popUpClosed = {
  showMobileSeatSelectionInfo: false,
  gotoSeatPosition: false,
  buttonX: null,
  buttonY: null,
};

type Notice = ActionWith<{ seatModel: SeatUIModel; scrollPosition: number }>;
type Layout = ActionWith<{ isMobileSeatmap: boolean }>;
/**
 * The fields are copied one by one in the handler, so a field added here must be added there too.
 */
export type PressedSeat = Pick<
  SeatmapDisplayState,
  | 'buttonX'
  | 'buttonY'
  | 'isRemovingSeat'
  | 'seatModel'
  | 'seats'
  | 'sectionCode'
  | 'seatmapSectionRow'
>;

const hideFareUpgradeNotice = (state: SeatmapDisplayState) => ({
  ...state,
  showFareUpgradeNotice: false,
});

export default createReducer<SeatmapDisplayState>()(initialState, {
  [Types.INIT_SEATMAP]: (_state, { isMobileSeatmap }: Layout) => ({
    ...initialState,
    isMobileSeatmap,
  }),
  // Closes the pop-up because its button coordinates were stored under the previous layout.
  // Selections and open notices are kept.
  [Types.SET_IS_MOBILE_SEATMAP]: (state, { isMobileSeatmap }: Layout) => ({
    ...state,
    ...popUpClosed,
    isMobileSeatmap,
  }),
  [Types.FULLY_RESET_SEATMAP]: () => initialState,

  [Types.INITIALIZE_MOBILE_SEAT_SELECTION]: (state, action: ActionWith<PressedSeat>) => ({
    ...state,
    showMobileSeatSelectionInfo: true,
    gotoSeatPosition: false,
    buttonX: action.buttonX,
    buttonY: action.buttonY,
    isRemovingSeat: action.isRemovingSeat,
    seatModel: action.seatModel,
    seats: action.seats,
    sectionCode: action.sectionCode,
    seatmapSectionRow: action.seatmapSectionRow,
  }),
  // Returns the same object if nothing is open, so that a repeated cancel does not count as a
  // change of state.
  [Types.CANCEL_MOBILE_SEAT_SELECTION]: (state) =>
    state.showMobileSeatSelectionInfo || state.gotoSeatPosition
      ? { ...state, ...popUpClosed }
      : state,
  // Swaps the pop-up for a move to the seat: the two flags are not true together. `buttonX` keeps
  // its value from the press.
  [Types.GOTO_SEAT_POSITION]: (state, { buttonY }: ActionWith<{ buttonY: number }>) => ({
    ...state,
    showMobileSeatSelectionInfo: false,
    gotoSeatPosition: true,
    buttonY,
  }),
  // A seat may be saved from the exit row notice, so that notice closes too. The fare upgrade
  // notice has its own actions for closing.
  [Types.SAVE_SEAT]: (state) => ({
    ...state,
    ...popUpClosed,
    hasNewSeatsSelected: true,
    showExitRowSeatNotice: false,
  }),
  [Types.REMOVE_SEAT]: (state) => ({ ...state, ...popUpClosed, hasNewSeatsSelected: true }),
  [Types.INITIALIZE_SAVE_SEAT_CONFIRMATION]: (state) => ({
    ...state,
    ...popUpClosed,
    showSaveSeatConfirmation: true,
  }),

  // The pop-up closes in the same step, so it is not shown together with the notice.
  [Types.INITIALIZE_EXIT_ROW_SEAT_SELECTION]: (state, action: Notice) => ({
    ...state,
    ...popUpClosed,
    showExitRowSeatNotice: true,
    savedScrollPosition: action.scrollPosition,
    seatModel: action.seatModel,
  }),
  [Types.CANCEL_EXIT_ROW_SEAT_SELECTION]: (state) => ({ ...state, showExitRowSeatNotice: false }),
  [Types.INITIALIZE_FARE_UPGRADE_SELECTION]: (state, action: Notice) => ({
    ...state,
    ...popUpClosed,
    showFareUpgradeNotice: true,
    savedScrollPosition: action.scrollPosition,
    seatModel: action.seatModel,
  }),
  [Types.CANCEL_FARE_UPGRADE_SELECTION]: hideFareUpgradeNotice,
  [Types.REINIT_AFTER_FARE_UPGRADE]: hideFareUpgradeNotice,
  // Independent of the pop-up and the notices: neither closing them nor saving a seat removes the
  // highlight.
  [Types.INITIALIZE_HIGHLIGHT_SECTION_UPGRADE]: (
    state,
    { upgradeType }: ActionWith<{ upgradeType: string }>,
  ) => ({ ...state, highlightSectionUpgradeType: upgradeType }),
  [Types.CANCEL_HIGHLIGHT_SECTION_UPGRADE]: (state) => ({
    ...state,
    highlightSectionUpgradeType: null,
  }),
});
