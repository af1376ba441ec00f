import BookingTravelerSimplifiedModel from './BookingTravelerSimplifiedModel';
import { isFirstPaxFulfilled } from './travelerSlots';

const email = 'ana@example.com';
const phone = { isoCode: 'MX', phoneNumber: '5512345678' };

test.each([
  [{ email, phone }, true],
  [{ email }, false],
  [{ phone }, false],
])('the first passenger needs an email and a phone: %j', (contact, isFulfilled) => {
  const selectedPassenger = new BookingTravelerSimplifiedModel(contact);
  expect(isFirstPaxFulfilled([{ selectedPassenger }])).toBe(isFulfilled);
});
