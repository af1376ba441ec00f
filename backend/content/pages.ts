import storefronts from '../../app/static/seeds/storefronts.json';
import type { Language, Texts } from './language';

const t = (es: string, en: string): Texts => ({ es, en });

const EVERY_STOREFRONT = [
  ...new Set(storefronts.storefronts.map(({ storefront }) => storefront.storefrontId)),
].join(',');

/** Pages by their place on the web site, with the list that holds their parts. */
const PAGES: { es: string; en: string; title: Texts; listId: string }[] = [
  {
    es: 'informacion-legal',
    en: 'legal-information',
    title: t('Información legal', 'Legal information'),
    listId: '910',
  },
  { es: 'contacto', en: 'contact-us', title: t('Contacto', 'Contact us'), listId: '911' },
  {
    es: 'informacion-de-vuelos/equipaje',
    en: 'travel-information/baggage',
    title: t('Equipaje', 'Baggage'),
    listId: '912',
  },
];

export const pagesAt = (slug: string) => ({
  pages: PAGES.filter((page) => page.es === slug || page.en === slug).map((page) => ({
    pathAlias: slug,
    pathAlias_es: page.es,
    pathAlias_en: page.en,
    title: '',
    pageTitle_es: page.title.es,
    pageTitle_en: page.title.en,
    pageComponentsId: page.listId,
    componentsListByStorefront: '{}',
    storefrontId: EVERY_STOREFRONT,
    schemaTags: '',
    googleRichSnippets: '',
    defaultPath: `/${slug}`,
  })),
});

const TERMS = t(
  `## Tu boleto
Tu boleto es personal y vale para las fechas, la ruta y la tarifa que compraste. Las reglas de cada tarifa se muestran antes de pagar.

## Si cambiamos tu vuelo
Te avisamos en cuanto lo sabemos. Puedes tomar el nuevo horario, elegir otro vuelo sin costo o pedir tu dinero.

## Si tú cambias tu vuelo
Hazlo en **Mis viajes** antes de la salida. Pagas la diferencia de tarifa y, según tu tarifa, un cargo.`,
  `## Your ticket
Your ticket is personal and valid for the dates, route and fare that you bought. The rules of each fare are shown before you pay.

## If we change your flight
We tell you as soon as we know. You can take the new time, choose another flight free of charge or ask for your money.

## If you change your flight
Do it in **My trips** before departure. You pay the difference in fare and, depending on your fare, a fee.`,
);
const PASSPORT = t(
  `## Por qué lo pedimos
Los países piden los datos de tu pasaporte antes de que aterrices. Los enviamos a sus autoridades y a nadie más.

## Cuánto lo guardamos
Solo si lo pides, queda en tu perfil para el siguiente viaje. Puedes borrarlo cuando quieras`,
  `## Why we ask
Countries ask for your passport details before you land. We send them to their authorities and to nobody else.

## How long we keep it
Only if you ask us to, it stays in your profile for your next trip. You can delete it at any time`,
);
const PRIVACY = t(
  `## Qué datos usamos
Los que nos das para viajar: nombre, contacto, documentos y pago.

## Para qué
Para llevarte, avisarte de cambios y mejorar el servicio. La publicidad es opcional.

## Tus derechos
Puedes ver, corregir y borrar tus datos en tu perfil o escribiendo a privacidad@norvane.example.`,
  `## What we use
What you give us to travel: name, contact, documents and payment.

## What for
To take you there, to tell you about changes and to get better. Advertising is optional.

## Your rights
You can see, correct and delete your data in your profile or by writing to privacy@norvane.example.`,
);

const legal = (language: Language) => [
  { component: 'content-section-header', title: PAGES[0]!.title[language] },
  {
    component: 'content-text-markdown',
    title: language === 'es' ? 'Términos' : 'Terms',
    text: TERMS[language],
  },
  {
    component: 'content-text-markdown',
    title: language === 'es' ? 'Pasaporte' : 'Passport',
    text: PASSPORT[language],
  },
  {
    component: 'content-text-markdown',
    title: language === 'es' ? 'Privacidad' : 'Privacy',
    text: PRIVACY[language],
  },
];

/** One line a country, as the telephone list of the contact page reads it. */
function contact(language: Language) {
  const phoneNumbers = storefronts.storefronts
    .filter(({ storefront }) => storefront.languageCode === language)
    .map(({ storefront }) => `${storefront.name}|${storefront.contactNumber}`)
    .join('|||');
  return [
    {
      component: 'contact-us-grid',
      headline: language === 'es' ? 'Ventas' : 'Sales',
      phoneNumbers,
    },
    { component: 'contact-us-grid', headline: 'Club Altiva', phoneNumbers },
  ];
}

