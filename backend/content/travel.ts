import { parse } from 'node:path';

import airportImages from '../../app/static/seeds/airportImages.json';
import { getOwnValue } from '../jsonRecords';
import { airports, BORDER_TERMINAL, getCityName } from '../network/airports';
import type { Language, LocalizedText } from './language';

const sceneByCity = new Map(
  airportImages.flatMap(({ image, airports: list }) =>
    (JSON.parse(list) as { code: string }[]).map(({ code }) => [code, parse(image).name] as const),
  ),
);

export const getCityImageName = (code: string): string => sceneByCity.get(code) ?? 'clouds';

export function destinationInfo(cityCode: string, language: Language) {
  const code = cityCode.toUpperCase();
  if (!airports.has(code)) return [];
  const slug = getCityName(code, language)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .replace(/[^a-z]+/g, '-');
  return [
    {
      color: '#17408B',
      id: code,
      locationKey: code,
      secondaryImage: `/sites/default/files/${getCityImageName(code)}.png`,
      urlAlias: `/${language === 'es' ? 'es-mx/destinos' : 'en-us/destinations'}/${slug}`,
    },
  ];
}

const REQUIREMENTS: Record<string, { list: LocalizedText; content: LocalizedText }> = {
  US: {
    list: {
      es: 'Pasaporte vigente, Visa o permiso de viaje si vas de visita, Dirección en Estados Unidos',
      en: 'Valid passport, Visa or travel authorization for visitors, Address in the United States',
    },
    content: {
      es: 'Tu pasaporte debe estar vigente durante **toda tu estancia**.',
      en: 'Your passport must be valid for **your whole stay**.',
    },
  },
  CA: {
    list: {
      es: 'Pasaporte vigente, Permiso eTA o visa si vas de visita',
      en: 'Valid passport, eTA or visa for visitors',
    },
    content: {
      es: 'Tu nacionalidad decide si necesitas **eTA o visa**. Tramítala antes de viajar.',
      en: 'Your nationality decides whether you need an **eTA or a visa**. Get it before you travel.',
    },
  },
  CU: {
    list: {
      es: "Pasaporte vigente, Tarjeta de turista si no tienes pasaporte cubano, Seguro médico, Declaración D'Viajeros",
      en: "Valid passport, Tourist card unless you have a Cuban passport, Medical insurance, D'Viajeros declaration",
    },
    content: {
      es: 'La tarjeta de turista se compra en el mostrador, antes de pasar a seguridad. Si naciste en Cuba, pregunta en su consulado **con qué pasaporte** debes entrar.',
      en: 'The tourist card is sold at the counter, before security. If you were born in Cuba, ask its consulate **which passport** you must enter on.',
    },
  },
};

/** One item of the list of documents, which the app splits at each comma. */
const MINORS_PERMIT: LocalizedText = {
  es: 'Permiso firmado para menores de México que salen sin ninguno de sus padres ni su tutor',
  en: 'Signed permit for minors from Mexico who leave it without a parent or guardian',
};

/** The app has a general text for countries that are not listed here. */
export function migrationDocuments(country: string, language: Language, origin: string) {
  const iso = country.toUpperCase();
  const requirements = getOwnValue(REQUIREMENTS, iso);
  if (!requirements) return [];
  const isSpanish = language === 'es';
  return [
    {
      title: isSpanish ? 'Documentos de viaje' : 'Travel documents',
      countryIso: iso,
      countryOff: 'false',
      countryName: new Intl.DisplayNames([language], { type: 'region' }).of(iso),
      useDefault: 'false',
      countryFlag: {
        src: `${origin}/sites/default/files/flags/${iso.toLowerCase()}.webp`,
        alt: iso,
      },
      countryContent: requirements.content[language],
      countrylistRequirements: `${requirements.list[language]}, ${MINORS_PERMIT[language]}`,
      countryInfo: '',
      countryprocessOff: 'false',
      useBoardingprocess: 'false',
    },
  ];
}

