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

interface Market {
  origin: string;
  currency: Currency;
  destinations: string[];
}

/** Latin American markets pay in dollars, and fly via Mexico City. */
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

const shortTermsFrom = (city: string): LocalizedText => ({
  es: `Desde ${city}, solo ida, tarifa Básica con impuestos. Lugares limitados. Ver términos`,
  en: `One-way Basic fare from ${city}, taxes included. Seats are limited. See the terms`,
});

const dayOfPrice = (date: string, language: Language): string => {
  const day = formatDay(date, language);
  return language === 'es'
    ? `El precio más bajo es el del ${day}.`
    : `The lowest price is on ${day}.`;
};

const getSearchPath = (from: string, to: string, date: string): string =>
  `reserva?origin=${from}&destination=${to}&date=${date}`;

function promotion(
  destination: Destination,
  type: string,
  market: Market,
  context: PromotionContext,
) {
  const { language, origin } = context;
  const isSpanish = language === 'es';
  const from = getCityName(market.origin, language);
  const { price, date } = lowestFare(
    context.state,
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

/** Markets without flights, such as Honduras and Nicaragua, get the promotions of El Salvador. */
export const getPromotionMarket = (store: string): Market =>
  getOwnValue<Market>(MARKETS, store) ?? MARKETS.sv;

export function getMarketPromotions(
  store: string,
  use: keyof typeof TYPES,
  context: PromotionContext,
) {
  const market = getPromotionMarket(store);
  return TYPES[use]
    .slice(0, market.destinations.length)
    .map((type, index) =>
      promotion(getPromotedDestination(market.destinations[index]!), type, market, context),
    );
}

export function getQueuePromotions(queueId: string, context: PromotionContext) {
  const { PROMOTIONS, LOYALTY } = promotionQueues;
  const findStore = (ids: Record<string, number>) =>
    Object.keys(ids).find((store) => String(ids[store]) === queueId);
  const home = storefronts.storefronts.find(({ storefront }) => storefront.promoQueueId === queueId)
    ?.storefront.code;
  if (home) {
    const [first, ...others] = getMarketPromotions(home, 'HOME', context);
    // Markets without a queue for the list have its promotions here, too.
    const list = home in PROMOTIONS ? [] : getMarketPromotions(home, 'PROMOTIONS', context);
    return [first, personalizedSlot, ...others, ...list];
  }
  const store = findStore(PROMOTIONS);
  if (store) return getMarketPromotions(store, 'PROMOTIONS', context);
  return findStore(LOYALTY) ? loyaltyCards(context.language, context.origin) : [];
}

/** The first destinations of a market are for general promotions, and the others for campaigns. */
const GENERAL_PROMOTION_COUNT = 3;

export const campaignPrices = (state: AirlineState, storefront: string) => {
  const { origin, currency, destinations } = getPromotionMarket(storefront);
  return destinations
    .slice(GENERAL_PROMOTION_COUNT)
    .map((iata) => ({ iata, price: lowestFare(state, origin, iata, currency).price }));
};

export function campaignPromotions(storefrontId: string, context: PromotionContext) {
  const { language, origin } = context;
  const storefront = storefronts.storefronts.find(
    (entry) => entry.storefront.storefrontId === storefrontId,
  );
  const store = storefront?.storefront.code ?? 'us';
  const market = getPromotionMarket(store);
  const isSpanish = language === 'es';
  const from = getCityName(market.origin, language);
  const item = (iata: string, index: number) => {
    const { name } = getPromotedDestination(iata);
    const image = getImage(origin, getCityImageName(iata)).src;
    const { price, date } = lowestFare(context.state, market.origin, iata, market.currency);
    return {
      nid: String(7100 + index),
      iata,
      // The app may put the user's first name before the title.
      title: isSpanish ? `${name.es} te espera` : `${name.en} is waiting for you`,
      imageApp: image,
      totemApp: image,
      buttonText: isSpanish ? 'Ver vuelos' : 'See flights',
      // The app opens this URL in the web site of the market, which sells the fare at this price.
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
