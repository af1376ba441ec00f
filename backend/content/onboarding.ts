import type { Language } from './language';

interface Banner {
  color: string;
  picture: string;
  texts: Record<Language, [pretitle: string, title: string, description: string, button: string]>;
}

const BANNERS: Banner[] = [
  {
    color: '#17408B',
    picture: 'onboarding-trips.png',
    texts: {
      es: [
        'Bienvenido',
        'Tu viaje en la palma de tu mano',
        'Reserva, documenta y aborda con tu teléfono.',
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
    picture: 'onboarding-live.png',
    texts: {
      es: [
        'En vivo',
        'Siempre sabes qué sigue',
        'Puerta, horario y asiento, al momento en que cambian.',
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
    picture: 'onboarding-club.png',
    texts: {
      es: [
        'Norvane Rewards',
        'Cada vuelo suma',
        'Inicia sesión y junta puntos desde el primer viaje.',
        'Empezar',
      ],
      en: [
        'Norvane Rewards',
        'Every flight counts',
        'Sign in and collect points from your first trip.',
        'Start',
      ],
    },
  },
];

export const onboardingBanners = (language: Language) =>
  BANNERS.map(({ color, picture, texts }, index) => {
    const [pretitle, title, description, button] = texts[language];
    const isLast = index === BANNERS.length - 1;
    return {
      promo: {
        type: 'onboarding',
        backgroundcolor: color,
        onboarding_pretitle: pretitle,
        onboardingtitle: title,
        onboardingdescription: description,
        onboardingimage: { src: `/sites/default/files/${picture}` },
        calltoaction1: isLast ? '' : language === 'es' ? 'Omitir' : 'Skip',
        cat1_url: '',
        isbuttoncta1: 'false',
        calltoaction2: button,
        cat2_url: '',
        isbuttoncta2: 'true',
      },
    };
  });
