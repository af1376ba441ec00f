import AsyncStorage from '@react-native-async-storage/async-storage';

import { waitFor } from '@testing-library/react-native';
import { setClock } from '#/platform/clock';
import { respondWith, connectToAirline, createCredentials } from '#/services/airlineTestUtils';
import { type AppStore, isFailure } from '#/store/asyncActions';

jest.mock('#/config/showMessage', () => ({ showMessage: jest.fn() }));
jest.mock('#/config/NavigationService', () => ({ NavigationService: {} }));

const ANA = '100200302';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let addTrips: typeof import('./addTrips').addTrips;
let toReservationCode: typeof import('./lookupForm').toReservationCode;
let store: AppStore;

const add = async (code: string) => {
  const found = await store.dispatch(addTrips({ lastName: 'Rivera', code }));
  return Array.isArray(found) ? found.map(({ pnrCode }) => pnrCode) : found;
};
const getAssociationResults = () =>
  store.getState().recentFFN.map(({ pnr, ffnAssociation }) => [pnr, ffnAssociation]);

beforeAll(async () => {
  airline = await connectToAirline();
  ({ addTrips } = await import('./addTrips'));
  ({ toReservationCode } = await import('./lookupForm'));
});
beforeEach(async () => {
  await airline.restart();
  await AsyncStorage.clear();
  store = await (await import('#/store/createAppStore')).createAppStore({ reset: true });
});
afterAll(() => airline.close());

const signIn = async () => {
  const { signInUserProfile } = await import('#/store/api/signInActions');
  await store.dispatch(signInUserProfile(createCredentials(ANA)));
};

it('adds the trip of a guest only on this device, and fails for an unknown code', async () => {
  expect(await add('CONEXI')).toEqual(['CONEXI']);
  expect(isFailure(await add('NADIE1'))).toBe(true);
  expect(airline.getRequestsTo('ffn-association')).toEqual([]);
  expect(getAssociationResults()).toEqual([]);
});

it('does not add a trip that is too old for My trips', async () => {
  setClock(new Date(Date.now() + 90 * 24 * 3_600_000));
  const added = await add('CONEXI');
  setClock();
  expect(added).toBe('too-old');
  expect(store.getState().tripsCollection).toEqual([]);
  expect(airline.getRequestsTo('notifications')).toEqual([]);
});

it('tells a guest that the trip could not be stored on a full device', async () => {
  const { storage } = await import('#/platform/storage');
  const { showMessage } = await import('#/config/showMessage');
  jest.spyOn(console, 'warn').mockImplementation();
  const write = jest.spyOn(storage, 'setMany').mockRejectedValue(new Error('QuotaExceededError'));
  await add('CONEXI');
  await airline.waitForResponses();
  await waitFor(() => expect(showMessage).toHaveBeenCalledTimes(1));
  write.mockRestore();
  await add('PARADA');
  await airline.waitForResponses();
  expect(showMessage).toHaveBeenCalledTimes(1);
});

it('adds the number of a member to the trip, and records when the server rejects it', async () => {
  await signIn();
  await add('SEMANA');
  expect(store.getState().profile.myTrips.map(({ pnrCode }) => pnrCode)).toContain('SEMANA');
  airline.setFault(({ path }) =>
    path.includes('ffn-association') ? respondWith('{"code":"22111304"}', 409) : undefined,
  );
  await add('PARADA');
  expect(getAssociationResults()).toEqual([
    ['SEMANA', 'SUCCESS'],
    ['PARADA', 'FAIL'],
  ]);
});

it.each([
  ['ab-12 cd9', 'AB12CD'],
  ['912 2233-445566 77', '9122233445566'],
  ['--', ''],
])('reads "%s" as the code %s', (input, code) => {
  expect(toReservationCode(input)).toBe(code);
});
