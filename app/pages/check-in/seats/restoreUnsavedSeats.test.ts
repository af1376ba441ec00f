import { upsellSeat } from '#/models/cart/cartFixtures';
import { makeCart } from '#/models/trips/fixtures';

import { restoreUnsavedSeats } from './restoreUnsavedSeats';

test('a reloaded cart keeps the seats selected before, except on a flight with a cabin upgrade', () => {
  const traveler = { firstName: 'Ana', isSelectedToCheckin: true };
  const before = ['OUT', 'HOME'].reduce(
    (person, flight) => person.addSegmentChoice(upsellSeat('9A', 350), null, flight),
    makeCart([traveler]).travelerInfo.first()!,
  );
  const bookingClasses = [{ segmentCode: 'HOME', bookingClass: 'F' }];
  const [restored] = restoreUnsavedSeats(makeCart([{ ...traveler, bookingClasses }]), [
    before,
  ]).travelerInfo;
  expect(restored!.seats().map(({ segmentCode }) => segmentCode)).toEqual(['OUT']);
});

test('a seat that was paid in the meantime replaces the one selected before', () => {
  const traveler = { firstName: 'Ana', isSelectedToCheckin: true };
  const before = makeCart([traveler])
    .travelerInfo.first()!
    .addSegmentChoice(upsellSeat('9A', 350), null, 'OUT');
  const paid = { segmentClass: 'PaidSegmentChoice', segmentCode: 'OUT', seat: { code: '9A' } };
  const [restored] = restoreUnsavedSeats(makeCart([{ ...traveler, segmentChoices: [paid] }]), [
    before,
  ]).travelerInfo;
  expect(restored!.getUnpaidSeats()).toEqual([]);
});
