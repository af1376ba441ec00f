import { useEffect, useRef } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import type { OperationType } from '#/models/cart/operationTypes';
import type { SeatmapCollectionUIModel } from '#/models/cart/seatmaps';
import { findNextTravelerIndex } from '#/models/rules/findNextTravelerIndex';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getSeatSelection, type SeatedTraveler } from '#/reducers/seatmap/cart';
import { retrieveSeatmap } from '#/store/api/cartActions';
import { type AppDispatch, isFailure, type RootState } from '#/store/asyncActions';
import { initSeatmap, stepBack, stepForward, updateSegmentIndex } from '#/store/seatmapActions';

import { canShowSeatmap } from './SeatMap';
import { useSeatSelection } from './useSeatSelection';

/** A cart whose travellers take seats, of a new booking or of a booked trip. */
interface SeatedCart<Traveler extends SeatedTraveler> {
  id: string;
  operation: OperationType;
  storeCode: string;
  /** The flights with seats to choose, in their order. */
  flights: readonly string[];
  isTraveler: (one: SeatedTraveler) => one is Traveler;
  /**
   * Everybody as the cart has them by now, infants too. When another cart has taken the place of the one in
   * view, `chosen` are its travellers with what was not saved.
   */
  getTravelers: (
    seatmaps: SeatmapCollectionUIModel,
    chosen: readonly Traveler[],
  ) => Iterable<SeatedTraveler>;
  /** Somebody goes back to an earlier flight, perhaps while their seats are saved. */
  onGoBack: () => void;
}

/**
 * Seats the travellers of a cart, flight by flight: reads the cabins, begins where a seat is missing, and begins
 * anew once the airline has given a chosen seat to somebody else.
 */
export const useSeatAssignment = <Traveler extends SeatedTraveler>(
  { id, operation, storeCode, flights, isTraveler, getTravelers, onGoBack }: SeatedCart<Traveler>,
  /** The warning of the cart that the airline has given a chosen seat to somebody else. */
  lostSeat?: object | null,
) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const choice = useSeatSelection(operation === 'BOOK');
  /** The cart that is being seated. */
  const begun = useRef<string>(undefined);
  /** The flight to show when nobody lacks a seat. */
  const resumed = useRef(0);

  /** Everybody but infants, with their seats as they are at this moment. */
  const getTravelersWithSeats = (): Traveler[] =>
    store.getState().seatmap.cart.nonInfantTravelerModelList.toArray().filter(isTraveler);

  const begin = (seatmaps: SeatmapCollectionUIModel) => {
    const travelerInfo = [
      ...getTravelers(seatmaps, begun.current === undefined ? [] : getTravelersWithSeats()),
    ];
    begun.current = id;
    const sitters = travelerInfo.filter(({ paxType }) => paxType !== 'INFANT');
    dispatch(
      initSeatmap({
        isMobileSeatmap: true,
        segmentsToDisplay: [...flights],
        totalSegments: flights.length,
        totalTravelers: sitters.length,
        travelerInfo,
      }),
    );
    const seated = flights.map((flight) =>
      sitters.map((traveler) => Boolean(getSeatSelection(traveler, flight)?.getSeatCode())),
    );
    const first = flights.findIndex(
      (flight, index) =>
        canShowSeatmap(seatmaps.getSeatmapsByLeg([flight])[0]) && seated[index]!.includes(false),
    );
    const start = first < 0 ? resumed.current : first;
    dispatch(updateSegmentIndex(start, findNextTravelerIndex(seated[start] ?? [])));
    resumed.current = 0;
  };

  const seatmapsLoad = useLoad(id, async (send) => {
    const answer = await send(retrieveSeatmap(storeCode, id, operation));
    if (!isFailure(answer) && begun.current !== id) begin(answer);
    return answer;
  });

  /** Takes the seats from the cart again, with the cabins as they are now. */
  const restart = (flight = 0) => {
    begun.current = undefined;
    resumed.current = flight;
    return seatmapsLoad.reload();
  };
  const chooseAnew = useEffectEvent(() => void restart());
  useEffect(() => {
    if (lostSeat) chooseAnew();
  }, [lostSeat]);

  const turnTo = (flight: ReturnType<typeof stepForward | typeof stepBack>) => {
    choice.close();
    dispatch(flight);
  };

  return {
    seatmapsLoad,
    choice,
    getTravelersWithSeats,
    restart,
    goToNextFlight: () => turnTo(stepForward()),
    goBack: () => {
      onGoBack();
      turnTo(stepBack());
    },
  };
};

export type SeatAssignment<Traveler extends SeatedTraveler> = ReturnType<
  typeof useSeatAssignment<Traveler>
>;
