import type { Language, Texts } from './language';

interface Destination {
  iata: string;
  picture: string;
  name: Texts;
  title: Texts;
  intro: Texts;
  pesos: number;
}

export const PROMOTED: Destination[] = [
  {
    iata: 'CUN',
    picture: 'beach',
    name: { es: 'Cancún', en: 'Cancun' },
    title: { es: 'El Caribe te espera', en: 'The Caribbean is waiting' },
    intro: {
      es: 'Arena clara y agua tibia, a dos horas de la ciudad.',
      en: 'Pale sand and warm water, two hours from the city.',
    },
    pesos: 1899,
  },
  {
    iata: 'OAX',
    picture: 'pyramid',
    name: { es: 'Oaxaca', en: 'Oaxaca' },
    title: { es: 'Oaxaca se vive despacio', en: 'Take Oaxaca slowly' },
    intro: {
      es: 'Mercados, mezcal y Monte Albán al amanecer.',
      en: 'Markets, mezcal and Monte Albán at dawn.',
    },
    pesos: 1549,
  },
  {
    iata: 'MAD',
    picture: 'skyline',
    name: { es: 'Madrid', en: 'Madrid' },
    title: { es: 'Madrid, sin escalas', en: 'Madrid, non-stop' },
    intro: {
      es: 'Despega de noche y desayuna en Europa.',
      en: 'Leave at night, have breakfast in Europe.',
    },
    pesos: 13990,
  },
  {
    iata: 'SFO',
    picture: 'bridge',
    name: { es: 'San Francisco', en: 'San Francisco' },
    title: { es: 'Un puente a la bahía', en: 'A bridge to the bay' },
    intro: { es: 'Colinas, tranvías y niebla de verano.', en: 'Hills, cable cars and summer fog.' },
    pesos: 5490,
  },
  {
    iata: 'NRT',
    picture: 'volcano',
    name: { es: 'Tokio', en: 'Tokyo' },
    title: { es: 'Tokio de día y de noche', en: 'Tokyo by day and night' },
    intro: {
      es: 'El vuelo más largo, en nuestro avión más silencioso.',
      en: 'Our longest flight, on our quietest aircraft.',
    },
    pesos: 21990,
  },
];

const PESOS_PER_UNIT = { MXN: 1, USD: 18, EUR: 20 };
type PromotionCurrency = keyof typeof PESOS_PER_UNIT;

export const promotionPrice = (pesos: number, currency: PromotionCurrency) =>
  Math.round(pesos / PESOS_PER_UNIT[currency]);

export const picture = (origin: string, name: string) => ({
  src: `${origin}/sites/default/files/${name}.png`,
});

const TERMS: Texts = {
  es: 'Tarifa por persona en viaje sencillo, con impuestos. Lugares limitados; sujeta a disponibilidad al comprar.',
  en: 'Fare per person, one way, taxes included. Seats are limited and the fare may change until you buy.',
};

function promotion(
  destination: Destination,
  type: string,
  {
    language,
    origin,
    currency,
  }: { language: Language; origin: string; currency: PromotionCurrency },
) {
  const isSpanish = language === 'es';
  return {
    promo: {
      Type: type,
      Pretitle: isSpanish ? 'Vuela a' : 'Fly to',
      Title: destination.title[language],
      Intro: destination.intro[language],
      Departure: isSpanish ? 'Desde Ciudad de México a' : 'From Mexico City to',
      Destination: destination.name[language],
      Price: String(promotionPrice(destination.pesos, currency)),
      Currency: currency,
      Image: picture(origin, destination.picture),
      CTA: isSpanish ? 'Reserva ahora' : 'Book now',
      URL: 'NATIVE_BOOKING_FLIGHT',
      Legal_Primary: isSpanish ? 'Términos y condiciones' : 'Terms and conditions',
      Terminos_y_condiciones: TERMS[language],
    },
  };
}

