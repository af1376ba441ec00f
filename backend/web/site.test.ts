import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { CMS_URLS } from '#/config/website/cmsUrls';
import { appText } from '../content/bundles';
import { DEMO_PASSWORD } from '../demo/members';
import { type Currency, formatMoney } from '../sales/money';
import {
  type Client,
  startClient,
  createReservationHeader,
  waitForBankRequest,
} from '../testClient';
import { escapeHtml } from './html';

jest.mock('node:timers/promises', () => ({ setTimeout: jest.fn() }));

let client: Client;
beforeEach(async () => {
  client = await startClient(new Date('2026-12-22T18:00:00Z'));
});
afterEach(() => client.close());

const open = async (path: string, form?: Record<string, string>) => {
  const body = form && new URLSearchParams(form);
  const reply = await fetch(new URL(path, client.address), { method: body ? 'POST' : 'GET', body });
  return { status: reply.status, url: reply.url, text: await reply.text() };
};
const links = (text: string, part: string): string[] =>
  [...text.matchAll(/href="([^"]+)"/g)]
    .map(([, href]) => href!.replaceAll('&amp;', '&'))
    .filter((href) => href.includes(part));

const HELP_PAGES = [
  '/es-mx/informacion-de-vuelos/pasajeros/menores-sin-acompañar',
  '/en-us/travel-information/passengers/unaccompanied-minors',
  '/es-mx/informacion-de-vuelos/documenta-tu-mascota',
  '/en-us/travel-information/checking-your-pet',
  '/es-mx/informacion-de-vuelos/mascotas-en-cabina',
  '/en-us/travel-information/pets-in-cabin',
  '/es-mx/informacion-de-vuelos/mascotas-de-servicio-y-apoyo-emocional',
  '/en-us/travel-information/service-and-emotional-support-animals',
  '/es-mx/informacion-de-vuelos/servicios-especiales',
  '/en-us/travel-information/special-services',
];

test('every page that the app links to has content, and phone numbers if it asks the visitor to call', async () => {
  const bundles = await Promise.all(
    ['es', 'en'].map((language) =>
      client.send('GET', `/cms/api/v1/language-bundles?bundle=NATIVE&language=${language}`),
    ),
  );
  const pathsInTexts = JSON.stringify(bundles)
    .split('https://www.norvane.example')
    .slice(1)
    .map((rest) => /^[\w/-]+/.exec(rest)![0]);
  const pathsInMenu = Object.values(CMS_URLS).flatMap((page) =>
    Object.entries(page).map(([language, slug]) => {
      const path = typeof slug === 'string' ? slug : Object.values(slug as object)[0];
      return `/${language}-mx/${path}`;
    }),
  );
  const pages = [...new Set([...pathsInTexts, ...pathsInMenu, ...HELP_PAGES])];
  expect(pages.length).toBeGreaterThan(40);
  const incomplete = await Promise.all(
    pages.map(async (path) => {
      const { status, text } = await open(path);
      const hidesNumber =
        /llámanos|por teléfono|call us|by phone/i.test(text) &&
        !/href="(tel:|[^"]*\/contact)/.test(text);
      return status !== 200 || text.split('<main>')[1]!.length < 120 || hidesNumber ? [path] : [];
    }),
  );
  expect(incomplete.flat()).toEqual([]);
});

const getPaymentFields = (text: string): Record<string, string> =>
  Object.fromEntries(
    [...text.matchAll(/type="hidden" name="(payment|price)" value="([^"]+)"/g)].map(
      ([, name, value]) => [name!, value!],
    ),
  );

const CARD = { ccNumber: '4111111111111111', expiryDate: '2030-01', securityCode: '123' };