const cells = (...texts: string[]) => texts.map((text) => ({ text }));

function baggage(language: Language) {
  const isSpanish = language === 'es';
  const row = (title: string, ...values: string[]) => cells(title, ...values);
  const bags = (isAbroad: boolean) => [
    row(isSpanish ? 'Básica' : 'Basic', '10 kg', '0', isAbroad ? '$980' : '$550'),
    row(isSpanish ? 'Clásica' : 'Classic', '10 kg', '1 × 25 kg', isAbroad ? '$980' : '$550'),
    row('QV Plus', '10 kg', '1 × 25 kg', isAbroad ? '$980' : '$550'),
    row('Altiva', '15 kg', '2 × 32 kg', '$900'),
  ];
  const options = (isAbroad: boolean) => [
    { name: isSpanish ? 'Adultos y niños' : 'Adults and children', body: bags(isAbroad) },
    {
      name: isSpanish ? 'Bebés' : 'Infants',
      body: [
        row(
          isSpanish ? 'Todas las tarifas' : 'All fares',
          '5 kg',
          isSpanish ? 'Carriola' : 'Pushchair',
          '-',
        ),
      ],
    },
  ];
  return [
    {
      component: 'content-swappable-four-col-table',
      shortText: isSpanish ? 'Tu vuelo' : 'Your flight',
      head: JSON.stringify(
        isSpanish
          ? cells('Tarifa', 'En cabina', 'Documentado', 'Maleta extra')
          : cells('Fare', 'In the cabin', 'Checked', 'Extra bag'),
      ),
      superOptions: JSON.stringify([
        { name: isSpanish ? 'En México' : 'Within Mexico', options: options(false) },
        { name: isSpanish ? 'Internacional' : 'International', options: options(true) },
      ]),
    },
  ];
}

const QUESTIONS: [question: Texts, answer: Texts][] = [
  [
    t('¿Cuándo puedo hacer check-in?', 'When can I check in?'),
    t(
      'Desde **48 horas** antes en vuelos dentro de México y **24 horas** antes en los demás y con tarifa Básica.',
      'From **48 hours** before flights within Mexico and **24 hours** before all others and with a Basic fare.',
    ),
  ],
  [
    t('¿Necesito imprimir mi pase?', 'Do I have to print my boarding pass?'),
    t(
      'No. Muéstralo en tu teléfono; también se abre sin conexión.',
      'No. Show it on your phone; it opens without a connection too.',
    ),
  ],
  [
    t('¿Cómo cambio mi vuelo?', 'How do I change my flight?'),
    t(
      'Abre **Mis viajes**, elige el viaje y toca **Administrar**.',
      'Open **My trips**, choose the trip and tap **Manage**.',
    ),
  ],
  [
    t('¿Qué pasa si mi tarjeta fue rechazada?', 'What if my card was declined?'),
    t(
      'No se hizo ningún cargo. Intenta de nuevo o usa otra tarjeta.',
      'Nothing was charged. Try again or use another card.',
    ),
  ],
  [
    t('¿Puedo llevar a mi mascota?', 'Can I bring my pet?'),
    t(
      'Sí, hasta 9 kg con transportadora en cabina. Llámanos para reservar su lugar.',
      'Yes, up to 9 kg with a carrier in the cabin. Call us to book its place.',
    ),
  ],
];

/** The offer of the co-brand card. It shows only with all five texts. */
const cobrandOffer = (language: Language) => [
  {
    component: 'content-subsection-body',
    headline: language === 'es' ? 'Tu tarjeta también vuela' : 'Your card flies too',
    text:
      language === 'es' ? 'Junta puntos en cada compra.' : 'Collect points with every purchase.',
  },
  { component: 'content-image', image: '/sites/default/files/qv-rewards-card-titanio.png' },
  {
    component: 'content-cta-button',
    buttonText: language === 'es' ? 'Solicítala' : 'Apply now',
    buttonURL: language === 'es' ? '/es-mx/club-altiva/tarjetas' : '/en-us/club-altiva/cards',
  },
];

const LISTS: Record<string, (language: Language) => object[]> = {
  910: legal,
  911: contact,
  912: baggage,
  852: (language) =>
    QUESTIONS.map(([question, answer]) => ({ title: question[language], text: answer[language] })),
  1058: cobrandOffer,
  1065: cobrandOffer,
};

export const componentsOf = (listId: string, language: Language) => ({
  components: LISTS[listId]?.(language) ?? [],
});
