import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import { PNRUIModel } from '#/models/trips/PNRUIModel';

import {
  createGetPNRUIModelByPNRCodeSelector,
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from './reservationSelectors';

const createTrip = (...items: PNRUIModel[]) => new PNRCollectionUIModel({ items });
const createReservation = (pnrCode: string, legCode: string) =>
  new PNRUIModel({ pnrCode, legs: [{ segmentCollection: { legCode, segments: [] } }] });

const older = createReservation('ABCDEF', 'L1');
const newer = createReservation('ABCDEF', 'L2');
const state = {
  tripsCollection: [
    createTrip(older),
    createTrip(newer, older),
    createTrip(createReservation('OTHER1', 'L3')),
  ],
};

it('finds the reservation that was added last', () => {
  expect(getPNRUIModelByPNRCode(state, 'ABCDEF')).toBe(newer);
  expect(getPNRUIModelByPNRCode(state, 'NOPE')).toBeNull();
  expect(getLegUIModelByPNRCodeAndLegCode(state, 'ABCDEF', 'L2')).toBe(newer.getAllLegs()[0]);
  expect(getLegUIModelByPNRCodeAndLegCode(state, 'ABCDEF', 'L1')).toBeUndefined();
  expect(getLegUIModelByPNRCodeAndLegCode(state, 'NOPE', 'L1')).toBeNull();
});

it('searches the trips again only for another list or code', () => {
  const select = createGetPNRUIModelByPNRCodeSelector();
  const findLast = jest.spyOn(state.tripsCollection, 'findLast');
  select(state, 'ABCDEF');
  select({ ...state }, 'ABCDEF');
  expect(findLast).toHaveBeenCalledTimes(1);
});
