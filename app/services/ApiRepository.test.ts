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

const nobody = { 'x-qv-user-auth': 'PNR name="Nadie",reservation="ABIERT"' };

it('answers errors and failures as values', async () => {
  const refused = await repository.get({ endpoint: 'pnr', headers: nobody });
  expect(refused).toMatchObject({ code: expect.any(String) });

  const body = { activeCardNo: '0', firstName: 'A', emailAddress: 'a@b.mx', gender: 'F' };
  const endpoint = 'UserProfileSendVerificationEmail';
  expect(await repository.post({ endpoint, params: body })).toMatchObject({ code: '25530704' });

  airline.setFault(() => Promise.reject(new TypeError('offline')));
  expect(await repository.get({ endpoint: 'pnr', headers: nobody })).toBeUndefined();
  expect(await repository.post({ endpoint, params: body })).toBeInstanceOf(TypeError);
});

it('follows the clock of the airline on a device that is two days ahead, until it is set right', async () => {
  const { OAuthTokenManager } = await import('./tokens');
  const { now } = await import('#/platform/clock');
  const getError = async () => {
    await OAuthTokenManager.flush();
    return Math.abs(now().getTime() - new Date().getTime());
  };
  const device = jest.spyOn(Date, 'now');
  device.mockImplementation(() => new Date().getTime() + 2 * 86_400_000);
  expect(await getError()).toBeLessThan(5000);
  device.mockRestore();
  expect(await getError()).toBeLessThan(5000);

  // It sleeps for an hour while the answer is on its way.
  const HOUR = 3_600_000;
  airline.setFault(() => {
    jest.spyOn(Date, 'now').mockImplementation(() => new Date().getTime() + HOUR);
    return undefined;
  });
  expect(Math.abs((await getError()) - HOUR)).toBeLessThan(5000);
  jest.restoreAllMocks();
});

it('saves a typed frequent-flyer number on the cart of its own flow alone', async () => {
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

it('sends consents in the name of the member', async () => {
  const consents = [{ code: 'TNC', status: 'Y' }];
  await repository.acceptTermsAndConsitions({ consents, ffNumber: 12345 }, 'session');
  expect(airline.sentTo('update-consent')[0]).toMatchObject({
    headers: { 'user-token': 'session', authorization: expect.stringMatching(/^Bearer ./) },
    body: { consents, ffNumber: '000012345' },
  });
});

it('tells a failed region by its code', async () => {
  expect(await repository.getSubRegionIS('MEXCUN,CUNMEX')).toMatchObject({ httpStatus: 'OK' });
  airline.setFault(({ path }) =>
    path.includes('byIata') ? respondWith('<html></html>', 502) : undefined,
  );
  expect(await repository.getSubRegionIS('MEXCUN')).toMatchObject({ code: 502 });
});