test.each([
  ['/es-mx/informacion-de-vuelos/documentos-migratorios', 'cuba', 'en los 7 días antes'],
  ['/en-us/travel-information/migration-documents', 'usa', 'a negative test'],
  ['/en-us/travel-information/passengers', 'minors', 'nonstop flights only'],
])('%s links to the page about %s, which has the details', async (path, part, rest) => {
  const { text, url } = await open(path);
  const [link] = links(text, part);
  expect((await open(new URL(link!, url).pathname)).text.toLowerCase()).toContain(rest);
});

test('an article shows prices and weights in the units of the market', async () => {
  const { text } = await open('/en-us/travel-information/pets-in-cabin');
  expect(text).toContain('$81 USD per flight within Mexico');
  expect(text).toContain('up to 19 lb');
  const changes = await open('/en-eu/travel-information/flexibility');
  expect(changes.text).toContain('<strong>€48 EUR</strong> per person');
});

test('a flight is changed on the web site after the payment', async () => {
  const legCode = async () => {
    const headers = createReservationHeader('Rivera', 'CAMBIA');
    const { body } = await client.call<{
      _collection: { legs: { _collection: { segments: { legCode: string } }[] } }[];
    }>('GET', 'manage', { headers });
    return body._collection[0]!.legs._collection[0]!.segments.legCode;
  };
  const before = await legCode();
  const start = '/es-mx/administra-tu-viaje/cambios?last-name=Rivera&pnr=CAMBIA';
  const legs = (await open(start)).text;
  expect(legs).toContain('para todos los pasajeros');
  const [leg] = links(legs, 'leg=0');
  // The list does not include the flight that the travelers already have.
  const choice = `${start}${leg!.slice(leg!.indexOf('&leg'))}`;
  const choices = links((await open(choice)).text, 'flight=');
  expect(choices.length).toBeGreaterThan(0);
  expect(choices.filter((href) => href.endsWith(before))).toEqual([]);
  // Flights that leave after the return flight are not available either.
  const afterReturn = (await open(`${choice}&date=2027-02-03`)).text;
  expect(links(afterReturn, 'flight=')).toEqual([]);
  expect(afterReturn).toContain('Cambia primero ese');
  const dated = `${choice}&date=2027-01-20`;
  const [flight] = links((await open(dated)).text, 'flight=');
  const address = new URL(flight!, new URL(dated, client.address)).href;
  const offer = (await open(address)).text;
  expect(offer).toContain('para todos los pasajeros');
  const form: Record<string, string> = { ...CARD, ...getPaymentFields(offer) };
  const [, ...parts] = /Cargo por cambio: \$(\S+) MXN\. Diferencia de tarifa: \$(\S+) /.exec(
    offer,
  )!;
  const [fee, difference] = parts.map((part) => Number(part.replaceAll(',', '')));
  expect(fee! + difference!).toBeCloseTo(Number(form.price));
  const invalidForms: Record<string, string>[] = [{ ccNumber: '4000000000000002' }, { price: '1' }];
  for (const invalidFields of invalidForms) {
    const { status, text } = await open(address, { ...form, ...invalidFields });
    expect([status, await legCode()]).toEqual([402, before]);
    expect(getPaymentFields(text).price).toBe(form.price);
  }
  const manualForm = { ...form, ccNumber: '4111-1111-1111-1111', expiryDate: '1/30' };
  const changed = (await open(address, manualForm)).text;
  expect(changed).toContain('Listo, cambiamos tu vuelo');
  expect(changed).toMatch(/Pagaste \$[\d,.]+ MXN con tu tarjeta ••••\s1111/);
  expect(await legCode()).toContain('MEX_MAD_QV_2027-01-20');
  // The same form is submitted again, and another one from a second tab. Both have a URL that would
  // now show other flights.
  const otherDateAddress = address.replace('date=2027-01-20', 'date=2027-01-25');
  for (const payment of [form.payment!, 'second-tab']) {
    expect((await open(otherDateAddress, { ...form, payment })).text).toContain(
      'Listo, cambiamos tu vuelo',
    );
  }
});

