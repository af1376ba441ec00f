import { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';

import { ActionTypes } from './asyncActionTypes';
import boardingPasses from './boardingPasses';

const LEG = 'MEX_CUN_QV_2030-05-01_0600';
const respond = (...seats: string[]) => ({
  type: ActionTypes.RETRIEVE_BOARDING_PASSES.SUCCESS,
  result: new BoardingPassCollectionUIModel(
    { pnr: 'ABIERT', items: seats.map((seatCode) => ({ seat: { seatCode } })) },
    LEG,
  ),
});

test('new boarding passes replace the stored ones, and an empty response removes none', () => {
  const stored = boardingPasses([], respond('9A'));
  const changed = boardingPasses(stored, respond('10C'));
  expect(changed.map(({ items }) => items[0]?.seat.seatCode)).toEqual(['10C']);
  expect(boardingPasses(changed, respond())).toBe(changed);
});
