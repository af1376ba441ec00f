import { useCallback, useRef } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { useLoad } from '#/components/page/useLoad';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import type { SeatmapCollectionUIModel } from '#/models/cart/seatmaps';
import { useScreenEvents } from '#/platform/navigation';
import type { RootState } from '#/reducers/rootReducer';
import { retrieveSeatmap } from '#/store/api/cartActions';
import { isFailure } from '#/store/asyncActions';
import { initSeatmap, updateSegmentIndex } from '#/store/seatmapActions';

import { withAllowedSeats } from './seatChoices';

/** Begins with the first flight and with the seats that the cart holds. */
export const startSeatmap = (cart: BookingShoppingCartUIModel) => {
  const codes = (cart.getSegmentCodesForSeatmap() ?? []).filter((code) => code !== null);
  return initSeatmap({
    isMobileSeatmap: true,
    segmentsToDisplay: codes,
    totalSegments: codes.length,
    totalTravelers: cart.getNumberOfNonInfantTravelers(),
    travelerInfo: cart.getTravelersCollection() ?? [],
  });
};

/** The first flight on which somebody has no seat. */
const findGap = (cart: BookingShoppingCartUIModel) => {
  const travelers = cart.getNonInfantTravelersCollection() ?? [];
  const codes = cart.getSegmentCodesForSeatmap() ?? [];
  const missing = codes.map((code) =>
    travelers.findIndex((traveler) => !traveler.hasSeatChoiceForSegment(code ?? '')),
  );
  const segmentIndex = missing.findIndex((travelerIndex) => travelerIndex >= 0);
  return segmentIndex < 0 ? null : { segmentIndex, travelerIndex: missing[segmentIndex]! };
};

/** Loads the cabins of a booking, unless the step before has done so, and starts the seat map. */
export const useSeatmaps = (
  cart: BookingShoppingCartUIModel | null,
  { componentId, isLoaded }: { componentId: string; isLoaded: boolean },
) => {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const isFirst = useRef(isLoaded);
  const cartId = cart?.getCartId() ?? '';

  const load = useLoad<SeatmapCollectionUIModel>(cartId, async (send) => {
    const { storefront, seatmap } = store.getState();
    const isThere = isFirst.current && seatmap.api.seatmapCollection.getNumberOfSeatmaps() > 0;
    isFirst.current = false;
    if (isThere && seatmap.navigation.segmentsToDisplay) return seatmap.api.seatmapCollection;
    const answer = await send(
      retrieveSeatmap(storefront.storefront ?? '', cartId, OPERATION_TYPES.BOOK),
    );
    const held = store.getState().booking.bookingShoppingCart;
    if (!held) return answer;
    const start = isFailure(answer) ? held : withAllowedSeats(held, answer);
    dispatch(startSeatmap(start));
    const gap = findGap(start);
    if (gap) dispatch(updateSegmentIndex(gap.segmentIndex, gap.travelerIndex));
    return answer;
  });

  // Who comes back from a later step begins again with the first flight.
  const hasLeft = useRef(false);
  useScreenEvents(componentId, {
    componentDidAppear: () => {
      const held = store.getState().booking.bookingShoppingCart;
      if (hasLeft.current && held) dispatch(startSeatmap(held));
      hasLeft.current = false;
    },
  });
  const leaveBehind = useCallback(() => void (hasLeft.current = true), []);
  return { load, leaveBehind };
};
