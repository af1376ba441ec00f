import { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';

import { ActionTypes } from './asyncActionTypes';
import boardingPasses from './boardingPasses';

const LEG = 'MEX_CUN_QV_2030-05-01_0600';
const answer = (...seats: string[]) => ({
  type: ActionTypes.RETRIEVE_BOARDING_PASSES.SUCCESS,
  result: new BoardingPassCollectionUIModel(
    { pnr: 'ABIERT', items: seats.map((seatCode) => ({ seat: { seatCode } })) },
    LEG,
  ),
});

test('newer passes take the place of those on the device, and an empty answer takes none away', () => {
  const held = boardingPasses([], answer('9A'));
  const changed = boardingPasses(held, answer('10C'));
  expect(changed.map(({ items }) => items[0]?.seat.seatCode)).toEqual(['10C']);
  expect(boardingPasses(changed, answer())).toBe(changed);
});
