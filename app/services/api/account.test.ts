import { respondWith, connectToAirline } from '../airlineTestUtils';

test("the token opens the member's page if the server has no one-time codes", async () => {
  const airline = await connectToAirline();
  const { ApiService } = await import('../ApiService');
  const root = JSON.stringify({ _links: {} });
  airline.setFault(({ path }) => (path === '/api/v2/app/' ? respondWith(root) : undefined));
  expect(await ApiService.retrieveSiteCode('mx', 'token')).toBe('token');
  await airline.close();
});