test('a change reserves premium seats during the payment, even if none is selected', async () => {
  const start = `${client.address}/es-mx/administra-tu-viaje/cambios?last-name=Rivera&pnr=ALTIVA`;
  const choice = new URL(links((await open(start)).text, 'leg=0')[0]!, start).href;
  const [flight] = links((await open(choice)).text, 'flight=MEX_LAX');
  const address = new URL(flight!, choice).href;
  const code = new URL(address).searchParams.get('flight')!;
  const countPremiumSeats = async () => {
    const { body: cart } = await client.call<{ _meta: { cartId: string } }>(
      'POST',
      'shoppingCartCollection',
    );
    const query = {
      cartId: cart._meta.cartId,
      cityPairDateCodes: `MEX_LAX_${code.split('_')[3]}`,
      travelersCode: 'A1_C0_I0_PH0_PC0',
    };
    const { body } = await client.call('GET', 'detailedFares', { query });
    const fare = new RegExp(`"fareId":"${code}.FIRST_FL"[^{}]*"seatsRemaining":(\\d+)`);
    return Number(fare.exec(JSON.stringify(body))?.[1]);
  };
  const free = await countPremiumSeats();
  const bankRequest = waitForBankRequest();
  const form = {
    ...CARD,
    ccNumber: '4000000000000259',
    ...getPaymentFields((await open(address)).text),
  };
  const changed = open(address, form);
  const letBankRespond = await bankRequest;
  expect(await countPremiumSeats()).toBe(free - 1);
  letBankRespond();
  expect((await changed).text).toContain('Listo, cambiamos tu vuelo');
  expect(await countPremiumSeats()).toBe(free - 1);
});

test('a moved flight shows its previous and its new time, which the traveler can accept', async () => {
  const start = '/es-mx/administra-tu-viaje/cambios?last-name=Rivera&pnr=NUEVOH';
  const { text } = await open(start);
  const [now, before] = [...text.matchAll(/(\d\d):(\d\d) –/g)].map(
    ([, hour, minute]) => Number(hour) * 60 + Number(minute),
  );
  expect((now! - before! + 1440) % 1440).toBe(50);
  const [, legIndex] = /name="accept" value="(\d)"/.exec(text) ?? [];
  expect((await open(start, { accept: legIndex! })).text).toContain('confirmado');
  expect((await open(start)).text).not.toContain('Antes');
});

test('changing a flight that the airline has canceled is free', async () => {
  const start = `${client.address}/es-mx/administra-tu-viaje/cambios?last-name=Rivera&pnr=CANCEL`;
  const [leg] = links((await open(start)).text, 'leg=0');
  const { text } = await open(new URL(leg!, start).href);
  expect(text).toContain('Sin costo');
  expect(text).not.toContain('+ $');
  // The visitor cannot select a day in the past.
  const [, today] = /min="([\d-]+)"/.exec(text)!;
  expect(links(text, 'date=').filter((href) => href.split('date=')[1]! < today!)).toEqual([]);

  // Two phones select different flights. The second one sees the change of the first one, and
  // changes nothing.
  const [mine, other] = links(text, 'flight=').map((href) => new URL(href, start).href);
  const form = getPaymentFields((await open(mine!)).text);
  const otherForm = getPaymentFields((await open(other!)).text);
  expect((await open(mine!, form)).text).toContain('Listo, cambiamos tu vuelo');
  for (const sent of [otherForm, undefined]) {
    expect((await open(other!, sent)).text).toContain('Tu vuelo ya se cambió');
  }
  expect((await open(mine!, form)).text).toContain('Listo, cambiamos tu vuelo');
});

test('travelers with a pet are asked to call before they change a flight', async () => {
  const start = `${client.address}/en-us/changes?pnr=MASCOT&last-name=Rivera&leg=0`;
  const [flight] = links((await open(start)).text, 'flight=');
  expect((await open(new URL(flight!, start).href)).text).toContain('call us before you confirm');
});

