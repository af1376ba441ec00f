/*
 * Checks text lookup and the formatting of money, points and measures against small fake stores.
 * Each store is just an object with `getState`, returning the few fields that the formatters read.
 * `TranslateManager` and `MessageFormat` keep the store they were last given, so a case sets its
 * own before it reads anything.
 */
import { AppConfig, URLNames } from './appConfig';
import { MessageFormat } from './MessageFormat';
import { rewriteAirlineUrls } from './airlineUrls';
import TranslateManager from './TranslateManager';

/**
 * The key `NATIVE_GUEST` is found as entry `GUEST` of bundle `NATIVE`. The currency sits under
 * storefront and then language, and stays undefined when left out. The texts are Spanish whatever
 * language is passed.
 */
const makeState = (language: string, storefront: string, currency?: string) => ({
  language: {
    language,
    bundles: { NATIVE: { GUEST: 'Hola {name}, {name}', SCREEN_MENU: 'Puerta {data}' } },
  },
  storefront: { storefront, storefrontConfig: { [storefront]: { [language]: { currency } } } },
});

/**
 * Runs while the module loads, before any case has set a store; the first case expects it to be
 * empty.
 */
const earlyText = TranslateManager.get('NATIVE_GUEST');

describe('texts by key', () => {
  it('finds a text and inserts values', () => {
    expect(earlyText).toBe('');
    TranslateManager.getInstance().setStore({ getState: () => makeState('es', 'mx') });
    // The placeholder occurs twice in the text, and both must be filled.
    expect(TranslateManager.get('NATIVE_GUEST', { name: 'Ana' })).toBe('Hola Ana, Ana');
    // A placeholder without a matching value stays in the text as it is.
    expect(TranslateManager.get('NATIVE_SCREEN_MENU', { other: 1 })).toBe('Puerta {data}');
    // The value beside `copyID` fills the placeholder, even though the second argument offers an
    // empty one.
    expect(
      TranslateManager.getWithValidation(
        { copyID: 'NATIVE_SCREEN_MENU', data: '64' },
        { data: '' },
      ),
    ).toBe('Puerta 64');
  });

  it('uses "a la 1:05" and "a las 11:05"', () => {
    // The text always says "a las"; the lookup has to turn it into "a la" for one o'clock. 11:05
    // guards against matching the "1:05" inside it.
    const language = { language: 'es', bundles: { NATIVE: { GUEST: 'Sale a las {time}' } } };
    TranslateManager.getInstance().setStore({ getState: () => ({ language }) });
    const getText = (time: string) => TranslateManager.get('NATIVE_GUEST', { time });
    expect(['1:05 pm', '01:05', '11:05', '10:05'].map(getText)).toEqual([
      'Sale a la 1:05 pm',
      'Sale a la 01:05',
      'Sale a las 11:05',
      'Sale a las 10:05',
    ]);
  });

  it('links to the website of the current environment', () => {
    const bundles = { NATIVE: { GUEST: '[Club](https://www.norvane.example/club)' } };
    const language = { language: 'es', bundles };
    TranslateManager.getInstance().setStore({ getState: () => ({ language }) }, rewriteAirlineUrls);
    // Read from the configuration, so the case holds in whichever environment it runs. Only the
    // site changes; the path `/club` stays.
    const site = AppConfig.getURL(URLNames.BASE_URL);
    expect(TranslateManager.get('NATIVE_GUEST')).toBe(`[Club](${site}/club)`);
  });
});

describe('money', () => {
  // The last three columns are the plain price, the price with cents forced, and a negative
  // amount. The first and third markets drop cents, so 12345.5 becomes 12,346; the third also
  // shows that a missing currency still gets the euro sign.
  it.each([
    ['es', 'mx', 'MXN', '$12,346', '$12,345.50', '-$5'],
    ['en', 'us', 'USD', '$12,345.50', '$12,345.50', '-$5.00'],
    ['es', 'eu', undefined, '€12,346', '€12,345.50', '-€5'],
  ])('is formatted for the market %s-%s', (language, storefront, currency, price, sum, less) => {
    MessageFormat.setStore({ getState: () => makeState(language, storefront, currency) });
    expect(MessageFormat.formatCurrency(12345.5)).toBe(price);
    expect(MessageFormat.formatCurrency(12345.5, { alwaysShowsCents: true })).toBe(sum);
    expect(MessageFormat.formatCurrency(-5)).toBe(less);
  });

  it('is rounded like on the server', () => {
    MessageFormat.setStore({ getState: () => makeState('en', 'us', 'USD') });
    // 0.125 is exact in binary, a true tie, and goes up. 1.005 is stored slightly below its
    // written value, so it goes down to 1.00.
    expect([0.125, 1.005].map((amount) => MessageFormat.formatCurrency(amount))).toEqual([
      '$0.13',
      '$1.00',
    ]);
    MessageFormat.setStore({ getState: () => makeState('es', 'mx', 'MXN') });
    // Ties go towards positive infinity, as with `Math.round`: 2.5 gives 3 but -2.5 gives -2. -0.4
    // rounds to zero and must not keep its minus sign.
    expect([2.5, -2.5, -0.4].map((amount) => MessageFormat.formatCurrency(amount))).toEqual([
      '$3',
      '-$2',
      '$0',
    ]);
  });

  it('formats points without a symbol', () => {
    MessageFormat.setStore({ getState: () => makeState('es', 'mx') });
    expect(MessageFormat.formatPoints(21500)).toBe('21,500');
  });

  it('can have points between thousands', () => {
    const numbers = [0, 999, 1000, 1234567, -1234];
    // The method is passed on its own, so it must work without `this` and ignore the index that
    // `map` adds.
    expect(numbers.map(MessageFormat.formatNumberWithDots)).toEqual([
      '0',
      '999',
      '1.000',
      '1.234.567',
      '-1.234',
    ]);
  });
});

it('shows weights and sizes in pounds and inches in the United States', () => {
  // Lengths go to the nearest inch: 55 cm is 21.65 and becomes 22. Pounds do not: 32 kg is about
  // 70.5, and 70 is expected.
  const text = 'Hasta 32 kg y 55 × 40 × 25 cm, o 158 cm en total';
  const format = (storefront: string) => {
    MessageFormat.setStore({ getState: () => makeState('es', storefront) });
    return MessageFormat.formatMeasures(text);
  };
  expect(format('mx')).toBe(text);
  expect(format('us')).toBe('Hasta 70 lb y 22 × 16 × 10 in, o 62 in en total');
});