const personalisedSlot = { promo: { type: 'promotion-flights-is', Title: '', Image: { src: '' } } };

function loyaltyCard(language: Language, origin: string) {
  const isSpanish = language === 'es';
  const link = `${origin}/${isSpanish ? 'es-mx/vuela-con-nosotros/club-altiva' : 'en-us/flying-with-us/club-altiva-rewards-program'}`;
  return {
    promo: {
      Type: 'A1703-checklist',
      title: isSpanish ? 'Club Altiva' : 'Club Altiva',
      Title: isSpanish ? 'Club Altiva' : 'Club Altiva',
      Intro: isSpanish ? 'Tus vuelos valen más.' : 'Your flights are worth more.',
      Text_list: isSpanish
        ? 'Puntos en cada vuelo, Maleta sin costo desde nivel Oro, Abordaje prioritario'
        : 'Points on every flight, A free bag from Gold up, Priority boarding',
      Image: picture(origin, 'club'),
      CTA: isSpanish ? 'Conoce el programa' : 'See the programme',
      URL: link,
      es_mx: link,
      en_us: link,
    },
  };
}

type Queue = { use: 'home' | 'promotions' | 'loyalty'; currency: PromotionCurrency };

const QUEUES: Record<string, Queue> = {
  428: { use: 'home', currency: 'MXN' },
  497: { use: 'home', currency: 'USD' },
  498: { use: 'home', currency: 'EUR' },
  429: { use: 'promotions', currency: 'MXN' },
  499: { use: 'promotions', currency: 'USD' },
  500: { use: 'promotions', currency: 'EUR' },
  430: { use: 'loyalty', currency: 'MXN' },
  448: { use: 'loyalty', currency: 'USD' },
};

export function promotionsOfQueue(queueId: string, language: Language, origin: string) {
  const queue = QUEUES[queueId];
  if (!queue) return [];
  if (queue.use === 'loyalty') return [loyaltyCard(language, origin)];
  const types =
    queue.use === 'home'
      ? ['A1-large-global', 'A2-large-global-with-price', 'A2-large-global-with-price']
      : [
          'AP1-medium-promo',
          'AP2-medium-promo-with-price',
          'AP3-small-promo',
          'AP3-small-promo',
          'AP3-small-promo',
        ];
  const list = types.map((type, index) =>
    promotion(PROMOTED[index]!, type, { language, origin, currency: queue.currency }),
  );
  return queue.use === 'home' ? [list[0], personalisedSlot, ...list.slice(1)] : list;
}

/** The cards that a personalisation campaign chooses from. */
export function campaignPromotions(language: Language, storefrontId: string, origin: string) {
  const currency = storefrontId === '1' ? 'MXN' : storefrontId === '3' ? 'EUR' : 'USD';
  const isSpanish = language === 'es';
  const item = (destination: Destination, index: number) => ({
    nid: String(7100 + index),
    iata: destination.iata,
    title: destination.title[language],
    imageApp: picture(origin, destination.picture).src,
    totemApp: picture(origin, destination.picture).src,
    buttonText: isSpanish ? 'Ver vuelos' : 'See flights',
    buttonUrl: `${origin}/${isSpanish ? 'es-mx/promociones' : 'en-us/promotions'}`,
    currency,
    price: String(promotionPrice(destination.pesos, currency)),
    textFrom: isSpanish ? 'Desde' : 'From',
  });
  return {
    items: PROMOTED.slice(0, 3).map(item),
    optionsForMoreDestinations: {
      moreDestinationsExtra: PROMOTED.slice(2).map((destination, index) =>
        item(destination, index + 10),
      ),
      moreOptions: {
        term_and_conditions: `<p>${TERMS[language]}</p>`,
        term_and_conditions_url: `${origin}/${isSpanish ? 'es-mx/informacion-legal' : 'en-us/legal-information'}`,
      },
    },
  };
}