test('a flight with a stop is not shown as nonstop', async () => {
  const { text } = await open('/en-us/manage-your-trip/trips?pnr=PARADA&last-name=Rivera');
  expect(text).toContain('1 stop in Guadalajara');
});

test.each([
  ['ahead', 'ABIERT', true],
  ['in the air', 'ENVUEL', false],
  ['handled by partners', 'EUROPA', false],
])('a trip that is %s (%s) refers to the app for check-in: %s', async (_, code, isLed) => {
  const { text } = await open(`/en-us/trips?pnr=${code}&last-name=Rivera`);
  expect(/seats and (add )?bags (are )?in the app/.test(text)).toBe(isLed);
});

test.each([
  ['/es-mx/trips?pnr=XXXXXX&last-name=Sol', 404, 'No encontramos tu reservación'],
  ['/es-mx/__proto__', 404, 'Esta página no existe'],
  // On phones without the app, the links that would open it lead to these pages.
  ['/promociones', 200, 'Promociones'],
  ['/perfil', 200, 'Únete a Norvane Rewards'],
  ['/estatus-de-vuelo', 200, 'href="/es-mx/contacto"'],
  ['/administra-tu-viaje', 200, 'Clave de reservación'],
  ['/en-us/book?from=MEX&to=MEX&date=2027-03-01&adults=2', 200, 'Choose two cities'],
  ['/en-us/book?from=MEX&to=CUN&date=2027-03-01&adults=1&infants=2', 200, 'more infants than'],
  [
    '/en-us/book?from=MEX&to=CUN&date=2027-03-05&from=CUN&to=MEX&date=2027-03-01',
    200,
    'Flight 2 leaves before flight 1',
  ],
  // Flights that have left are not on sale.
  [
    '/en-us/book?from=MEX&to=CUN&date=2026-12-20&choice=MEX_CUN_QV_2026-12-20_0700',
    200,
    'no flights on this day',
  ],
])('%s shows a helpful page', async (path, status, expectedText) => {
  const response = await open(path);
  expect(response.status).toBe(status);
  expect(response.text).toContain(expectedText);
});

test('a multi-city trip can be booked on the web site with an expired session, and only once', async () => {
  let address = `${client.address}/mx/es/reserva?itinerary=MEX_CUN_2027-03-01.CUN_GDL_2027-03-05&userToken=ENDED`;
  for (const _leg of [1, 2]) {
    const [choice] = links((await open(address)).text, 'choice=');
    address = new URL(choice!, address).href;
  }
  const person = {
    firstName1: 'Eva',
    lastName1: 'Sørensen',
    dateOfBirth1: '1990-01-01',
    email: 'e@x.mx',
  };
  const shown = { ...person, ...CARD, ...getPaymentFields((await open(address)).text) };
  const declined = await open(address, { ...shown, ccNumber: '4000000000000002' });
  expect(declined.text).toContain('value="Eva"');
  expect(declined.text).not.toContain('4000000000000002');
  const form = { ...shown, ...getPaymentFields(declined.text) };
  const sent = await Promise.all([open(address, form), open(address, form)]);
  const [code, secondCode] = sent.map(({ text }) => /<code>([A-Z]{6})<\/code>/.exec(text)![1]!);
  expect(secondCode).toBe(code);
  const outdatedAddress = new URL(address);
  outdatedAddress.searchParams.set('choice', 'GONE~GONE');
  expect((await open(outdatedAddress.href, form)).text).toContain(`<code>${code}</code>`);
  const found = await client.call('GET', 'pnr', {
    headers: createReservationHeader('Sorensen', code!),
  });
  expect(found.body).toMatchObject({ _collection: [{ flightItineraryType: 'MULTICITY' }] });
});

