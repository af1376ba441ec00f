import promotionQueues from '../../app/static/seeds/promotionQueues.json';
import storefronts from '../../app/static/seeds/storefronts.json';
import { getOwnValue } from '../jsonRecords';
import { getCityName } from '../network/airports';
import { lowestFare } from '../sales/lowestFare';
import type { Currency } from '../sales/money';
import type { AirlineState } from '../airlineState';
import { type Destination, getPromotedDestination } from './destinations';
import { formatDay, type Language, type LocalizedText } from './language';
import { loyaltyCards } from './loyaltyCards';
import { getCityImageName } from './travel';

/** Where the travellers of a market start, how they pay and where they like to go. */
interface Market {
  origin: string;
  currency: Currency;
  destinations: string[];
}

/** Latin America pays in dollars, and flies by way of Mexico City. */
const createLatinAmericanMarket = (origin: string): Market => ({
  origin,
  currency: 'USD',
  destinations: ['CUN', 'MEX', 'GDL', 'PVR'],
});

const MARKETS = {
  mx: { origin: 'MEX', currency: 'MXN', destinations: ['CUN', 'OAX', 'MAD', 'SFO', 'NRT', 'PVR'] },
  us: { origin: 'LAX', currency: 'USD', destinations: ['GDL', 'CUN', 'MEX', 'PVR', 'OAX', 'NRT'] },
  eu: { origin: 'MAD', currency: 'EUR', destinations: ['MEX', 'CUN', 'OAX', 'PVR', 'GDL'] },
  do: createLatinAmericanMarket('SDQ'),
  gt: createLatinAmericanMarket('GUA'),
  cr: createLatinAmericanMarket('SJO'),
  sv: createLatinAmericanMarket('SAL'),
  pe: createLatinAmericanMarket('LIM'),
  cl: createLatinAmericanMarket('SCL'),
  pa: createLatinAmericanMarket('PTY'),
  ec: createLatinAmericanMarket('UIO'),
} as const satisfies Record<string, Market>;

interface PromotionContext {
  language: Language;
  origin: string;
  state: AirlineState;
}

const getImage = (origin: string, name: string) => ({
  src: `${origin}/sites/default/files/${name}.png`,
});

export const OFFER_TERMS: LocalizedText = {
  es: 'Tarifa Básica por persona, solo ida, con impuestos, para volar en las próximas siete semanas. Lugares limitados; puede cambiar hasta que compres.',
  en: 'Basic fare per person, one way, taxes included, for flights in the next seven weeks. Seats are limited and the fare may change until you buy.',
};

/** Leads to the page of the terms, and has two lines in small letters. */
const shortTermsFrom = (city: string): LocalizedText => ({
  es: `Desde ${city}, solo ida, tarifa Básica con impuestos. Lugares limitados. Ver términos`,
  en: `One-way Basic fare from ${city}, taxes included. Seats are limited. See the terms`,
});

/** On which day an offer's price is to be had. */
const dayOfPrice = (date: string, language: Language): string => {
  const day = formatDay(date, language);
  return language === 'es'
    ? `El precio más bajo es el del ${day}.`
    : `The lowest price is on ${day}.`;
};

/** The app opens its own search for it, on the route of the price; the site also on its day. */
const getSearchPath = (from: string, to: string, date: string): string =>
  `reserva?origin=${from}&destination=${to}&date=${date}`;

function promotion(
  destination: Destination,
  type: string,
  market: Market,
  reader: PromotionContext,
) {
  const { language, origin } = reader;
  const isSpanish = language === 'es';
  const from = getCityName(market.origin, language);
  const { price, date } = lowestFare(
    reader.state,
    market.origin,
    destination.iata,
    market.currency,
  );
  return {
    promo: {
      Type: type,
      Pretitle: isSpanish ? 'Para tu próximo viaje' : 'For your next trip',
      Title: destination.title[language],
      Intro: destination.intro[language],
      Departure: isSpanish ? `Desde ${from} a` : `From ${from} to`,
      Destination: destination.name[language],
      Price: String(price),
      Currency: market.currency,
      Image: getImage(origin, getCityImageName(destination.iata)),
      CTA: isSpanish ? 'Reserva ahora' : 'Book now',
      URL: `${origin}/${getSearchPath(market.origin, destination.iata, date)}`,
      Legal_Primary: isSpanish ? 'Términos y condiciones' : 'Terms and conditions',
      Terminos_y_condiciones: `${OFFER_TERMS[language]} ${dayOfPrice(date, language)}`,
    },
  };
}

