/*
 * Holds the travelers who can choose seats, together with their choices, and the infant that each
 * adult carries. Starting a selection builds both from the given travelers. Saving or removing a
 * seat then replaces one traveler in the list, found by index. The models differ between a
 * reservation and a new booking, so seats are read through `getSeatSelection`, which accepts
 * either.
 */
import { List } from 'immutable';

import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { SelectedSeat as BookingSelectedSeat } from '#/models/booking/selectedSeats';

import { type ActionWith, createReducer } from '../createReducer';
import { SEATMAP_ACTION_TYPES as Types } from './actionTypes';

export type SeatedTraveler = BookedTraveler | BookingTravelerUIModel;

/**
 * The two traveler models name their getter differently, so the method that is present decides
 * which is called. A null from the first becomes undefined, which leaves callers one empty value
 * to handle.
 */
export const getSeatSelection = (traveler: SeatedTraveler, segmentCode: string) =>
  'getSegmentChoiceBySegmentCode' in traveler
    ? (traveler.getSegmentChoiceBySegmentCode(segmentCode) ?? undefined)
    : traveler.getSegmentChoice(segmentCode);

type SeatArguments = Parameters<BookedTraveler['addSegmentChoice']>;

interface SeatmapCartState {
  assignedInfants: Record<string, string>;
  nonInfantTravelerModelList: List<SeatedTraveler>;
  /**
   * The seats of a new booking when the app was closed, and the flights that the user could select
   * them on. The server may not know them yet.
   */
  earlierSelection?: { seats: readonly BookingSelectedSeat[]; flights: readonly string[] };
}

export const emptySeatmapCart: SeatmapCartState = {
  assignedInfants: {},
  nonInfantTravelerModelList: List(),
};

/**
 * In a reservation, each adult's record names the infant. In a new booking, the first infant is
 * assigned to the first adult, and so on.
 */
function createSeatmapCart(travelers: Iterable<SeatedTraveler>): SeatmapCartState {
  const all = List(travelers);
  const infants = all.filter(({ paxType }) => paxType === 'INFANT');
  // Infants are left out of the list, so traveler indexes do not count them: with an adult, an
  // infant and a child, the child has index 1.
  const others = all.filter(({ paxType }) => paxType !== 'INFANT');
  // With two infants and three adults, the first two adults are carriers. With two infants and one
  // adult, only the first infant is assigned. Names from a traveler's own record come later in the
  // entries below, so they win for the same id.
  const carriers = others.filter(({ paxType }) => paxType === 'ADULT').take(infants.size);
  return {
    assignedInfants: Object.fromEntries([
      ...carriers.map(({ id }, index) => [id, infants.get(index)?.firstName ?? '']),
      ...others.flatMap((traveler) =>
        'hasInfant' in traveler && traveler.hasInfant
          ? [[traveler.id, traveler.infantFirstName ?? '']]
          : [],
      ),
    ]),
    nonInfantTravelerModelList: others,
  };
}

const changeTraveler = (
  state: SeatmapCartState,
  index: number,
  change: (traveler: SeatedTraveler) => SeatedTraveler,
): SeatmapCartState => {
  const travelers = state.nonInfantTravelerModelList;
  // An index past the end leaves the state unchanged. Immutable counts negative indexes from the
  // end, so -1 would change the last traveler.
  const traveler = travelers.get(index);
  return traveler
    ? { ...state, nonInfantTravelerModelList: travelers.set(index, change(traveler)) }
    : state;
};

/**
 * Spreading the old state first keeps `earlierSelection`, which the new cart does not contain.
 */
const startSelection = (
  state: SeatmapCartState,
  { travelerInfo }: ActionWith<{ travelerInfo: Iterable<SeatedTraveler> }>,
): SeatmapCartState => ({ ...state, ...createSeatmapCart(travelerInfo) });

export interface SavedSeat {
  currentTravelerIndex: number;
  seatModel: SeatUIModel;
  seatSelectionFee?: SeatArguments[1];
  segmentCode: string;
  sectionCode?: string;
  redeemedLQ?: boolean;
}

export default createReducer<SeatmapCartState>()(emptySeatmapCart, {
  [Types.INIT_SEATMAP]: startSelection,
  [Types.INIT_SEAT_MODEL]: startSelection,
  // The traveler's method must return the changed traveler, because its result is what goes into
  // the list.
  [Types.SAVE_SEAT]: (state, action: ActionWith<SavedSeat>) =>
    changeTraveler(state, action.currentTravelerIndex, (traveler) =>
      traveler.addSegmentChoice(
        action.seatModel,
        action.seatSelectionFee,
        action.segmentCode,
        action.redeemedLQ,
      ),
    ),
  [Types.REMOVE_SEAT]: (
    state,
    { travelerIndex, segmentCode }: ActionWith<{ travelerIndex: number; segmentCode: string }>,
  ) =>
    changeTraveler(state, travelerIndex, (traveler) => traveler.removeSegmentChoice(segmentCode)),
  // Also drops `earlierSelection`, unlike the start of a selection.
  [Types.FULLY_RESET_SEATMAP]: () => emptySeatmapCart,
});