test.each([
  ['a traveler of 15 who is alone', 'A1_C0_I0_PH0_PC0', ['2011-03-02'], 'someone 16 or older'],
  [
    'a child with a traveler of 17',
    'A1_C1_I0_PH0_PC0',
    ['2009-03-02', '2020-01-01'],
    'someone 18 or',
  ],
  ['a baby in its first week', 'A1_C0_I1_PH0_PC0', ['1990-01-01', '2027-02-23'], '7 days of age'],
])('%s cannot be booked on the web site', async (_who, travelers, births, message) => {
  const search = `${client.address}/us/en/book?itinerary=MEX_CUN_2027-03-01&travelers=${travelers}`;
  const address = new URL(links((await open(search)).text, 'choice=')[0]!, search).href;
  const travelerFields = births.flatMap((birth, index) => [
    [`firstName${index + 1}`, 'Eva'],
    [`lastName${index + 1}`, 'Sol'],
    [`dateOfBirth${index + 1}`, birth],
  ]);
  const form = { ...Object.fromEntries(travelerFields), email: 'e@x.mx', ...CARD };
  const { text } = await open(address, {
    ...form,
    ...getPaymentFields((await open(address)).text),
  });
  expect(text).toContain(message);
});

test('a voucher can pay instead of a card, and its number is not sent back', async () => {
  const search = `${client.address}/us/en/book?itinerary=MEX_CUN_2027-03-01&travelers=A1_C0_I0_PH0_PC0`;
  const chosen = new URL(links((await open(search)).text, 'choice=')[0]!, search).href;
  const checkout = (await open(chosen)).text;
  expect(checkout).toContain("Your ticket can't be transferred");
  const address = new URL(links(checkout, 'payWith=')[0]!, chosen).href;
  const person = { firstName1: 'Eva', lastName1: 'Sol', dateOfBirth1: '1990-01-01', email: 'e@x' };
  const payWith = async (voucherNumber: string) =>
    (
      await open(address, {
        ...person,
        voucherNumber,
        ...getPaymentFields((await open(address)).text),
      })
    ).text;
  const rejected = await payWith('5280000099999');
  expect(rejected).toContain('The voucher number isn');
  expect(rejected).not.toContain('5280000099999');
  expect(await payWith('5280000020006')).toContain('have enough on it');
  // The first digits may be separated, as on a printed voucher.
  expect(await payWith('528-0000 012345')).toContain('Have a good trip!');

  // Visitors who have selected the voucher in the app are not asked for a card.
  const fromApp = await open(`${chosen}&cuba=false&utm_medium=book_a_flight`);
  expect(fromApp.text).toContain('voucherNumber');
  expect(fromApp.text).not.toContain('ccNumber');
});

test('reloading the page with a new member number shows it again', async () => {
  const person = { firstName: 'Eva', lastName: 'Sol', dateOfBirth: '1990-01-01', email: 'e@x.mx' };
  const secret = { password: 'Secreto1', confirmPassword: 'Secreto1' };
  const { url, text } = await open('/en-us/signup', { ...person, ...secret });
  const [number] = /<code>\d+/.exec(text)!;
  expect((await open(url)).text).toContain(number);
});

test.each([
  [
    'a first name without Latin letters',
    { firstName: '李' },
    'TRANSACT_PAX_VALIDATION_FIRST_NAME_NO_SPECIAL',
  ],
  [
    'a birth date in the future',
    { dateOfBirth: '2050-01-01' },
    'NATIVE_PASSENGER_PROFILE_FORM_INVALID_DOB',
  ],
  ['a short password', { password: 'a' }, 'NATIVE_REGISTER_FIELD_PASSWORD_LENGTH_ERROR'],
  [
    'two different passwords',
    { password: 'Secreto2' },
    'NATIVE_REGISTER_FIELD_CONFIRMPASSWORD_ERROR',
  ],
])('the sign-up page rejects %s with the message of the app', async (_fault, typed, key) => {
  const person = { firstName: 'Eva', lastName: 'Sol', dateOfBirth: '1990-01-01', email: 'e@x.mx' };
  const secret = { password: 'Secreto1', confirmPassword: 'Secreto1' };
  const { text } = await open('/registro?language=en', { ...person, ...secret, ...typed });
  expect(text).toContain(escapeHtml(appText(key, 'en')));
});

