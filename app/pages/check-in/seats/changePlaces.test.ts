import { renderHook } from '@testing-library/react-native';

import type { CartPNR } from '#/models/cart/CartPNR';
import { getSeatUIModelFromSeatmapUIModel } from '#/models/cart/seatHelpers';

import { checkInForTest } from '../shared/checkInForTest';
import { useParty } from './useParty';

const { open, readCabins, save, order } = checkInForTest();

const listSeats = (cart: CartPNR, flight: string) =>
  cart.getTravelerArray().map((traveler) => {
    const seat = traveler.getSegmentChoice(flight);
    return [seat?.getSeatCode(), seat && 'isPaid' in seat];
  });

test('two who change the seats that they have paid owe nothing, and both seats stay paid', async () => {
  const { cart, leg } = await open('PAGADO');
  const [flight = ''] = leg.getSegmentCodesForSeatmap();
  const [seatmap] = (await readCabins(cart)).getSeatmapsByLeg([flight]);
  expect(listSeats(cart, flight)).toEqual([
    ['8A', true],
    ['8B', true],
  ]);

  const changed = ['8B', '8A'].map((code, active) => {
    const choice = {
      seatmap,
      segmentCode: flight,
      holders: {},
      active,
      sitter: { isGrownUp: true, carriesInfant: false },
      travelers: cart.travelerInfo,
    };
    const { result } = renderHook(() => useParty(choice, cart));
    const seat = result.current.seatFor(getSeatUIModelFromSeatmapUIModel(code, seatmap)!);
    expect(result.current.stateOf(seat, 'PREFERRED')).toMatchObject({ price: null });
    return result.current.traveler!.addSegmentChoice(seat, seatmap!.seatSelectionFee, flight);
  });
  const chosen = cart.takeSeatsOf(changed);
  // A cart is saved again with each step that follows.
  const saved = await save(await save(chosen));
  expect([chosen.getAmountDue(), saved.getCartTotal(), saved.getAmountDue()]).toEqual([0, 0, 0]);

  await order(saved);
  expect(listSeats((await open('PAGADO')).cart, flight)).toEqual([
    ['8B', true],
    ['8A', true],
  ]);
});
