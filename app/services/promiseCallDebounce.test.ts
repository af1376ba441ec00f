import { invalidatePendingRequests, promiseCallDebounce } from './promiseCallDebounce';

test('a call after a change does not share a request from before it, and later calls share the new request', async () => {
  const resolvers: ((response: string) => void)[] = [];
  const fetchTrip = () =>
    promiseCallDebounce(
      { trip: 'A' },
      () => new Promise<string>((resolve) => resolvers.push(resolve)),
    );
  const before = [fetchTrip(), fetchTrip()];
  invalidatePendingRequests();
  const after = fetchTrip();
  resolvers[0]!('without passes');
  expect(await Promise.all(before)).toEqual(['without passes', 'without passes']);
  const shared = fetchTrip();
  resolvers[1]!('with passes');
  expect(await Promise.all([after, shared])).toEqual(['with passes', 'with passes']);
});