/** Searches on the day of the promotion's price, with the unchanged search form. */
const openPromotion = async (address: string) => {
  const { text } = await open(address);
  const [, date] = /name="date" type="date"[^>]* value="([^"]+)"/.exec(text)!;
  const route = new URLSearchParams(address.split('?')[1]);
  const search = { from: route.get('origin')!, to: route.get('destination')!, date: date! };
  return (await open(`${address.replace(/&date=[^&]+/, '')}&${new URLSearchParams(search)}`)).text;
};

test('a promotion links to flights at its price', async () => {
  const { text } = await open('/mx/en/promotions');
  const [, advertisedPrice] = /From (\$[\d,]+)/.exec(text)!;
  const [offer] = links(text, 'reserva?');
  expect(await openPromotion(`/mx/en/${offer}`)).toContain(`>${advertisedPrice} MXN<`);
});

test.each([
  ['1', 'MEX'],
  ['2', 'LAX'],
  ['3', 'MAD'],
  ['9', 'LIM'],
  ['13', 'UIO'],
])(
  'a personalized promotion links to flights at its price, in market %s from %s',
  async (storefront, origin) => {
    const { body } = await client.send<{
      items: { buttonUrl: string; price: string; currency: Currency }[];
    }>('GET', `/cms/api/v1/home_marketing_cloud?storefront=${storefront}&language=en`);
    const { buttonUrl, price, currency } = body.items[0]!;
    expect(buttonUrl).toContain(`origin=${origin}`);
    expect(await openPromotion(buttonUrl)).toContain(`>${formatMoney(Number(price), currency)}<`);
  },
);

const signIn = async (email: string) => {
  const { body } = await client.call('POST', 'userProfileSignInV2', {
    body: { email, password: DEMO_PASSWORD },
  });
  return body;
};

test.each([
  ['A6_C2_I0_PH0_PC0', 'Up to 7 passengers per booking'],
  ['A1_C0_I2_PH0_PC0', 'more infants than adults'],
])(
  'a trip for %s cannot be booked: these passengers cannot travel or check in together',
  async (travelers, why) => {
    const { text } = await open(`/us/en/book?itinerary=MEX_CUN_2027-03-01&travelers=${travelers}`);
    expect(text).toContain(why);
    expect(links(text, 'choice=')).toEqual([]);
  },
);

test('another search keeps the session of the member and the coupon', async () => {
  const { text } = await open('/us/en/book?multicity=true&userToken=T0K3N&couponCode=NORTE10');
  const hiddenFields = [...text.matchAll(/type="hidden" name="(\w+)" value="(\w+)"/g)];
  expect(hiddenFields.map(([, name, value]) => [name, value])).toEqual([
    ['multicity', 'true'],
    ['userToken', 'T0K3N'],
    ['couponCode', 'NORTE10'],
  ]);
});

test('visitors with too few points or without an account can pay by card instead', async () => {
  const { userToken } = await signIn('100200302');
  const search = `${client.address}/us/en/book?itinerary=MEX_CUN_2027-03-01&travelers=A6_C0_I0_PH0_PC0&payWithAltivaPoints=true`;
  const guest = await open(search);
  expect(guest.text).toContain('sign in');
  expect(guest.text).toContain('USD');

  const results = `${search}&userToken=${String(userToken)}`;
  const { text } = await open(
    new URL(links((await open(results)).text, 'choice=')[0]!, results).href,
  );
  expect(text).toContain('you have');
  expect(text).not.toContain('<input');
  const byCard = await open(new URL(links(text, 'payWith=card')[0]!, results).href);
  expect(byCard.text).toContain('ccNumber');
});

