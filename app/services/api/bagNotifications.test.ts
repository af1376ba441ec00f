import { makeLeg } from '#/models/trips/fixtures';

import { connectToAirline } from '../airlineTestUtils';

let airline: Awaited<ReturnType<typeof connectToAirline>>;
let bags: typeof import('./bagNotifications');

beforeAll(async () => {
  airline = await connectToAirline();
  bags = await import('./bagNotifications');
});
beforeEach(() => airline.renew());
afterAll(() => airline.close());

const askFor = (smartNotify: string, smartNotifySwitch: string) => {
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

const asked = () =>
  airline.requests.flatMap(({ path }) => /availableStations|statusBagNotify/.exec(path)?.[0] ?? []);

test.each([
  ['nothing', '', '', []],
  ['only where bags are', 'true', '', ['availableStations']],
  ['news of them too', '', 'true', ['availableStations', 'statusBagNotify']],
])(
  'a market that offers %s is asked for no more',
  async (_offer, smartNotify, hasSwitch, paths) => {
    await expect(askFor(smartNotify, hasSwitch)).resolves.toEqual({
      hasSmartNotifySuscription: false,
      isSegmentInIatas: paths.length > 0,
    });
    expect(asked()).toEqual(paths);
  },
);

test('a service that fails follows nothing', async () => {
  airline.setFault(() => Promise.reject(new Error('no network')));
  await expect(askFor('true', 'true')).resolves.toEqual({
    hasSmartNotifySuscription: false,
    isSegmentInIatas: false,
  });
});
