import { connectToAirline } from '#/services/airlineTestUtils';

import { demoBookings, getDemoBooking } from './demoBookings';

jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));
jest.mock('#/config/theme', () => ({ images: {}, colors: {} }));

let airline: Awaited<ReturnType<typeof connectToAirline>>;

beforeAll(async () => (airline = await connectToAirline()));
afterAll(() => airline.close());

it('puts the store into the state of an open check-in', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { Preloader } = await import('./Preloader');
  const { getState } = await createAppStore({ reset: true });
  await expect(Preloader.preload('seats')).rejects.toThrow(
    "There is no preloader with name 'seats'",
  );
  await Preloader.preload('checkIn');
  expect(getState().pnr.pnr.pnrCode).toBe(getDemoBooking(new Date()).ticketNumber);
  expect(getState().shoppingCart.cartModel.getNumberOfTravelers()).toBeGreaterThan(0);
});

it('finds a demo booking with open check-in for each day', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { retrievePNR } = await import('#/store/api/lookupActions');
  const { dispatch, getState } = await createAppStore();
  for (const day of ['7/1', ...Object.keys(demoBookings)]) {
    const booking = getDemoBooking(new Date(`2027/${day} UTC`));
    await dispatch(retrievePNR('us', 'TICKET', booking, 'CHECKIN'));
    const found = getState().pnr.pnrCollection.getPNRByIndex(0);
    const [leg] = found?.getAllLegs() ?? [];
    expect([day, found?.pnrCode, leg?.checkinStatus]).toEqual([day, booking.ticketNumber, 'OPEN']);
  }
});
