import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import { PNRUIModel } from '#/models/trips/PNRUIModel';

import {
  createGetPNRUIModelByPNRCodeSelector,
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from './reservationSelectors';

const trip = (...items: PNRUIModel[]) => new PNRCollectionUIModel({ items });
const reservation = (pnrCode: string, legCode: string) =>
  new PNRUIModel({ pnrCode, legs: [{ segmentCollection: { legCode, segments: [] } }] });

const older = reservation('ABCDEF', 'L1');
const newer = reservation('ABCDEF', 'L2');
const state = {
  tripsCollection: [trip(older), trip(newer, older), trip(reservation('OTHER1', 'L3'))],
};

it('finds the reservation that was added last', () => {
  expect(getPNRUIModelByPNRCode(state, 'ABCDEF')).toBe(newer);
  expect(getPNRUIModelByPNRCode(state, 'NOPE')).toBeNull();
  expect(getLegUIModelByPNRCodeAndLegCode(state, 'ABCDEF', 'L2')).toBe(newer.getAllLegs()[0]);
  expect(getLegUIModelByPNRCodeAndLegCode(state, 'ABCDEF', 'L1')).toBeUndefined();
  expect(getLegUIModelByPNRCodeAndLegCode(state, 'NOPE', 'L1')).toBeNull();
});

it('walks the trips again only for another list or code', () => {
  const select = createGetPNRUIModelByPNRCodeSelector();
  const walk = jest.spyOn(state.tripsCollection, 'findLast');
  select(state, 'ABCDEF');
  select({ ...state }, 'ABCDEF');
  expect(walk).toHaveBeenCalledTimes(1);
});
