import { upsellSeat } from '#/models/cart/cartFixtures';
import { makeCart } from '#/models/trips/fixtures';

import { restoreUnsavedSeats } from './restoreUnsavedSeats';

test('a reloaded cart keeps the seats selected before, except on a flight that has been upgraded since', () => {
  const createCart = (...premiumFlights: string[]) =>
    makeCart([
      {
        firstName: 'Ana',
        isSelectedToCheckin: true,
        bookingClasses: premiumFlights.map((segmentCode) => ({ segmentCode, bookingClass: 'F' })),
      },
    ]);
  const before = ['OUT', 'HOME', 'PREMIUM'].reduce(
    (person, flight) => person.addSegmentChoice(upsellSeat('9A', 350), null, flight),
    createCart('PREMIUM').travelerInfo.first()!,
  );
  const [restored] = restoreUnsavedSeats(createCart('PREMIUM', 'HOME'), [before]).travelerInfo;
  expect(restored!.seats().map(({ segmentCode }) => segmentCode)).toEqual(['OUT', 'PREMIUM']);
});

test.each([
  ['a selected seat that was paid in the meantime is not paid again', '9A', []],
  ['travelers with a paid seat keep the other one that they have selected', '8A', ['9A']],
])('%s', (_name, paidSeat, unpaidSeats) => {
  const traveler = { firstName: 'Ana', isSelectedToCheckin: true };
  const before = makeCart([traveler])
    .travelerInfo.first()!
    .addSegmentChoice(upsellSeat('9A', 350), null, 'OUT');
  const paid = { segmentClass: 'PaidSegmentChoice', segmentCode: 'OUT', seat: { code: paidSeat } };
  const [restored] = restoreUnsavedSeats(makeCart([{ ...traveler, segmentChoices: [paid] }]), [
    before,
  ]).travelerInfo;
  expect(restored!.getUnpaidSeats().map((seat) => seat.getSeatCode())).toEqual(unpaidSeats);
});
