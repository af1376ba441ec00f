import { respondWith, connectToAirline } from './airlineTestUtils';

type Connection = Awaited<ReturnType<typeof connectToAirline>>;

let airline: Connection;
let repository: typeof import('./ApiRepository').ApiRepository;

beforeAll(async () => {
  airline = await connectToAirline();
  ({ ApiRepository: repository } = await import('./ApiRepository'));
});
beforeEach(() => {
  airline.setFault();
  airline.requests.length = 0;
});
afterAll(() => airline.close());

const unknownTraveler = { 'x-qv-user-auth': 'PNR name="Nadie",reservation="ABIERT"' };

it('resolves with errors and failures instead of rejecting', async () => {
  const response = await repository.get({ endpoint: 'pnr', headers: unknownTraveler });
  expect(response).toMatchObject({ code: expect.any(String) });

  const body = { activeCardNo: '0', firstName: 'A', emailAddress: 'a@b.mx', gender: 'F' };
  const endpoint = 'UserProfileSendVerificationEmail';
  expect(await repository.post({ endpoint, params: body })).toMatchObject({ code: '25530704' });

  airline.setFault(() => Promise.reject(new TypeError('offline')));
  expect(await repository.get({ endpoint: 'pnr', headers: unknownTraveler })).toBeUndefined();
  expect(await repository.post({ endpoint, params: body })).toBeInstanceOf(TypeError);
});

it('returns the prices of the insurer as numbers, even if they are sent as texts', async () => {
  const sendPrice = (total: unknown) => [{ currencyPerPassengerArray: [{ currency: { total } }] }];
  airline.setFault(({ path }) =>
    path.includes('chubb') ? respondWith(JSON.stringify(sendPrice('96.50'))) : undefined,
  );
  expect(await repository.get({ endpoint: 'manageAncillariesChubb' })).toEqual(sendPrice(96.5));
});

it('uses the server time on a device whose clock is two days ahead, until the clock is corrected', async () => {
  const { OAuthTokenManager } = await import('./tokens');
  const { now } = await import('#/platform/clock');
  const getClockError = async () => {
    await OAuthTokenManager.flush();
    return Math.abs(now().getTime() - new Date().getTime());
  };
  const dateNow = jest.spyOn(Date, 'now');
  dateNow.mockImplementation(() => new Date().getTime() + 2 * 86_400_000);
  expect(await getClockError()).toBeLessThan(5000);
  dateNow.mockRestore();
  expect(await getClockError()).toBeLessThan(5000);

  // The device sleeps for an hour while the request is pending.
  const HOUR = 3_600_000;
  airline.setFault(() => {
    jest.spyOn(Date, 'now').mockImplementation(() => new Date().getTime() + HOUR);
    return undefined;
  });
  expect(Math.abs((await getClockError()) - HOUR)).toBeLessThan(5000);
  jest.restoreAllMocks();
});

it('saves an entered frequent-flyer number only to the cart of its flow', async () => {
  airline.setFault(({ path }) => (path.includes('/carts/') ? respondWith('{}') : undefined));
  const save = (endpoint: string) =>
    repository.putFFN({}, endpoint, 'Bearer mine', {}, 'mx', 'es', 'MYB-MOBILE', 'c1');
  await save('manualFFNMYB');
  expect(airline.requests).toEqual([
    expect.objectContaining({
      method: 'PUT',
      path: '/api/v2/app/manage/carts/c1?store=mx&pos=MYB-MOBILE&language=es',
      headers: expect.objectContaining({ authorization: 'Bearer mine' }),
    }),
  ]);
  expect(await save('elsewhere')).toEqual({ code: 404 });
});

it('sends consents with the token of the member', async () => {
  const consents = [{ code: 'TNC', status: 'Y' }];
  await repository.acceptTermsAndConsitions({ consents, ffNumber: 12345 }, 'session');
  expect(airline.getRequestsTo('update-consent')[0]).toMatchObject({
    headers: { 'user-token': 'session', authorization: expect.stringMatching(/^Bearer ./) },
    body: { consents, ffNumber: '000012345' },
  });
});

it('returns an error code if the airport region cannot be loaded', async () => {
  expect(await repository.getSubRegionIS('MEXCUN,CUNMEX')).toMatchObject({ httpStatus: 'OK' });
  airline.setFault(({ path }) =>
    path.includes('byIata') ? respondWith('<html></html>', 502) : undefined,
  );
  expect(await repository.getSubRegionIS('MEXCUN')).toMatchObject({ code: 502 });
});
