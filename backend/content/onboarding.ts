import type { Language } from './language';

interface Banner {
  color: string;
  /** Layers from back to front, each with the side from which it enters. */
  layers: [name: string, animation: 'enterScreenL2C' | 'enterScreenR2C'][];
  texts: Record<Language, [pretitle: string, title: string, description: string, button: string]>;
}

const BANNERS: Banner[] = [
  {
    color: '#17408B',
    layers: [
      ['trips-phone', 'enterScreenR2C'],
      ['trips-plane', 'enterScreenL2C'],
    ],
    texts: {
      es: [
        'Te damos la bienvenida',
        'Tu viaje en la palma de tu mano',
        'Reserva, haz check-in y aborda con tu teléfono.',
        'Siguiente',
      ],
      en: [
        'Welcome',
        'Your whole trip in one hand',
        'Book, check in and board with your phone.',
        'Next',
      ],
    },
  },
  {
    color: '#0B6BBF',
    layers: [
      ['live-phone', 'enterScreenL2C'],
      ['live-notes', 'enterScreenR2C'],
    ],
    texts: {
      es: [
        'En vivo',
        'Siempre sabes qué sigue',
        'Puerta, horario y asiento, en cuanto cambian.',
        'Siguiente',
      ],
      en: [
        'Live',
        'Always know what comes next',
        'Gate, time and seat, the moment they change.',
        'Next',
      ],
    },
  },
  {
    color: '#0C1F3F',
    layers: [
      ['club-back', 'enterScreenL2C'],
      ['club-front', 'enterScreenR2C'],
    ],
    texts: {
      es: [
        'Norvane Rewards',
        'Cada vuelo suma',
        'Inicia sesión y gana puntos desde tu primer viaje.',
        'Empezar',
      ],
      en: [
        'Norvane Rewards',
        'Every flight counts',
        'Sign in and earn points from your first trip.',
        'Start',
      ],
    },
  },
];

const DELAY_BETWEEN_LAYERS = 250;

const getLayerImage = (layer: string) => ({
  src: `/sites/default/files/introduction-${layer}.png`,
});

export const onboardingBanners = (language: Language) =>
  BANNERS.map(({ color, layers, texts }, index) => {
    const [pretitle, title, description, button] = texts[language];
    const isLast = index === BANNERS.length - 1;
    return {
      promo: {
        type: 'onboarding',
        backgroundcolor: color,
        onboarding_pretitle: pretitle,
        onboardingtitle: title,
        onboardingdescription: description,
        onboardingimage: getLayerImage(layers[0]![0]),
        onboardingimages: layers.map(([layer, animation], order) => ({
          animation,
          promoIndexAnimation: String(index),
          delay: order * DELAY_BETWEEN_LAYERS,
          image: getLayerImage(layer),
        })),
        calltoaction1: isLast ? '' : language === 'es' ? 'Omitir' : 'Skip',
        cat1_url: '',
        isbuttoncta1: 'false',
        calltoaction2: button,
        cat2_url: '',
        isbuttoncta2: 'true',
      },
    };
  });
