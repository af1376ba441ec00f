import type { PassengerFormValues } from '#/models/cart/passengerFormValues';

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

const passport = { passportNumber: 'G60318275', passportExpiry: '2099-01-01' };

const completeDocuments = {
  ...passport,
  passportIssuer: 'MX',
  passportNationality: 'MX',
  passportResidence: 'MX',
  stayType: 'BUSINESS',
  returnDate: '2099-01-01',
  type: '1',
  number: 'K1234567',
  issueCity: 'MX',
  expirationDate: '2099-01-01',
  applicableCountryCode: 'US',
};

test('travelers can correct their stay and visa, unless their passport makes both unnecessary', async () => {
  const { cart } = await open('VISADO');
  const update = (from: typeof cart, values: PassengerFormValues) =>
    save(from.updateTravelerInCart(values, from.travelerInfo.first()!.id));
  const address = { destinationAddress: '1 Ocean Drive', destinationCity: 'New York' };
  const complete = await update(cart, {
    ...completeDocuments,
    ...address,
    destinationState: 'NY',
  });
  expect(complete.travelerInfo.first()).toMatchObject({
    shouldFillTimaticInfo: false,
    shouldFillTimaticVisaInfo: false,
  });
  const listScreens = (from: typeof cart) =>
    (['person', 'stay', 'visa'] as const).map((form) => findNextScreen(from, 0, form).kind);
  expect(listScreens(complete)).toEqual(['stay', 'visa', 'flow']);
  const american = { ...passport, passportIssuer: 'US', passportNationality: 'US' };
  expect(listScreens(await update(complete, american))).toEqual(['flow', 'flow', 'flow']);
});

test('the question about a trip to Havana is asked only once', async () => {
  const { cart } = await open('HABANA');
  const saved = await save(
    cart.updateTravelerInCart(completeDocuments, cart.travelerInfo.first()!.id),
  );
  expect(saved.travelerInfo.first()!.timaticInfo!.returnDate).toBeTruthy();
  expect(findNextScreen(saved, 0).kind).not.toBe('stay');
});

test('a visa for another flight of the trip is not offered for removal', async () => {
  const { cart } = await open('MUNDOS');
  const findAfterStay = async (visaCountry: string) => {
    const values = { ...completeDocuments, applicableCountryCode: visaCountry };
    const saved = await save(cart.updateTravelerInCart(values, cart.travelerInfo.first()!.id));
    return findNextScreen(saved, 0, 'stay', 'ES').kind;
  };
  expect(await findAfterStay('ES')).toBe('visa');
  expect(await findAfterStay('US')).toBe('passenger');
});
