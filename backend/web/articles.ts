import type { Texts } from '../content/language';

const t = (es: string, en: string): Texts => ({ es, en });

interface Article {
  /** The last parts of the page's address, in each language. */
  slugs: string[];
  title: Texts;
  text: Texts;
}

/** Pages of the web site that only inform. */
const ARTICLES: Article[] = [
  {
    slugs: ['club-altiva', 'club-altiva-rewards-program', 'tarjetas', 'cards'],
    title: t('Club Altiva', 'Club Altiva'),
    text: t(
      'Junta puntos en cada vuelo y cámbialos por vuelos, asientos y maletas. Hay cuatro niveles: Clásico, Oro, Platino y Titanio.',
      'Collect points on every flight and use them for flights, seats and bags. There are four tiers: Classic, Gold, Platinum and Titanium.',
    ),
  },
  {
    slugs: ['extras-para-tu-viaje', 'trip-extras'],
    title: t('Extras para tu viaje', 'Trip extras'),
    text: t(
      'Maletas, asientos con más espacio, abordaje prioritario y seguro. Agrégalos en Mis viajes hasta el cierre del vuelo.',
      'Bags, seats with more room, priority boarding and insurance. Add them in My trips until the flight closes.',
    ),
  },
  {
    slugs: ['pasajeros', 'passengers'],
    title: t('Pasajeros', 'Passengers'),
    text: t(
      'Menores, embarazo, movilidad reducida y vuelos con bebés: dinos qué necesitas al reservar y lo tendremos listo.',
      'Minors, pregnancy, reduced mobility and infants: tell us what you need when you book and we will have it ready.',
    ),
  },
  {
    slugs: [
      'documentos-de-viaje',
      'travel-documents',
      'documentos-migratorios',
      'migration-documents',
    ],
    title: t('Documentos de viaje', 'Travel documents'),
    text: t(
      'En México basta una identificación oficial. Para salir del país necesitas pasaporte vigente, y en algunos destinos visa.',
      'Within Mexico an official ID will do. To leave the country you need a valid passport, and for some destinations a visa.',
    ),
  },
  {
    slugs: ['requisitos-estados-unidos', 'usa-requirements'],
    title: t('Para entrar a Estados Unidos', 'To enter the United States'),
    text: t(
      'Pasaporte vigente, visa o permiso de viaje y la dirección donde te quedarás la primera noche.',
      'A valid passport, a visa or travel authorisation, and the address where you spend the first night.',
    ),
  },
  {
    slugs: ['salud-e-higiene', 'health-and-sanitization'],
    title: t('Salud e higiene', 'Health and cleaning'),
    text: t(
      'El aire de la cabina se renueva cada tres minutos y pasa por filtros de hospital.',
      'The air in the cabin is renewed every three minutes and passes through hospital filters.',
    ),
  },
  {
    slugs: ['flexibilidad', 'flexibility'],
    title: t('Flexibilidad', 'Flexibility'),
    text: t(
      'Con una tarifa Flex cambias de fecha sin cargo las veces que quieras, y recuperas tu dinero si no viajas.',
      'With a Flex fare you change dates free of charge as often as you like, and get your money back if you stay.',
    ),
  },
  {
    slugs: ['familias-tarifarias', 'fare-families'],
    title: t('Familias tarifarias', 'Fare families'),
    text: t(
      'Básica para viajar ligero, Clásica con maleta, QV Plus con más espacio y Altiva con todo incluido.',
      'Basic to travel light, Classic with a bag, QV Plus with more room and Altiva with everything included.',
    ),
  },
  {
    slugs: ['mascotas', 'pets'],
    title: t('Mascotas', 'Pets'),
    text: t(
      'Hasta 9 kg en cabina, con transportadora. Reserva su lugar por teléfono: son pocos por vuelo.',
      'Up to 9 kg in the cabin, in a carrier. Book its place by phone: there are few on each flight.',
    ),
  },
  {
    slugs: ['paquetes-holvista', 'holvista-packages'],
    title: t('Paquetes Holvista', 'Holvista packages'),
    text: t(
      'Vuelo y hotel en una sola compra, con hasta 20 % menos.',
      'Flight and hotel in one purchase, with up to 20 % off.',
    ),
  },
  {
    slugs: ['promociones', 'promotions'],
    title: t('Promociones', 'Promotions'),
    text: t(
      'Las tarifas de la semana están en la app, en Promociones.',
      'The fares of the week are in the app, under Promotions.',
    ),
  },
  {
    slugs: ['ascenso-de-cabina', 'cabin-upgrade'],
    title: t('Ascenso de cabina', 'Cabin upgrade'),
    text: t(
      'El ascenso vale para el vuelo elegido. Si lo cancelamos nosotros, te devolvemos el importe.',
      'The upgrade is valid for the chosen flight. If we cancel it, you get the amount back.',
    ),
  },
  {
    slugs: ['autos'],
    title: t('Renta de autos', 'Car rental'),
    text: t(
      'Recoge tu auto en el aeropuerto. Cancela sin costo hasta un día antes.',
      'Pick up your car at the airport. Cancel free of charge until the day before.',
    ),
  },
  {
    slugs: ['asistente'],
    title: t('Asistente', 'Assistant'),
    text: t(
      'Nuestro equipo te responde todos los días, de 6 a 23 horas.',
      'Our team answers every day from 6 am to 11 pm.',
    ),
  },
  {
    slugs: ['otras-alianzas', 'code-share-and-other-alliances'],
    title: t('Otras aerolíneas', 'Other airlines'),
    text: t(
      'Algunos vuelos los opera una aerolínea asociada, que también hace tu check-in.',
      'Some flights are flown by a partner, who also checks you in.',
    ),
  },
  {
    slugs: ['pago-voucher-electronico', 'redeem-electronic-voucher'],
    title: t('Paga con tu voucher', 'Pay with your voucher'),
    text: t(
      'Ten a la mano los 13 dígitos de tu voucher. El saldo que no uses se conserva un año.',
      'Have the 13 digits of your voucher at hand. What you do not use is kept for a year.',
    ),
  },
  {
    slugs: ['informacion-de-vuelos', 'travel-information', 'vuela-con-nosotros', 'flying-with-us'],
    title: t('Vuela con nosotros', 'Fly with us'),
    text: t(
      'Todo para tu viaje está en la app: reservas, check-in y cambios.',
      'Everything for your trip is in the app: bookings, check-in and changes.',
    ),
  },
];

export const findArticle = (slug: string) => ARTICLES.find(({ slugs }) => slugs.includes(slug));
