import { useSelector } from 'react-redux';

import { type Load, useLoad } from '#/components/page/useLoad';
import { useStableCallback } from '#/components/page/useStableCallback';
import type { DetailedFaresUIModel } from '#/models/booking/DetailedFaresUIModel';
import { useWhileSeen } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { getBookingDepartingDate, getFurtherSearch } from '#/store/bookingResults';
import { isCartAlive } from '#/store/keptBooking';

import { type Asked, searchFlights } from './searchFlights';

/** Whether the booking is one whose cart has expired, and of which the new one holds nothing yet. */
const isOutdated = ({ booking }: RootState): boolean =>
  booking.expiredCart !== undefined ||
  (booking.bookingShoppingCart !== null && !isCartAlive(booking.shoppingCartLastUpdate));

/** The flights of the searched days. Who asks for today's prices sees no former ones meanwhile, nor takes them. */
export const useFlights = (asked: Asked): Load<DetailedFaresUIModel> => {
  const searched = useSelector(asked.legIndex === 0 ? getBookingDepartingDate : getFurtherSearch);
  const search = useLoad(searched, (dispatch) => dispatch(searchFlights(asked)));
  const isWaiting = search.isLoading || search.failure !== undefined;
  // Asked anew as the waiting begins: the cart expires without a change of the state.
  const hasFormer = useSelector((state: RootState) => isWaiting && isOutdated(state));
  const isToBeChosenAgain = useSelector(({ booking }: RootState) => Boolean(booking.expiredCart));
  // They have left the way back while it looked for today's prices.
  const goOnLooking = useStableCallback(() => {
    if (isToBeChosenAgain && !isWaiting) void search.reload();
  });
  useWhileSeen(goOnLooking);
  return hasFormer ? { ...search, data: undefined } : search;
};