const personalizedSlot = { promo: { type: 'promotion-flights-is', Title: '', Image: { src: '' } } };

const TYPES = {
  HOME: ['A1-large-global', 'A2-large-global-with-price', 'A2-large-global-with-price'],
  PROMOTIONS: [
    'AP1-medium-promo',
    'AP2-medium-promo-with-price',
    'AP3-small-promo',
    'AP3-small-promo',
    'AP3-small-promo',
  ],
};

/** Honduras and Nicaragua have no flights of their own. */
export const getPromotionMarket = (store: string): Market =>
  getOwnValue<Market>(MARKETS, store) ?? MARKETS.sv;

/** What everybody in a market is offered. */
export function getMarketPromotions(
  store: string,
  use: keyof typeof TYPES,
  reader: PromotionContext,
) {
  const market = getPromotionMarket(store);
  return TYPES[use]
    .slice(0, market.destinations.length)
    .map((type, index) =>
      promotion(getPromotedDestination(market.destinations[index]!), type, market, reader),
    );
}

export function getQueuePromotions(queueId: string, reader: PromotionContext) {
  const findStore = (ids: Record<string, number>) =>
    Object.keys(ids).find((store) => String(ids[store]) === queueId);
  const { HOME, PROMOTIONS, LOYALTY } = promotionQueues;
  const home = findStore(HOME);
  if (home) {
    const [first, ...others] = getMarketPromotions(home, 'HOME', reader);
    return [first, personalizedSlot, ...others];
  }
  const store = findStore(PROMOTIONS);
  if (store) return getMarketPromotions(store, 'PROMOTIONS', reader);
  return findStore(LOYALTY) ? loyaltyCards(reader.language, reader.origin) : [];
}

/** How many places of a market's list the campaigns leave to the promotions for everybody. */
const GENERAL_PROMOTION_COUNT = 3;

/** What a campaign offers one person, in the money of the market: the next places on the list. */
export const campaignPrices = (state: AirlineState, storefront: string) => {
  const { origin, currency, destinations } = getPromotionMarket(storefront);
  return destinations
    .slice(GENERAL_PROMOTION_COUNT)
    .map((iata) => ({ iata, price: lowestFare(state, origin, iata, currency).price }));
};

/** The cards that a personalisation campaign chooses from. */
export function campaignPromotions(storefrontId: string, reader: PromotionContext) {
  const { language, origin } = reader;
  const known = storefronts.storefronts.find((one) => one.storefront.storefrontId === storefrontId);
  const store = known?.storefront.code ?? 'us';
  const market = getPromotionMarket(store);
  const isSpanish = language === 'es';
  const from = getCityName(market.origin, language);
  const item = (iata: string, index: number) => {
    const { name } = getPromotedDestination(iata);
    const image = getImage(origin, getCityImageName(iata)).src;
    const { price, date } = lowestFare(reader.state, market.origin, iata, market.currency);
    return {
      nid: String(7100 + index),
      iata,
      // The first name may stand before it.
      title: isSpanish ? `${name.es} te espera` : `${name.en} is waiting for you`,
      imageApp: image,
      totemApp: image,
      buttonText: isSpanish ? 'Ver vuelos' : 'See flights',
      // The app shows this on the site of its market, which sells the fare that the price is of.
      buttonUrl: `${origin}/${language}-${store}/${getSearchPath(market.origin, iata, date)}&fare=basic`,
      currency: market.currency,
      price: String(price),
      textFrom: isSpanish ? 'Desde' : 'From',
    };
  };
  return {
    items: market.destinations.slice(GENERAL_PROMOTION_COUNT).map(item),
    optionsForMoreDestinations: {
      moreDestinationsExtra: market.destinations
        .slice(0, GENERAL_PROMOTION_COUNT)
        .map((iata, index) => item(iata, index + 10)),
      moreOptions: {
        term_and_conditions: `<p>${shortTermsFrom(from)[language]}</p>`,
        term_and_conditions_url: `${origin}/${isSpanish ? 'es-mx/informacion-legal' : 'en-us/legal-information'}`,
      },
    },
  };
}
