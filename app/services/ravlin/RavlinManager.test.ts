import { respondWith, connectToAirline, neverRespond } from '../airlineTestUtils';
import { getAuthHeaderForTicket } from '../headers';

type Connection = Awaited<ReturnType<typeof connectToAirline>>;

let airline: Connection;
let manager: typeof import('./RavlinManager').RavlinManager;
let setClock: typeof import('#/platform/clock').setClock;
let serverTime: Date;

const HOUR = 3_600_000;
const later = (milliseconds: number) => new Date(Date.now() + milliseconds);
const owner = { 'X-QV-User-Auth': getAuthHeaderForTicket('ABIERT', 'Rivera') };

const read = (endpoint: string, force = false) =>
  manager.get('V2', 'GLOBAL', endpoint, { headers: owner }, (record) => record._data, force);

const getIdentities = () =>
  airline
    .getRequestsTo('grantAccess')
    .map(({ headers }) => atob(headers.authorization!.slice(6)).split(':')[0]);

beforeEach(async () => {
  jest.resetModules();
  serverTime = new Date();
  airline = await connectToAirline({ now: () => serverTime });
  manager = (await import('./RavlinManager')).RavlinManager;
  ({ setClock } = await import('#/platform/clock'));
});

afterEach(async () => {
  setClock();
  jest.useRealTimers();
  await airline.close();
});

it('reads the root document once for parallel calls, and each endpoint with its own token', async () => {
  await Promise.all([read('manage'), read('pnr'), read('pnr')]);
  expect(airline.requests.filter(({ path }) => path === '/api/v2/app/')).toHaveLength(1);
  expect(getIdentities()).toEqual(['manage', 'checkin']);

  const manage = airline.getRequestsTo('/manage/pnr')[0]!;
  const pnr = airline.getRequestsTo('/checkin/pnr')[0]!;
  expect(manage.headers.authorization).toMatch(/^Bearer /);
  expect(pnr.headers.authorization).not.toBe(manage.headers.authorization);
});

it('replaces headers of the caller by its own', async () => {
  await manager.get(
    'V2',
    'GLOBAL',
    'pnr',
    { headers: { ...owner, Authorization: 'mine', 'x-qv-app': 'mine', lang: undefined } },
    (record) => record,
  );
  const { headers } = airline.getRequestsTo('/checkin/pnr')[0]!;
  expect(headers['x-qv-app']).not.toBe('mine');
  expect(headers.authorization).toMatch(/^Bearer /);
  expect(headers).not.toHaveProperty('lang');
});

it('authenticates by realm in version 1 of the API', async () => {
  const body = { flightData: { pnr: 'ABIERT' }, deviceData: { deviceToken: 'phone' } };
  await manager.post('V1', 'GLOBAL', 'addFlights', {}, body);
  expect(airline.getRequestsTo('notifications')[0]!.headers.authorization).toMatch(
    /^Nimbra realm=/,
  );
  expect(getIdentities()).toEqual([]);
});

it('reads the root document again with a new default token if the first token is rejected', async () => {
  let refusals = 0;
  airline.setFault(({ path }) =>
    path === '/api/v2/app/' && refusals++ === 0
      ? respondWith('{"code":"1","actionable":"RETRY"}', 401)
      : undefined,
  );
  await expect(read('pnr')).resolves.toBeDefined();
  expect(getIdentities()).toEqual(['checkin', 'default']);
});

describe('a token', () => {
  it('is renewed once after it has expired', async () => {
    await read('pnr');
    setClock(later(HOUR));
    await Promise.all(Array.from({ length: 10 }, () => read('pnr')));
    expect(getIdentities()).toEqual(['checkin', 'checkin']);
  });

  it('is renewed once after the server has rejected it', async () => {
    await read('pnr');
    serverTime = later(2 * HOUR);
    await Promise.all(Array.from({ length: 10 }, () => read('pnr')));
    expect(getIdentities()).toEqual(['checkin', 'checkin']);
  });

  it('can only be replaced early for check-in', async () => {
    await Promise.all([read('pnr'), read('manage')]);
    await read('pnr', true);
    await read('manage', true);
    expect(getIdentities().sort()).toEqual(['checkin', 'checkin', 'manage']);
  });
});

it('sends a wrong password only once', async () => {
  const body = { riviDidazoNumber: '100200300', password: 'wrong' };
  await expect(manager.post('V2', 'PROFILE', 'userProfileSignInV2', {}, body)).rejects.toEqual(
    expect.objectContaining({ code: '500010', responseStatus: 401, serviceType: 'PROFILE' }),
  );
  expect(airline.getRequestsTo('sign-in')).toHaveLength(1);
});

describe('a failed request', () => {
  it.each([
    ['an error document', () => respondWith('{"code":"7","actionable":"ABORT"}', 500), '7', 500],
    ['one that claims success', () => respondWith('{"code":"7","actionable":"FIX"}'), '7', 200],
    ['a web page', () => respondWith('<html></html>', 502), undefined, 502],
    ['a web page that claims success', () => respondWith('<html></html>'), undefined, 200],
    ['an empty response', () => respondWith(''), undefined, undefined],
    ['no connection', () => Promise.reject(new TypeError('offline')), undefined, undefined],
  ])('rejects after %s, and the next one succeeds', async (_, fault, code, responseStatus) => {
    await read('pnr');
    airline.setFault(fault);
    const failure = await read('pnr').catch((error: unknown) => error);
    expect(failure).toMatchObject({ serviceType: 'GLOBAL' });
    expect(failure).toEqual(expect.objectContaining({ ...(code && { code }) }));
    expect((failure as { responseStatus?: number }).responseStatus).toBe(responseStatus);

    airline.setFault();
    await expect(read('pnr')).resolves.toBeDefined();
  });

  it('rejects an empty record, because an empty cart would cost nothing', async () => {
    airline.setFault(({ path }) => (path.includes('/booking/') ? respondWith('{}') : undefined));
    const opened = manager.post('V2', 'BOOKING', 'shoppingCartCollection', {}, {}, (cart) => cart);
    await expect(opened).rejects.toMatchObject({ serviceType: 'BOOKING' });
  });

  it('does not affect later ones, even if it was the first', async () => {
    airline.setFault(() => respondWith('{"hello":"there"}'));
    await expect(read('pnr')).rejects.toMatchObject({ authError: true, serviceType: 'GLOBAL' });
    airline.setFault(({ path }) =>
      path === '/api/v2/app/' ? respondWith('{"hello":"there"}') : undefined,
    );
    await expect(read('pnr')).rejects.toMatchObject({ responseStatus: 200 });
    airline.setFault();
    await expect(read('pnr')).resolves.toBeDefined();
  });

  it('rejects after a timeout if the server does not respond', async () => {
    await read('pnr');
    jest.useFakeTimers();
    airline.setFault((_, signal) => neverRespond(signal));
    const failure = read('pnr').catch((error: unknown) => error);
    await jest.advanceTimersByTimeAsync(20_000);
    expect(await failure).toMatchObject({ serviceType: 'GLOBAL' });
  });
});
