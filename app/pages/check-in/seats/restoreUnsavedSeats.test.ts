import { upsellSeat } from '#/models/cart/cart.fixture';
import { makeCart } from '#/models/trips/fixtures';

import { restoreUnsavedSeats } from './restoreUnsavedSeats';

test('a cart that was read anew keeps the seats chosen before, but not behind a better cabin', () => {
  const traveler = { firstName: 'Ana', isSelectedToCheckin: true };
  const before = ['OUT', 'HOME'].reduce(
    (one, flight) => one.addSegmentChoice(upsellSeat('9A', 350), null, flight),
    makeCart([traveler]).travelerInfo.first()!,
  );
  const bookingClasses = [{ segmentCode: 'HOME', bookingClass: 'F' }];
  const [now] = restoreUnsavedSeats(makeCart([{ ...traveler, bookingClasses }]), [
    before,
  ]).travelerInfo;
  expect(now!.seats().map(({ segmentCode }) => segmentCode)).toEqual(['OUT']);
});

test('a seat that was paid meanwhile stays, whatever was chosen before', () => {
  const traveler = { firstName: 'Ana', isSelectedToCheckin: true };
  const before = makeCart([traveler])
    .travelerInfo.first()!
    .addSegmentChoice(upsellSeat('9A', 350), null, 'OUT');
  const paid = { segmentClass: 'PaidSegmentChoice', segmentCode: 'OUT', seat: { code: '9A' } };
  const [now] = restoreUnsavedSeats(makeCart([{ ...traveler, segmentChoices: [paid] }]), [
    before,
  ]).travelerInfo;
  expect(now!.getUnpaidSeats()).toEqual([]);
});
