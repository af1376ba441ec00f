import insurance from '../../app/static/seeds/insurance.json';
import { type AncillaryCode, PRODUCTS } from '../sales/products';
import { type Language, type LocalizedText, t } from './language';

interface AncillaryText {
  subtitle: LocalizedText;
  description: LocalizedText;
  icon: string;
  scene?: string;
  headline?: LocalizedText;
  quickAdd?: boolean;
}

const PACKAGE: AncillaryText = {
  subtitle: t('Todo para viajar con calma', 'Travel with less to worry about'),
  description: t(
    'Seguro básico, asistencia personal en el aeropuerto y pase de descuentos.',
    'Basic insurance, personal airport assistance and a discount pass.',
  ),
  icon: 'star',
  scene: 'package',
  quickAdd: true,
};

const TEXTS: Record<AncillaryCode, AncillaryText> & Record<string, AncillaryText> = {
  MSB: {
    headline: t('Equipaje', 'Bags'),
    subtitle: t('Maletas extra y equipo especial', 'Extra bags and special equipment'),
    description: t(
      'Agrega maletas ahora: en el aeropuerto cuestan más.',
      'Add bags now: they cost more at the airport.',
    ),
    icon: 'bag',
  },
  '0CZ': {
    headline: t('Equipaje de mano adicional', 'Additional carry-on'),
    subtitle: t('Lleva otros 10 kg contigo', 'Take another 10 kg with you'),
    description: t(
      'Otra pieza para el compartimento superior.',
      'A second bag for the overhead bin.',
    ),
    icon: 'carryon',
  },
  '0MJ': {
    subtitle: t('Lleva 5 kg más contigo', 'Take 5 kg more with you'),
    description: t(
      'Tu equipaje de mano puede pesar hasta 15 kg.',
      'Your carry-on may weigh up to 15 kg.',
    ),
    icon: 'carryon',
  },
  DAZAVI_UPGRADE: {
    headline: t('Asiento QV Plus', 'QV Plus seat'),
    subtitle: t('Más espacio para tus piernas', 'More legroom'),
    description: t(
      'Al frente de la cabina, con bebida de cortesía.',
      'At the front of the cabin, with a free drink.',
    ),
    icon: 'seat',
  },
  PREFERRED_UPGRADE: {
    headline: t('Asiento preferente', 'Preferred seat'),
    subtitle: t('Cerca de la puerta', 'Close to the door'),
    description: t('Baja antes al llegar.', 'Get off the plane sooner.'),
    icon: 'seat',
  },
  EXIT_ROW_UPGRADE: {
    headline: t('Salida de emergencia', 'Exit row'),
    subtitle: t('El mayor espacio de la cabina', 'The most room in the cabin'),
    description: t('Para adultos dispuestos a ayudar.', 'For adults who are willing to help.'),
    icon: 'seat',
  },
  SEAT_SELECTION_FEE: {
    headline: t('Elección de asiento', 'Seat choice'),
    subtitle: t('Siéntate donde prefieras', 'Sit where you prefer'),
    description: t(
      'Elige ventana, pasillo o junto a los tuyos.',
      'Choose a window, an aisle or a seat next to your group.',
    ),
    icon: 'seat',
  },
  UPG: {
    headline: t('Sube a Altiva', 'Move up to Altiva'),
    subtitle: t('Tu vuelo en la cabina del frente', 'Your flight in the front cabin'),
    description: t(
      'Más espacio a los lados, comida y abordaje prioritario.',
      'More elbow room, meals and priority boarding.',
    ),
    icon: 'star',
    scene: 'altiva',
  },
  PRI: {
    subtitle: t('Aborda con los primeros', 'Be among the first to board'),
    description: t(
      'Más tiempo y espacio para tu equipaje de mano.',
      'More time and room for your carry-on.',
    ),
    icon: 'priority',
    quickAdd: true,
  },
  SVI: {
    subtitle: t('Ayuda las 24 horas', '24/7 help'),
    description: t(
      `Gastos médicos, equipaje y cancelación, hasta ${insurance.insuredDays} días desde que sales de casa.`,
      `Medical costs, bags and cancellation, for up to ${insurance.insuredDays} days from when you leave home.`,
    ),
    icon: 'shield',
  },
  QVS: {
    subtitle: t('Ayuda las 24 horas', '24/7 help'),
    description: t(
      'Atención médica, equipaje, vuelos cancelados y demoras de más de cuatro horas.',
      'Medical care, bags, canceled flights and delays of more than four hours.',
    ),
    icon: 'shield',
  },
  SXC: {
    subtitle: t('Si no puedes viajar', "If you can't travel"),
    description: t(
      'Recupera lo que pagaste si cancelas por enfermedad, accidente o mal tiempo.',
      'Get back what you paid if you cancel because of illness, an accident or bad weather.',
    ),
    icon: 'refund',
    scene: 'shield',
  },
  SXP: {
    subtitle: t('Si no puedes viajar', "If you can't travel"),
    description: t(
      'Recuperas más del doble que con la cobertura sencilla.',
      'You get back more than twice as much as with the plain coverage.',
    ),
    icon: 'refund',
    scene: 'shield',
  },
  SDE: {
    subtitle: t('Si tu maleta no llega', "If your bag doesn't arrive"),
    description: t('Cubre daños y pérdida.', 'Covers damage and loss.'),
    icon: 'bag',
  },
  SEP: {
    subtitle: t('Si tu maleta no llega', "If your bag doesn't arrive"),
    description: t(
      'Cubre más del doble que la cobertura sencilla.',
      'Covers more than twice as much as the plain coverage.',
    ),
    icon: 'bag',
  },
  KEI: PACKAGE,
  KEN: PACKAGE,
  QVK: {
    subtitle: t('Alguien te acompaña', 'Someone by your side'),
    description: t('Del mostrador a la puerta, sin filas.', 'From counter to gate, no lines.'),
    icon: 'person',
  },
  DPM: {
    subtitle: t('Museos, comida y paseos', 'Museums, food and tours'),
    description: t('Hasta 30\u00a0% menos en tu destino.', 'Up to 30% off at your destination.'),
    icon: 'star',
    scene: 'discounts',
    quickAdd: true,
  },
  DPI: {
    subtitle: t('Museos, comida y paseos', 'Museums, food and tours'),
    description: t('Hasta 30\u00a0% menos en tu destino.', 'Up to 30% off at your destination.'),
    icon: 'star',
    scene: 'discounts',
    quickAdd: true,
  },
  '029': {
    subtitle: t('Cruza a pie la frontera', 'Walk across the border'),
    description: t(
      'El puente entre San Diego y Tijuana, con tu pase de abordar.',
      'The bridge between San Diego and Tijuana, with your boarding pass.',
    ),
    icon: 'walk',
  },
  CO2: {
    subtitle: t('Vuela más ligero para el planeta', 'Fly lighter on the planet'),
    description: t('Apoya bosques en Oaxaca y Durango.', 'Support forests in Oaxaca and Durango.'),
    icon: 'leaf',
    quickAdd: true,
  },
};

export const ancillaryTexts = (language: Language) => ({
  ancillaries: Object.entries(TEXTS).map(
    ([type, { headline, subtitle, description, icon, scene = icon, quickAdd }]) => {
      const iconUrl = `/sites/default/files/icon-${icon}.png`;
      return {
        ancillary: {
          type,
          headline: (headline ?? PRODUCTS[type]?.name ?? subtitle)[language],
          subtitle: subtitle[language],
          description: description[language],
          displayType: 'small-image',
          quickAdd: String(quickAdd ?? false),
          discountValue: '',
          backgroundImage: iconUrl,
          imgURL: iconUrl,
          secondaryImgURL: iconUrl,
          Imagebackup: `/sites/default/files/banner-${scene}.png`,
        },
      };
    },
  ),
});