/** Keyed by country, or by region if all of its countries have the same requirements. */
const TRAVEL_NOTICES: Record<string, { title: LocalizedText; description: LocalizedText }> = {
  CU: {
    title: { es: 'Antes de volar a La Habana', en: 'Before you fly to Havana' },
    description: {
      es: 'Necesitas seguro médico y, si no tienes pasaporte cubano, tarjeta de turista. Si naciste en Cuba, pregunta en su consulado con qué pasaporte debes entrar.',
      en: 'You need medical insurance and, unless you have a Cuban passport, a tourist card. If you were born in Cuba, ask its consulate which passport you must enter on.',
    },
  },
  Europe: {
    title: { es: 'Para entrar a Europa', en: 'To enter Europe' },
    description: {
      es: 'Lleva tu pasaporte vigente. Si vas de visita, también boleto de regreso, reservación de hotel y, según tu nacionalidad, visa.',
      en: 'Bring a valid passport. If you visit, also bring a return ticket, a hotel booking and, depending on your nationality, a visa.',
    },
  },
  CA: {
    title: { es: 'Canadá pide un permiso de viaje', en: 'Canada asks for a travel permit' },
    description: {
      es: 'Si vas de visita, tramita tu visa o tu eTA antes de comprar.',
      en: 'Visitors need a visa or an eTA: get it before you buy.',
    },
  },
  GB: {
    title: { es: 'El Reino Unido pide un permiso de viaje', en: 'The UK asks for a travel permit' },
    description: {
      es: 'Si vas de visita, tramita tu visa o tu ETA antes de comprar.',
      en: 'Visitors need a visa or an ETA: get it before you buy.',
    },
  },
  KR: {
    title: { es: 'Corea del Sur pide un permiso de viaje', en: 'Korea asks for a travel permit' },
    description: {
      es: 'Si vas de visita, revisa si necesitas un K-ETA antes de comprar.',
      en: 'Visitors: check whether you need a K-ETA before you buy.',
    },
  },
  US: {
    title: { es: 'Para entrar a Estados Unidos', en: 'To enter the United States' },
    description: {
      es: 'Necesitas pasaporte vigente y, si vas de visita, visa o ESTA. Tramítalos antes de comprar.',
      en: 'Bring a valid passport. Visitors also need a visa or an ESTA: get it before you buy.',
    },
  },
};

export function travelRestrictions(iata: string, language: Language, origin: string) {
  const { country = '', region = '' } = airports.get(iata) ?? {};
  // The border terminal counts as Mexican, but travelers enter the USA there.
  const notice =
    getOwnValue(TRAVEL_NOTICES, iata === BORDER_TERMINAL ? 'US' : country) ??
    getOwnValue(TRAVEL_NOTICES, region);
  if (!notice) return [];
  const isSpanish = language === 'es';
  return [
    {
      title: notice.title[language],
      description: notice.description[language],
      textCallAction: isSpanish ? 'Ver requisitos' : 'See what you need',
      urlCallAction: `${origin}/${isSpanish ? 'es-mx/informacion-de-vuelos/documentos-de-viaje' : 'en-us/travel-information/travel-documents'}`,
    },
  ];
}

interface CobrandBannerOptions {
  flow: string;
  site: string;
  language: Language;
  origin: string;
}

export function cobrandBanner({ flow, site, language, origin }: CobrandBannerOptions) {
  const isSpanish = language === 'es';
  return [
    {
      Imagen: { src: `${origin}/sites/default/files/qv-rewards-card-titanio.png` },
      TitleCard: isSpanish ? 'Tarjeta Titanio' : 'Titanium card',
      Description: isSpanish
        ? 'Gana <span>15,000 puntos</span> con tu primera compra.'
        : 'Earn <span>15,000 points</span> with your first purchase.',
      TextButton: isSpanish ? 'Conócela' : 'Find out more',
      Url: `${site}/club-altiva/tarjetas`,
      Flujo: flow,
    },
  ];
}
