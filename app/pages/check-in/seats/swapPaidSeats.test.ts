import { renderHook } from '@testing-library/react-native';

import type { CartPNR } from '#/models/cart/CartPNR';
import { getSeatUIModelFromSeatmapUIModel } from '#/models/cart/seatHelpers';

import { setUpCheckInTests } from '../shared/checkInTestUtils';
import { useTravelerSeats } from './useTravelerSeats';

const { open, fetchSeatmaps, save, order } = setUpCheckInTests();

const getFlightSeats = (cart: CartPNR, flight: string) =>
  cart.getTravelerArray().map((traveler) => {
    const seat = traveler.getSegmentChoice(flight);
    return [seat?.getSeatCode(), seat && 'isPaid' in seat];
  });

test('two travelers can swap their paid seats for free, and both seats stay paid', async () => {
  const { cart, leg } = await open('PAGADO');
  const [flight = ''] = leg.getSegmentCodesForSeatmap();
  const [seatmap] = (await fetchSeatmaps(cart)).getSeatmapsByLeg([flight]);
  expect(getFlightSeats(cart, flight)).toEqual([
    ['8A', true],
    ['8B', true],
  ]);

  const swappedTravelers = ['8B', '8A'].map((code, currentTravelerIndex) => {
    const selection = {
      seatmap,
      segmentCode: flight,
      travelerIndexBySeat: {},
      currentTravelerIndex,
      restriction: undefined,
      travelers: cart.travelerInfo,
    };
    const { result } = renderHook(() => useTravelerSeats(selection, cart));
    const seat = result.current.withTravelerPrice(getSeatUIModelFromSeatmapUIModel(code, seatmap)!);
    expect(result.current.getSeatState(seat, 'PREFERRED')).toMatchObject({ price: null });
    return result.current.traveler!.addSegmentChoice(seat, seatmap!.seatSelectionFee, flight);
  });
  const swappedCart = cart.copySeatsFrom(swappedTravelers);
  // A cart is saved again with each step that follows.
  const saved = await save(await save(swappedCart));
  expect([swappedCart.getAmountDue(), saved.getCartTotal(), saved.getAmountDue()]).toEqual([
    0, 0, 0,
  ]);

  await order(saved);
  expect(getFlightSeats((await open('PAGADO')).cart, flight)).toEqual([
    ['8B', true],
    ['8A', true],
  ]);
});
