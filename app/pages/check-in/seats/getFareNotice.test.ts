import { SeatUIModel } from '#/models/cart/seatmaps';
import { makeCart, makeLegIn } from '#/models/trips/fixtures';

import { setUpCheckInTests } from '../shared/checkInTestUtils';
import { getFareNotice, isSeatSelectionCharged } from './getFareNotice';

const { open, fetchSeatmaps } = setUpCheckInTests();

const free = new SeatUIModel({ code: '16A', status: 'AVAILABLE' });
const leg = makeLegIn(5);
const [segment] = leg.segments;

test.each([
  ['BASIC', 'BUY_BACK', [free], 'seats-on-sale'],
  ['BASIC', 'BUY_BACK', [], 'seats-sold-out'],
  ['BASIC', 'HIDE_SEATMAP', [], 'seats-sold-out'],
  ['BASIC', undefined, [free], null],
  ['BASIC', 'SHOW_SEATMAP', [free], null],
  ['CLASSIC', 'SHOW_SEATMAP', [free], 'seats-on-sale'],
  ['CLASSIC', 'SHOW_SEATMAP', [], 'seats-sold-out'],
  ['ALTIVA', 'SHOW_SEATMAP', [], null],
])(
  'the fare %s with %s and the free seats %j gets the notice "%s"',
  (fareFamily, type, seats, notice) => {
    const flight = {
      cart: makeCart([{ firstName: 'Ana', isSelectedToCheckin: true }]),
      leg: leg.change({ seatSelectionType: type }),
      segment: segment!.change({ fareFamily }),
      seats,
    };
    expect(getFareNotice(flight)).toBe(notice);
  },
);

test('a Basic fare shows no seat fee if the company or the tier of the traveler pays it', async () => {
  const { ApiRepository } = await import('#/services/ApiRepository');
  const isCharged = async (pnr: string) => {
    const { cart, leg } = await open(pnr);
    const seats = (await fetchSeatmaps(cart)).getAvailableSeats(leg.getSegmentCodesForSeatmap(), 0);
    return isSeatSelectionCharged({ cart, seats });
  };
  expect([await isCharged('BASICO'), await isCharged('EMPRES')]).toEqual([true, false]);
  const gold = { frequentFlyerNumber: '100200302', frequentFlyerProgram: 'QV' };
  await ApiRepository.putFFNAssociation({ pnr: 'BASICO', lastName: 'Rivera', ...gold }, '');
  expect(await isCharged('BASICO')).toBe(false);
});
