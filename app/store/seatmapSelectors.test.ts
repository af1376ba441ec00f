import { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { SeatmapCollectionUIModel } from '#/models/cart/seatmaps';
import { segmentRecord } from '#/models/trips/fixtures';
import { rootReducer } from '#/reducers/rootReducer';

import { initSeatmap } from './seatmapActions';
import { getSeatOccupant } from './seatmapSelectors';

const FLIGHT = 'MEX_GDL_QV_2026-12-24_0830';

test.each([
  ['a traveler who is of age on the day of the flight', '2008-12-24', true],
  ['a traveler who comes of age a day later', '2008-12-25', false],
  ['an adult without a known date of birth', null, true],
])('%s (born on %s) gets a seat as an adult: %s', (_traveler, dateOfBirth, isAdult) => {
  const travelerInfo = [BookingTravelerUIModel.create({ id: '1', paxType: 'ADULT', dateOfBirth })];
  const state = rootReducer(
    undefined,
    initSeatmap({
      isMobileSeatmap: true,
      segmentsToDisplay: [FLIGHT],
      totalSegments: 1,
      totalTravelers: 1,
      travelerInfo,
    }),
  );
  const seatmapCollection = new SeatmapCollectionUIModel({
    seatmaps: [{ segment: segmentRecord() }],
  });
  const seatmap = { ...state.seatmap, api: { ...state.seatmap.api, seatmapCollection } };
  expect(getSeatOccupant({ ...state, seatmap })).toEqual({ isAdult, carriesInfant: false });
});
