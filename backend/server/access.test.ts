/*
 * These tests send real HTTP requests to one local server that they share, and check who is let in
 * and which bodies are refused. Most go through the test client, which adds the app's headers;
 * those that call `fetch` directly do so to leave these headers out or to send a raw body. The
 * server reads its time from `client.clock`, so a test that moves the clock must set it back for
 * the tests after it.
 */
import { type Client, startClient } from '../testClient';

let client: Client;
beforeAll(async () => {
  client = await startClient(new Date('2026-12-22T18:00:00Z'));
});

test.each([
  ['without a token', {}, 401],
  ['with a made-up token', { authorization: 'Bearer x' }, 401],
])('rejects a request %s with an error document', async (_case, headers, status) => {
  const { href } = client.roots.v2._links.flightStatus!;
  const reply = await client.send('GET', href, { headers });
  expect(reply).toMatchObject({ status, body: { code: 'TOKEN_INVALID', actionable: 'RETRY' } });
});

test('each client of the app can call only its own endpoints', async () => {
  const grant = await client.send<{ grantAccess: string }>('GET', '/api/v1/qv-grant/grantAccess', {
    headers: { Authorization: `Basic ${btoa('checkin:local')}`, access_type: 'client_credentials' },
  });
  // This token replaces the client's own one, because `call` applies the given headers last.
  const headers = { authorization: `Bearer ${grant.body.grantAccess}` };
  const fetchErrorCode = async (name: string) =>
    (await client.call('GET', name, { headers })).body.code;
  expect(await fetchErrorCode('flightStatus')).not.toBe('CLIENT_REFUSED');
  expect(await fetchErrorCode('airports')).toBe('CLIENT_REFUSED');
  expect(await fetchErrorCode('manageSeatmaps')).toBe('CLIENT_REFUSED');
});

test('an access token expires after an hour', async () => {
  client.clock.now = new Date('2026-12-22T19:01:00Z');
  expect((await client.call('GET', 'airports')).status).toBe(401);
  // The same token works again, because `checkAccess` refuses an expired grant without deleting
  // it.
  client.clock.now = new Date('2026-12-22T18:00:00Z');
  expect((await client.call('GET', 'airports')).status).toBe(200);
});

test('rejects requests without the app header, and clients without credentials', async () => {
  const content = await fetch(`${client.address}/cms/api/v1/control-panel`);
  const grant = await fetch(`${client.address}/api/v1/qv-grant/grantAccess`);
  expect([content.status, grant.status]).toEqual([403, 401]);
});

test('lets a browser on another port send the app’s own headers', async () => {
  const requestedHeaders = 'x-qv-app,user-token,devicetoken';
  const reply = await fetch(`${client.address}/api/v2/app/`, {
    method: 'OPTIONS',
    headers: { 'Access-Control-Request-Headers': requestedHeaders },
  });
  // The listener answers OPTIONS before it looks for a route or checks access, so neither a token
  // nor the app header is needed.
  expect(reply.status).toBe(204);
  expect(reply.headers.get('access-control-allow-headers')).toBe(requestedHeaders);
  expect(reply.headers.get('access-control-expose-headers')).toBe('geo_info, date');
});

test.each([
  ['no JSON', '{'],
  ['nested too deep', '['.repeat(8000) + ']'.repeat(8000)],
  ['a list with too many items', `[${'0,'.repeat(2000)}0]`],
  ['with a key that is reserved for maps', '{"data":{"$map":[1]}}'],
  ['larger than any record', ' '.repeat(5_000_001), 'BODY_TOO_LARGE'],
])('rejects a body that is %s', async (_what, body, code = 'UNREADABLE_BODY') => {
  // No headers are needed to get these errors, because the body is read and checked before access
  // is.
  const reply = await fetch(`${client.address}/api/v1/app/attestation/GetQRCodes`, {
    method: 'POST',
    body,
  });
  expect(await reply.json()).toMatchObject({ code, actionable: 'FIX' });
});
