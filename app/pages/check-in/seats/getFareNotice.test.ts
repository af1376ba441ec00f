import { SeatUIModel } from '#/models/cart/seatmaps';
import { makeCart, makeLegIn } from '#/models/trips/fixtures';

import { getFareNotice } from './getFareNotice';

const free = new SeatUIModel({ code: '16A', status: 'AVAILABLE' });
const leg = makeLegIn(5);
const [segment] = leg.segments;

test.each([
  ['BASIC', 'BUY_BACK', [free], 'choose'],
  ['BASIC', 'BUY_BACK', [], 'full'],
  ['BASIC', 'HIDE_SEATMAP', [], 'full'],
  ['BASIC', undefined, [free], null],
  ['BASIC', 'SHOW_SEATMAP', [free], null],
  ['CLASSIC', 'SHOW_SEATMAP', [free], 'choose'],
  ['CLASSIC', 'SHOW_SEATMAP', [], 'full'],
  ['ALTIVA', 'SHOW_SEATMAP', [], null],
])('a fare %s with %s and the seats %j is told "%s"', (fareFamily, type, seats, notice) => {
  const flight = {
    cart: makeCart([{ firstName: 'Ana', isSelectedToCheckin: true }]),
    leg: leg.change({ seatSelectionType: type }),
    segment: segment!.change({ fareFamily }),
    seats,
  };
  expect(getFareNotice(flight)).toBe(notice);
});
