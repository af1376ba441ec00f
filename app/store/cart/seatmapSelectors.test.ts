import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { SeatmapCollectionUIModel } from '#/models/cart/seatmaps';
import { makeCart, segmentRecord } from '#/models/trips/fixtures';
import { rootReducer } from '#/reducers/rootReducer';

import { initSeatmap } from './seatmapActions';
import { getSeatRestriction } from './seatmapSelectors';

const FLIGHT = 'MEX_GDL_QV_2026-12-24_0830';

const createTraveler = (data: object) =>
  BookingTravelerUIModel.create({ id: '1', paxType: 'ADULT', ...data });
const bookWithService = (ssrCode: string) =>
  makeCart([
    { id: '1', isSelectedToCheckin: true, paxType: 'ADULT', ssrRemarks: { ssrCodes: [ssrCode] } },
  ]).travelerInfo.get(0)!;

test.each([
  ['of age on the day of the flight', createTraveler({ dateOfBirth: '2008-12-24' }), undefined],
  ['of age a day later', createTraveler({ dateOfBirth: '2008-12-25' }), 'age'],
  ['without a known date of birth', createTraveler({}), undefined],
  ['who requests a wheelchair', createTraveler({ requiresWheelchair: true }), 'wheelchair'],
  ['with a booked wheelchair', bookWithService('WCHC'), 'wheelchair'],
  ['with another booked service', bookWithService('VGML'), undefined],
])('an adult %s has this restriction in an exit row: %s', (_name, traveler, restriction) => {
  const state = rootReducer(
    undefined,
    initSeatmap({
      isMobileSeatmap: true,
      segmentsToDisplay: [FLIGHT],
      totalSegments: 1,
      totalTravelers: 1,
      travelerInfo: [traveler],
    }),
  );
  const seatmapCollection = new SeatmapCollectionUIModel({
    seatmaps: [{ segment: segmentRecord() }],
  });
  const seatmap = { ...state.seatmap, api: { ...state.seatmap.api, seatmapCollection } };
  expect(getSeatRestriction({ ...state, seatmap })).toBe(restriction);
});
