import { connectToAirline } from '#/services/airlineTestUtils';

import { getEnteredDetails } from './getEnteredDetails';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

let airline: Awaited<ReturnType<typeof connectToAirline>>;
beforeAll(async () => {
  airline = await connectToAirline();
});
afterAll(() => airline.close());

test('a guest who joins finds their own details in the form, but not those of somebody else', async () => {
  const { createAppStore } = await import('#/store/createAppStore');
  const { findTrips } = await import('#/store/trips/tripActions');
  const { prepareBooking } = await import('#/pages/developer/shared/prepareBooking');
  const { dispatch, getState } = await createAppStore({ reset: true });
  await dispatch(findTrips({ code: 'BASICO', lastName: 'Rivera' }));
  const ana = {
    firstName: 'Ana',
    lastName: 'Rivera',
    gender: 'F',
    email: 'ana.rivera@example.com',
  };
  expect(getEnteredDetails(getState())).toMatchObject(ana);
  await dispatch(findTrips({ code: 'SEMANA', lastName: 'Rivera' }));
  expect(getEnteredDetails(getState())).toEqual({});
  await dispatch(prepareBooking());
  expect(getEnteredDetails(getState())).toMatchObject({ firstName: expect.any(String) });
});
