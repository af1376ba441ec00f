import { setUpCheckInTests } from './checkInTestUtils';
import { findNextScreen } from './findNextScreen';

const { open, save } = setUpCheckInTests();

test.each([
  ['A Mexican who visits New York', 'VISADO', 'MX', 'MX', 'stay'],
  ['A Mexican who lives in New York', 'VISADO', 'MX', 'US', 'visa'],
  ['An American who lives in Mexico', 'VISADO', 'US', 'MX', 'flow'],
  ['A Mexican who visits Madrid', 'MUNDOS', 'MX', 'MX', 'stay'],
  ['A Mexican who lives in Lisbon, on the way to Madrid', 'MUNDOS', 'MX', 'PT', 'passenger'],
  ['A German on the way to Madrid', 'MUNDOS', 'DE', 'MX', 'passenger'],
])('%s is asked only for missing data', async (_who, code, nationality, residence, next) => {
  const { cart } = await open(code);
  const saved = await save(
    cart.updateTravelerInCart(
      {
        passportNumber: 'G60318275',
        passportExpiry: '2099-01-01',
        passportIssuer: nationality,
        passportNationality: nationality,
        passportResidence: residence,
        destinationAddress: '1 Ocean Drive',
        destinationCity: 'New York',
        destinationState: 'NY',
      },
      cart.travelerInfo.first()!.id,
    ),
  );
  expect(findNextScreen(saved, 0).kind).toBe(next);
});