test('a member books with a coupon and pays with points on the web site', async () => {
  const body = await signIn('100200300');
  const balance = async () => {
    const headers = { 'user-token': String(body.userToken) };
    const found = await client.call<{ userProfile: { account: { balance: number } } }>(
      'GET',
      'myTripsListV2',
      { headers },
    );
    return found.body.userProfile.account.balance;
  };
  const priceOf = (text: string) =>
    Number(/class="end">([\d,]+) points/.exec(text)![1]!.replace(/,/g, ''));
  const search = `${client.address}/us/en/book?leg=1&itinerary=MEX_CUN_2027-03-01&travelers=A1_C0_I0_PH0_PC0&payWithAltivaPoints=true&userToken=${String(body.userToken)}`;
  const full = priceOf((await open(search)).text);
  const results = await open(`${search}&couponCode=norte10`);
  const points = priceOf(results.text);
  expect(points / full).toBeCloseTo(0.9, 0);
  expect(points).toBeLessThan(full);
  // A valid coupon shows no message.
  expect(results.text).not.toContain('the code');
  expect((await open(`${search}&couponCode=sur10`)).text).toContain('the code sur10');

  const address = new URL(links(results.text, 'choice=')[0]!, search).href;
  const person = { firstName1: 'Sofía', lastName1: 'Luna', dateOfBirth1: '1986-04-12' };
  const form = { ...person, email: 's@x.mx', ...getPaymentFields((await open(address)).text) };
  const before = await balance();
  const confirmed = await open(address, form);
  expect(confirmed.text).toContain('Have a good trip!');
  expect(before - (await balance())).toBe(points);
  // The booking contains her member number, which free bags require.
  const found = await client.call('GET', 'manage', {
    headers: { 'X-QV-User-Auth': 'PNR name="Luna",ffp_number="100200300"' },
  });
  const { pnr } = Object.fromEntries(new URL(confirmed.url).searchParams);
  expect(JSON.stringify(found)).toContain(pnr);
  // If the response was lost, the visitor returns to the same page.
  expect((await open(address)).text).toContain(`booking ${pnr}`);
});

const chooseFlight = async () => {
  const search = '/us/en/book?itinerary=MEX_CUN_2027-03-01&travelers=A1_C0_I0_PH0_PC0';
  const page = `/us/en/book${links((await open(search)).text, 'choice=')[0]!}`;
  const person = { firstName1: 'Eva', lastName1: 'Sol', dateOfBirth1: '1990-01-01', email: 'e@x' };
  return { page, form: { ...person, ...CARD, ...getPaymentFields((await open(page)).text) } };
};

test('a booking that is submitted again after a restart of the server is bought once', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'airline-'));
  const restart = async () => {
    await client.close();
    client = await startClient(client.clock.now, join(folder, 'airline.json'));
  };
  await restart();
  const { page, form } = await chooseFlight();
  const codeOf = async () => /<code>([A-Z]{6})</.exec((await open(page, form)).text)?.[1];
  const code = await codeOf();
  await restart();
  expect([code, await codeOf()]).toEqual([expect.any(String), code]);
  rmSync(folder, { recursive: true });
});

test('after a payment, the same flights can be booked for another traveler, but only after a warning', async () => {
  const { page, form } = await chooseFlight();
  const codeIn = (text: string) => /<code>([A-Z]{6})</.exec(text)?.[1];
  const code = codeIn((await open(page, form)).text);
  const friend = { ...form, firstName1: 'Luis' };
  const asked = await open(page, friend);
  expect(asked.text).toContain(`booking ${code}`);
  const booked = codeIn((await open(page, { ...friend, ...getPaymentFields(asked.text) })).text);
  expect([code, booked]).toEqual([expect.any(String), expect.not.stringMatching(code!)]);
});

