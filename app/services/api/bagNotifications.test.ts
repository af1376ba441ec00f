import { makeLeg } from '#/models/trips/fixtures';

import { connectToAirline } from '../airlineTestUtils';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let bags: typeof import('./bagNotifications');

beforeAll(async () => {
  airline = await connectToAirline();
  bags = await import('./bagNotifications');
});
beforeEach(() => airline.restart());
afterAll(() => airline.close());

const getConfig = (smartNotify: string, smartNotifySwitch: string) => {
  const { segments } = makeLeg();
  return bags.getSmartNotificationConfig({
    storefrontData: { smartNotify, smartNotifySwitch },
    storefront: 'mx',
    language: 'es',
    pnrCode: 'ABIERT',
    segments,
    currentSegment: segments[0]!,
  });
};

const getRequestedPaths = () =>
  airline.requests.flatMap(({ path }) => /availableStations|statusBagNotify/.exec(path)?.[0] ?? []);

test.each([
  ['no bag services', '', '', []],
  ['only bag tracking', 'true', '', ['availableStations']],
  ['bag notifications', '', 'true', ['availableStations', 'statusBagNotify']],
])(
  'sends only the requests that a market with %s needs',
  async (_offer, smartNotify, hasSwitch, paths) => {
    await expect(getConfig(smartNotify, hasSwitch)).resolves.toEqual({
      hasSmartNotifySuscription: false,
      isSegmentInIatas: paths.length > 0,
    });
    expect(getRequestedPaths()).toEqual(paths);
  },
);

test('a failed request means that there are no bag notifications', async () => {
  airline.setFault(() => Promise.reject(new Error('no network')));
  await expect(getConfig('true', 'true')).resolves.toEqual({
    hasSmartNotifySuscription: false,
    isSegmentInIatas: false,
  });
});
