import { entryOf } from '../jsonRecords';
import { cityOf } from '../network/airports';
import { lowestFare } from '../sales/lowestFare';
import type { Currency } from '../sales/money';
import type { World } from '../world';
import { type Destination, destinationOf } from './destinations';
import type { Language, Texts } from './language';
import { loyaltyCards } from './loyaltyCards';
import { sceneOf } from './travel';

/** Where the travellers of a market start, how they pay and where they like to go. */
interface Market {
  origin: string;
  currency: Currency;
  destinations: string[];
}

const MARKETS = {
  mx: { origin: 'MEX', currency: 'MXN', destinations: ['CUN', 'OAX', 'MAD', 'SFO', 'NRT', 'PVR'] },
  us: { origin: 'LAX', currency: 'USD', destinations: ['GDL', 'CUN', 'MEX', 'PVR', 'OAX', 'NRT'] },
  eu: { origin: 'MAD', currency: 'EUR', destinations: ['MEX', 'CUN', 'OAX', 'PVR', 'GDL'] },
} as const satisfies Record<string, Market>;
type MarketName = keyof typeof MARKETS;

interface Reader {
  language: Language;
  origin: string;
  world: World;
}

const picture = (origin: string, name: string) => ({
  src: `${origin}/sites/default/files/${name}.png`,
});

export const OFFER_TERMS: Texts = {
  es: 'Tarifa Básica por persona en viaje sencillo, con impuestos, para volar en las próximas siete semanas. Lugares limitados; puede cambiar hasta que compres.',
  en: 'Basic fare per person, one way, taxes included, for flights in the next seven weeks. Seats are limited and the fare may change until you buy.',
};

/** Leads to the page of the terms, and has two lines in small letters. */
const SHORT_TERMS: Texts = {
  es: 'Tarifa Básica en viaje sencillo, con impuestos. Lugares limitados. Ver términos',
  en: 'One-way Basic fare, taxes included. Seats are limited. See the terms',
};

/** The app opens its own search for it, on the route of the price. */
const searchOf = ({ origin }: Reader, from: string, to: string): string =>
  `${origin}/reserva?origin=${from}&destination=${to}`;

const priceOf = ({ world }: Reader, { origin, currency }: Market, iata: string): string =>
  String(lowestFare(world, origin, iata, currency));

function promotion(destination: Destination, type: string, market: Market, reader: Reader) {
  const { language, origin } = reader;
  const isSpanish = language === 'es';
  const from = cityOf(market.origin, language);
  return {
    promo: {
      Type: type,
      Pretitle: isSpanish ? 'Para tu próximo viaje' : 'For your next trip',
      Title: destination.title[language],
      Intro: destination.intro[language],
      Departure: isSpanish ? `Desde ${from} a` : `From ${from} to`,
      Destination: destination.name[language],
      Price: priceOf(reader, market, destination.iata),
      Currency: market.currency,
      Image: picture(origin, sceneOf(destination.iata)),
      CTA: isSpanish ? 'Reserva ahora' : 'Book now',
      URL: searchOf(reader, market.origin, destination.iata),
      Legal_Primary: isSpanish ? 'Términos y condiciones' : 'Terms and conditions',
      Terminos_y_condiciones: OFFER_TERMS[language],
    },
  };
}

const personalisedSlot = { promo: { type: 'promotion-flights-is', Title: '', Image: { src: '' } } };

const QUEUES: Record<string, { use: 'home' | 'promotions' | 'loyalty'; market: MarketName }> = {
  428: { use: 'home', market: 'mx' },
  497: { use: 'home', market: 'us' },
  498: { use: 'home', market: 'eu' },
  429: { use: 'promotions', market: 'mx' },
  499: { use: 'promotions', market: 'us' },
  500: { use: 'promotions', market: 'eu' },
  430: { use: 'loyalty', market: 'mx' },
  448: { use: 'loyalty', market: 'us' },
};

const TYPES = {
  home: ['A1-large-global', 'A2-large-global-with-price', 'A2-large-global-with-price'],
  promotions: [
    'AP1-medium-promo',
    'AP2-medium-promo-with-price',
    'AP3-small-promo',
    'AP3-small-promo',
    'AP3-small-promo',
  ],
};

export function promotionsOfQueue(queueId: string, reader: Reader) {
  const queue = entryOf(QUEUES, queueId);
  if (!queue) return [];
  if (queue.use === 'loyalty') return loyaltyCards(reader.language, reader.origin);
  const market = MARKETS[queue.market];
  const list = TYPES[queue.use].map((type, index) =>
    promotion(destinationOf(market.destinations[index]!), type, market, reader),
  );
  return queue.use === 'home' ? [list[0], personalisedSlot, ...list.slice(1)] : list;
}

const MARKET_BY_STOREFRONT: Record<string, MarketName> = { 1: 'mx', 3: 'eu' };

/** How many places of a market's list the campaigns leave to the promotions for everybody. */
const FOR_EVERYBODY = 3;

/** What a campaign offers one person, in the money of the market: the next places on the list. */
export const campaignPrices = (world: World, storefront: string) => {
  const { origin, currency, destinations } =
    MARKETS[Object.hasOwn(MARKETS, storefront) ? (storefront as MarketName) : 'us'];
  return destinations
    .slice(FOR_EVERYBODY)
    .map((iata) => ({ iata, price: lowestFare(world, origin, iata, currency) }));
};

/** The cards that a personalisation campaign chooses from. */
export function campaignPromotions(storefrontId: string, reader: Reader) {
  const { language, origin } = reader;
  const market = MARKETS[entryOf(MARKET_BY_STOREFRONT, storefrontId) ?? 'us'];
  const isSpanish = language === 'es';
  const item = (iata: string, index: number) => {
    const image = picture(origin, sceneOf(iata)).src;
    return {
      nid: String(7100 + index),
      iata,
      title: destinationOf(iata).title[language],
      imageApp: image,
      totemApp: image,
      buttonText: isSpanish ? 'Ver vuelos' : 'See flights',
      buttonUrl: searchOf(reader, market.origin, iata),
      currency: market.currency,
      price: priceOf(reader, market, iata),
      textFrom: isSpanish ? 'Desde' : 'From',
    };
  };
  return {
    items: market.destinations.slice(FOR_EVERYBODY).map(item),
    optionsForMoreDestinations: {
      moreDestinationsExtra: market.destinations
        .slice(0, FOR_EVERYBODY)
        .map((iata, index) => item(iata, index + 10)),
      moreOptions: {
        term_and_conditions: `<p>${SHORT_TERMS[language]}</p>`,
        term_and_conditions_url: `${origin}/${isSpanish ? 'es-mx/informacion-legal' : 'en-us/legal-information'}`,
      },
    },
  };
}
