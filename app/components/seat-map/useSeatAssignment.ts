import { useEffect, useRef } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import type { OperationType } from '#/models/cart/operationTypes';
import type { SeatmapCollectionUIModel } from '#/models/cart/seatmaps';
import { findNextTravelerIndex } from '#/models/rules/findNextTravelerIndex';
import { useScreenEvents } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getSeatSelection, type SeatedTraveler } from '#/reducers/seatmap/cart';
import { retrieveSeatmap } from '#/store/api/cartActions';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import {
  initSeatmap,
  stepBack,
  stepForward,
  updateSegmentIndex,
} from '#/store/cart/seatmapActions';
import { getSeatmapSegmentCode } from '#/store/cart/seatmapSelectors';

import { canShowSeatmap } from './SeatMap';
import { useSeatSelection } from './useSeatSelection';

interface SeatedCart<Traveler extends SeatedTraveler> {
  id: string;
  operation: OperationType;
  storeCode: string;
  flights: readonly string[];
  /** Leave it out for a new booking, whose seat maps do not depend on the fare. */
  getFareFamily?: (flight: string) => string | undefined;
  isTraveler: (one: SeatedTraveler) => one is Traveler;
  /**
   * Returns all travelers of the current cart, including infants. If it has replaced the cart that
   * the user was selecting seats for, `unsavedTravelers` are the travelers of that one with their
   * unsaved seats.
   */
  getTravelers: (
    seatmaps: SeatmapCollectionUIModel,
    unsavedTravelers: readonly Traveler[],
  ) => Iterable<SeatedTraveler>;
  onGoBack: () => void;
}

/**
 * Controls the seat selection of a cart, flight by flight. Loads the seat maps, opens the first
 * flight on which a traveler has no seat, and starts over if the server has given a selected seat
 * to another passenger.
 */
export const useSeatAssignment = <Traveler extends SeatedTraveler>(
  {
    id,
    operation,
    storeCode,
    flights,
    getFareFamily,
    isTraveler,
    getTravelers,
    onGoBack,
  }: SeatedCart<Traveler>,
  /** Changes whenever a selected seat was given to another passenger. */
  lostSeat?: object | null,
) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const selection = useSeatSelection(operation === 'BOOK');
  const startedCartId = useRef<string>(undefined);
  const fallbackFlightIndex = useRef(0);

  /**
   * Returns the travelers without infants. Reads the store, so that the seats are current even if
   * the component has not rendered since.
   */
  const getTravelersWithSeats = (): Traveler[] =>
    store.getState().seatmap.cart.nonInfantTravelerModelList.toArray().filter(isTraveler);

  const startSelection = (seatmaps: SeatmapCollectionUIModel) => {
    // An upgrade replaces the cart, even if the user only looks at it.
    if (startedCartId.current !== undefined) {
      const openFlight = getSeatmapSegmentCode(store.getState()) ?? '';
      fallbackFlightIndex.current = Math.max(flights.indexOf(openFlight), 0);
    }
    const travelerInfo = [
      ...getTravelers(seatmaps, startedCartId.current === undefined ? [] : getTravelersWithSeats()),
    ];
    startedCartId.current = id;
    const travelersWithoutInfants = travelerInfo.filter(({ paxType }) => paxType !== 'INFANT');
    dispatch(
      initSeatmap({
        isMobileSeatmap: true,
        segmentsToDisplay: [...flights],
        totalSegments: flights.length,
        totalTravelers: travelersWithoutInfants.length,
        travelerInfo,
      }),
    );
    const hasSeat = flights.map((flight) =>
      travelersWithoutInfants.map((traveler) =>
        Boolean(getSeatSelection(traveler, flight)?.getSeatCode()),
      ),
    );
    // The first time, the user also reads on which flights they can't select a seat.
    const hasSelected = hasSeat.flat().includes(true);
    const incompleteFlight = hasSelected
      ? flights.findIndex(
          (flight, index) =>
            canShowSeatmap(seatmaps.getSeatmapsByLeg([flight])[0], getFareFamily?.(flight)) &&
            hasSeat[index]!.includes(false),
        )
      : 0;
    const start = incompleteFlight < 0 ? fallbackFlightIndex.current : incompleteFlight;
    dispatch(updateSegmentIndex(start, findNextTravelerIndex(hasSeat[start] ?? [])));
    fallbackFlightIndex.current = 0;
  };

  const seatmapsLoad = useLoad(id, async (send) => {
    const response = await send(retrieveSeatmap(storeCode, id, operation));
    if (!isFailure(response) && startedCartId.current !== id) startSelection(response);
    return response;
  });

  /**
   * Starts over with the seats of the cart and reloaded seat maps. `flight` is the index to open if
   * every traveler has a seat.
   */
  const restart = (flight = 0) => {
    startedCartId.current = undefined;
    fallbackFlightIndex.current = flight;
    return seatmapsLoad.reload();
  };
  // When the user returns from a later step, other passengers may have taken seats.
  const hasLeft = useRef(false);
  useScreenEvents({
    componentDidAppear: () => {
      if (hasLeft.current) void restart();
      hasLeft.current = false;
    },
  });
  const onSeatLost = useEffectEvent(() => void restart());
  useEffect(() => {
    if (lostSeat) onSeatLost();
  }, [lostSeat]);

  const changeFlight = (action: ReturnType<typeof stepForward | typeof stepBack>) => {
    selection.close();
    dispatch(action);
  };

  return {
    // `useLoad` keeps its data if a reload fails. The store then has no seat maps to show, unless
    // another page has loaded them.
    seatmapsLoad:
      seatmapsLoad.failure && !selection.seatmap
        ? { ...seatmapsLoad, data: undefined }
        : seatmapsLoad,
    selection,
    getTravelersWithSeats,
    restart,
    /** Call it with true if the next step opens. */
    setHasLeft: (value: boolean) => {
      hasLeft.current = value;
    },
    goToNextFlight: () => changeFlight(stepForward()),
    goToPreviousFlight: () => {
      onGoBack();
      changeFlight(stepBack());
    },
  };
};

export type SeatAssignment<Traveler extends SeatedTraveler> = ReturnType<
  typeof useSeatAssignment<Traveler>
>;
