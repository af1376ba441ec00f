import { respondWith, connectToAirline } from '../airlineTestUtils';

jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));

test("the member's page is opened by the token where the airline has no codes for it", async () => {
  const airline = await connectToAirline();
  const { ApiService } = await import('../ApiService');
  const root = JSON.stringify({ _links: {} });
  airline.setFault(({ path }) => (path === '/api/v2/app/' ? respondWith(root) : undefined));
  expect(await ApiService.retrieveSiteCode('mx', 'token')).toBe('token');
  await airline.close();
});
