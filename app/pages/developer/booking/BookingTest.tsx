/*
 * Requests the seat maps of the current booking cart and prints what the store holds of them as
 * raw JSON.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { retrieveSeatmap } from '#/store/api/cartActions';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_TEST: NoProps;
  }
}

const BookingTest = () => {
  const dispatch = useDispatch<AppDispatch>();
  const storefront = useSelector(getStorefront);
  const cartId = useSelector(({ booking }: RootState) => booking.bookingShoppingCart?.getCartId());
  const seatmaps = useSelector(
    ({ seatmap }: RootState) => seatmap.api.seatmapCollection._seatmapsBySegment,
  );
  // Waits for a cart id, and asks again when the id or the storefront changes. The result isn't
  // read here; the page shows whatever the selector above finds in the store.
  useEffect(() => {
    if (cartId) void dispatch(retrieveSeatmap(storefront, cartId, OPERATION_TYPES.BOOK));
  }, [dispatch, storefront, cartId]);
  // With no available seat map, find gives undefined, for which JSON.stringify gives undefined
  // too, and the second text stays empty.
  return (
    <Page background="white">
      <Text>{cartId ? JSON.stringify(seatmaps) : 'No booking is under way.'}</Text>
      <Text>{JSON.stringify(seatmaps.find(({ isAvailable }) => isAvailable))}</Text>
    </Page>
  );
};

BookingTest.navigatorOptions = createTopBar({ showClose: true });

export default BookingTest;
