import promotionQueues from '../../app/static/seeds/promotionQueues.json';
import storefronts from '../../app/static/seeds/storefronts.json';
import { type Client, startClient } from '../testClient';
import { appText } from './bundles';

let client: Client;
beforeAll(async () => {
  client = await startClient(new Date('2026-12-22T18:00:00Z'));
});

const some = expect.any(String);

test.each<[path: string, answer: object]>([
  ['/cms/api/v1/control-panel', { nodes: [{ node: { isNativeActive: '1' } }] }],
  ['/cms/api/v1/error-messages?id=500010', { errorMessages: [{ errorMessage: { copy: some } }] }],
  ['/cms/api/v1/error-messages?id=1', { errorMessages: [] }],
  ['/cms/api/v1/updateVersionApp?storefront=1', { updateText: 'Actualizar' }],
  ['/cms/api/v1/pages?hierarchy=contact-us', { pages: [{ pageComponentsId: '911' }] }],
  ['/upsell/api/v1/trip-summary', { tripsummaries: [{}, { tripsummary: { headline: some } }] }],
])('%s', async (path, expected) => {
  expect((await client.send('GET', path)).body).toMatchObject(expected);
});

test.each([
  ['/cms/api/v1/ancillaries?language=en', 'ancillaries'],
  ['/cms/api/v1/countries?language=en', 'countries'],
  ['/cms/api/v1/appPromotions?subqueue_id=428', 'promos'],
  ['/cms/api/v1/appPromotions?subqueue_id=app_onboarding_usa', 'promos'],
  ['/cms/api/v1/components?subqueue_id=852', 'components'],
  ['/storefronts/storefront/', 'storefronts'],
])('%s lists %s', async (path, name) => {
  const { body } = await client.send<Record<string, unknown[]>>('GET', path);
  expect(body[name]!.length).toBeGreaterThan(2);
});

test('every image in the content exists', async () => {
  const contents = await Promise.all(
    [
      '/cms/api/v1/appPromotions?subqueue_id=428',
      '/cms/api/v1/appPromotions?subqueue_id=430',
      '/cms/api/v1/appPromotions?subqueue_id=app_onboarding_mex',
      '/cms/api/v1/ancillaries',
      '/cms/api/v1/updateVersionApp',
      '/cms/api/v1/banner-cobrand-affiliation?flujo=cki',
      '/cms/api/v1/checkin-migration-docs?country=US',
      '/benefits/api/v1/family-tax-benefits',
      '/benefits/api/v1/kx-altiva-room',
    ].map(async (path) => JSON.stringify((await client.send('GET', path)).body)),
  );
  const pictures = new Set(contents.join().match(/\/sites\/default\/files\/[\w./-]+/g));
  expect(pictures.size).toBeGreaterThan(15);
  const replies = await Promise.all([...pictures].map((path) => fetch(client.address + path)));
  expect(replies.filter(({ ok }) => !ok).map(({ url }) => url)).toEqual([]);
});

test('only clients that accept WebP get WebP images', async () => {
  const fetchImage = async (accept: string) => {
    const address = `${client.address}/sites/default/files/beach.png?resize=390px:*`;
    const reply = await fetch(address, { headers: { accept } });
    return {
      type: reply.headers.get('content-type'),
      size: (await reply.arrayBuffer()).byteLength,
    };
  };
  const [webp, png] = [await fetchImage('image/webp, image/*'), await fetchImage('*/*')];
  expect([webp.type, png.type]).toEqual(['image/webp', 'image/png']);
  expect(webp.size).toBeLessThan(png.size / 2);
});

test.each([
  ['mx', 'MEX_EUR'],
  ['us', 'USA'],
])(
  'the legal information of %s contains the privacy notice of that market',
  async (store, notice) => {
    const { body } = await client.send<string>('GET', `/en-${store}/legal-information`);
    const accepted = appText(`NATIVE_PRIVACY_POLICY_DESCRIPTION_${notice}`, 'en');
    expect(body).toContain(/We answer within .*? days/.exec(accepted)![0]);
  },
);

test.each([
  ['mx', 'MEX', 'MXN'],
  ['us', 'LAX', 'USD'],
  ['eu', 'MAD', 'EUR'],
  ['do', 'SDQ', 'USD'],
  ['gt', 'GUA', 'USD'],
  ['cr', 'SJO', 'USD'],
  ['sv', 'SAL', 'USD'],
  ['hn', 'SAL', 'USD'],
  ['pe', 'LIM', 'USD'],
  ['cl', 'SCL', 'USD'],
  ['pa', 'PTY', 'USD'],
  ['ni', 'SAL', 'USD'],
  ['ec', 'UIO', 'USD'],
] as const)(
  'every promotion in %s starts in %s and has a price in %s',
  async (store, origin, currency) => {
    const { promoQueueId } = storefronts.storefronts
      .map(({ storefront }) => storefront)
      .find(({ code }) => code === store)!;
    const lists: Partial<Record<string, number>> = promotionQueues.PROMOTIONS;
    const queues = await Promise.all(
      [promoQueueId, lists[store] ?? promoQueueId].map((id) =>
        client.send<{
          promos: { promo: { Title: string; Price: string; Currency: string; URL: string } }[];
        }>('GET', `/cms/api/v1/appPromotions?subqueue_id=${id}`),
      ),
    );
    const promotions = queues.flatMap(({ body }) => body.promos).filter(({ promo }) => promo.Title);
    expect(promotions.length).toBeGreaterThan(5);
    for (const { promo } of promotions) {
      expect(promo).toMatchObject({ Currency: currency });
      expect(promo.URL).toContain(`origin=${origin}`);
      expect(Number(promo.Price)).toBeGreaterThan(0);
      expect(Number(promo.Price)).toBeLessThan(Infinity);
    }
  },
);