test('a card that may have been charged is not charged again until the bank has responded', async () => {
  const { page, form } = await chooseFlight();
  const silent = await open(page, { ...form, ccNumber: '4000000000000119' });
  expect(silent.text).toContain('may have charged you');
  // Other forms of payment are not offered either.
  expect(links(silent.text, 'payWith=')).toEqual([]);
  const repeatedForm = { ...form, ...getPaymentFields(silent.text) };
  expect((await open(page, repeatedForm)).text).toContain('may have charged you');
  client.clock.now = new Date(client.clock.now.getTime() + 3 * 60_000);
  expect((await open(page, repeatedForm)).text).toContain('Have a good trip!');
});

const holdTrip = async (): Promise<string> => {
  const { page, form } = await chooseFlight();
  const declined = await open(page, { ...form, ccNumber: '4000000000000127' });
  expect(declined.text).toContain('You have 12 hours left to pay.');
  const { pnr } = Object.fromEntries(new URL(declined.url).searchParams);
  return `/us/en/payment?pnr=${pnr}&lastName=Sol`;
};

test('a hold that may have been paid is not charged again on another visit until the bank has responded', async () => {
  const page = await holdTrip();
  const visit = async (ccNumber: string) => {
    const form = getPaymentFields((await open(page)).text);
    return (await open(page, { ...CARD, ...form, ccNumber })).text;
  };
  expect(await visit('4000000000000119')).toContain('may have charged you');
  expect(await visit('4111111111111111')).toContain('may have charged you');
  client.clock.now = new Date(client.clock.now.getTime() + 3 * 60_000);
  expect(await visit('4000000000000002')).toContain('declined');
  expect(await visit('4111111111111111')).toContain('Your trip is paid');
});

test('a trip that another phone has just paid is not charged again, and the page says so', async () => {
  const page = await holdTrip();
  const [a, b] = [await open(page), await open(page)].map(({ text }) => ({
    ...CARD,
    ...getPaymentFields(text),
  }));
  const paid = (await open(page, a)).text;
  expect(paid).toContain('Your trip is paid');
  expect(paid).toMatch(/You paid \$[\d,.]+ USD with your card ••••\s1111/);
  expect((await open(page, b)).text).toContain('Nothing else was charged');
  // A double tap submits the same form twice.
  expect((await open(page, a)).text).toContain('Your trip is paid');
});

test('a visitor who pays while another phone does is told that only the other card was charged', async () => {
  const page = await holdTrip();
  const [a, b] = [await open(page), await open(page)].map(({ text }) => getPaymentFields(text));
  const bankRequest = waitForBankRequest();
  const first = open(page, { ...CARD, ...a, ccNumber: '4000000000000259' });
  const letBankRespond = await bankRequest;
  const second = open(page, { ...CARD, ...b });
  await open('/');
  letBankRespond();
  expect((await first).text).toMatch(/You paid [^]*card ••••\s0259/);
  expect((await second).text).toContain('Nothing else was charged');
});

test('a gift card, which has no code, pays for a hold on the web site', async () => {
  const page = await holdTrip();
  const form = getPaymentFields((await open(page)).text);
  const pay = async (ccNumber: string) =>
    (await open(page, { ...form, ccNumber, expiryDate: '2030-01' })).text;
  expect(await pay('100356000000000')).toContain('have enough on it');
  expect(await pay('100356000010123')).toMatch(/Your trip is paid[^]*card ••••\s0123/);
});

test('an unpaid hold with a canceled flight cannot be paid on the web site', async () => {
  const { status, text } = await open('/mx/en/payment?pnr=NOPAGA&lastName=Rivera');
  expect(status).toBe(410);
  expect(text).toContain("You don't have to pay for it");
});

test('the payment page explains that the hold has expired', async () => {
  const page = await holdTrip();
  expect((await open(page)).text).toContain('hours left to pay');
  const { now } = client.clock;
  client.clock.now = new Date(now.getTime() + 86_400_000);
  const { status, text } = await open(page, CARD);
  client.clock.now = now;
  expect(status).toBe(410);
  expect(text).toContain('The time to pay has run out');
});
