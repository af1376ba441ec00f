import BookingTravelerSimplifiedModel from './BookingTravelerSimplifiedModel';
import { isFirstPaxFulfilled } from './travelerSlots';

const email = 'ana@example.com';
const phone = { isoCode: 'MX', phoneNumber: '5512345678' };

test.each([
  [{ email, phone }, true],
  [{ email }, false],
  [{ phone }, false],
])('the airline reaches a party by an e-mail address and a phone: %j', (known, isReached) => {
  const selectedPassenger = new BookingTravelerSimplifiedModel(known);
  expect(isFirstPaxFulfilled([{ selectedPassenger }])).toBe(isReached);
});