test('fares in the market of the USA and Canada do not promise free changes, because these depend on the origin', async () => {
  const path = '/benefits/api/v1/family-tax-benefits?market=TRANSBORDER&language=en';
  const { body } = await client.send<{ fareBenefits: { icon: string; name: string }[] }[]>(
    'GET',
    path,
  );
  const changes = body
    .flatMap(({ fareBenefits }) => fareBenefits)
    .filter(({ icon }) => icon.endsWith('change.svg'));
  expect(new Set(changes.map(({ name }) => name))).toEqual(new Set(['Changes allowed']));
});

test.each(['DOMESTIC', 'TRANSBORDER', 'EUROPA'])(
  'in the market %s, a better fare is offered with benefits that the selected one lacks',
  async (market) => {
    interface Item {
      name: string;
      isAvailable: string;
    }
    const read = async <Answer>(path: string) =>
      (await client.send<Answer[]>('GET', `/benefits/api/v1/${path}&market=${market}&language=en`))
        .body;
    const fares = await read<{ fareID: string; fareBenefits: Item[] }>('family-tax-benefits?');
    // The carry-on bag of the Basic fare is not listed among its benefits.
    const has = (fareID: string, name: string) =>
      (fareID === 'BASICA' && name.includes('carry-on')) ||
      fares
        .find((fare) => fare.fareID === fareID)!
        .fareBenefits.some((item) => item.name === name && item.isAvailable === 'true');
    for (const [chosen, family] of [
      ['COACH_EC', 'BASICA'],
      ['COACH_CL', 'CLASICA'],
      ['COACH_CF', 'CLASICA'],
      ['COACH_QV', 'DAZAVI'],
      ['COACH_AF', 'DAZAVI'],
      ['FIRST_FL', 'ALTIVA'],
      ['FIRST_PO', 'ALTIVA_ONE'],
    ] as const) {
      const [offer] = await read<{ fareBenefitsTo: Item[] }>(`upsell-benefits?upsell=${chosen}`);
      const addedBenefits = offer!.fareBenefitsTo.map(({ name }) => name);
      expect(addedBenefits.length).toBeGreaterThan(0);
      expect(addedBenefits.filter((name) => has(family, name))).toEqual([]);
    }
  },
);

test('the offer of a premium fare names the cabin of the flight, and lists the bed of the best one', async () => {
  interface Offer {
    fareBenefitsPremiumLightTitleLumaroo: string;
    fareBenefitsAltivaOneTo: { titleLumaroo: string; benefitsAltivaOne: { name: string }[] };
  }
  const { body } = await client.send<Offer[]>(
    'GET',
    '/benefits/api/v1/upsell-benefits?upsell=COACH_AF&market=EUROPA&language=en',
  );
  const { fareBenefitsPremiumLightTitleLumaroo: light, fareBenefitsAltivaOneTo: best } = body[0]!;
  expect(light).toContain('Altiva Light Flex');
  expect(best.titleLumaroo).toContain('Altiva One Flex');
  expect(best.benefitsAltivaOne.some(({ name }) => /bed/i.test(name))).toBe(true);
});

test.each([
  ['HAV', 'Cuba', 'seguro médico'],
  ['CDG', 'Europa', 'visa'],
  ['LHR', 'Reino Unido', 'ETA'],
  ['ICN', 'Corea', 'K-ETA'],
  ['YVR', 'Canadá', 'eTA'],
  ['LAX', 'Estados Unidos', 'ESTA'],
  ['TJX', 'Estados Unidos', 'ESTA'],
])(
  'the travel notice for %s links to a page with the required documents',
  async (iata, country, paper) => {
    const { body } = await client.send<{ urlCallAction: string }[]>(
      'GET',
      `/benefits/api/v2/travel-restrictions?iata=${iata}&language=es`,
    );
    const page = await (await fetch(body[0]!.urlCallAction)).text();
    expect(page.split('<tr>').find((row) => row.includes(country))).toContain(paper);
  },
);

test('a personalized promotion links to its terms', async () => {
  const { body } = await client.send<{
    optionsForMoreDestinations: { moreOptions: { term_and_conditions_url: string } };
  }>('GET', '/cms/api/v1/home_marketing_cloud?storefront=1&language=en');
  const { term_and_conditions_url: terms } = body.optionsForMoreDestinations.moreOptions;
  expect(await (await fetch(terms)).text()).toContain('Basic fare per person, one way');
});
