import ages from '../../app/static/seeds/ages.json';
import insurance from '../../app/static/seeds/insurance.json';
import checkInHours from '../../app/static/seeds/checkInHours.json';
import storefronts from '../../app/static/seeds/storefronts.json';
import { getOwnValue } from '../jsonRecords';
import { CASH_FEE_IN_PESOS } from '../sales/formsOfPayment';
import { baggage, BAGS_AT_CONNECTIONS } from './baggage';
import { appText } from './bundles';
import { type Language, type LocalizedText, t } from './language';
import { OFFER_TERMS } from './promotions';

const getMarketListId = (listId: string, store: string): string => `${listId}-${store}`;

const EVERY_STOREFRONT = [
  ...new Set(storefronts.storefronts.map(({ storefront }) => storefront.storefrontId)),
].join(',');

const PAGES: { es: string; en: string; title: LocalizedText; listId: string; differs?: boolean }[] =
  [
    {
      es: 'informacion-legal',
      en: 'legal-information',
      title: t('Información legal', 'Legal information'),
      listId: '910',
      differs: true,
    },
    { es: 'contacto', en: 'contact-us', title: t('Contacto', 'Contact us'), listId: '911' },
    {
      es: 'informacion-de-vuelos/equipaje',
      en: 'travel-information/baggage',
      title: t('Equipaje', 'Baggage'),
      listId: '912',
      differs: true,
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
    componentsListByStorefront: JSON.stringify(
      Object.fromEntries(
        storefronts.storefronts
          .filter(() => page.differs)
          .map(({ storefront: { code } }) => [code, getMarketListId(page.listId, code)]),
      ),
    ),
    storefrontId: EVERY_STOREFRONT,
    schemaTags: '',
    googleRichSnippets: '',
    defaultPath: `/${slug}`,
  })),
});

const TERMS = t(
  `Estas son las reglas de tu viaje con Norvane, en pocas palabras.

## Tu boleto

Es personal y es válido para las fechas, la ruta y la tarifa que compraste. Las reglas de tu tarifa se muestran antes de pagar y quedan en tu correo.

## Si cambiamos tu vuelo

Te avisamos en cuanto lo sabemos. Puedes tomar el nuevo horario, elegir otro vuelo sin costo, con cualquier tarifa, o pedir que te devolvamos tu dinero. Si el otro vuelo no tiene el asiento o la cabina que pagaste, te devolvemos ese importe. Si la demora pasa de **2 horas**, la comida va por nuestra cuenta; si pasa de **4**, también el hospedaje o la devolución completa, más una compensación del 25\u00a0%. Pídelo en el mostrador.

## Si tú cambias tu vuelo

Hazlo en **Mis viajes** antes de la salida. Pagas la diferencia de tarifa y, según tu tarifa, un cargo; la Básica no permite cambios. Si ya hiciste check-in, hazlo otra vez para el nuevo vuelo. Para cancelar, llámanos: es gratis durante las 24 horas siguientes a tu compra, si el vuelo sale al menos 7 días después.

## Si no te presentas

Tus siguientes vuelos se cancelan, a menos que avises antes de la salida. Siempre puedes pedir que te devolvamos los impuestos que no usaste.

## Tu equipaje

Respondemos por él desde que nos lo entregas. Si llega tarde o dañado, repórtalo antes de salir del aeropuerto.`,
  `These are the rules of your trip with Norvane, in a few words.

## Your ticket

It's personal and valid for the dates, route and fare that you bought. The rules of your fare are shown before you pay and stay in your email.

## If we change your flight

We tell you as soon as we know. You can take the new time, choose another flight for free, whatever your fare, or get a refund. If the other flight doesn't have the seat or the cabin that you paid for, you get that amount back. After a delay of **2 hours** meals are on us; after **4 hours** you also get a hotel or a full refund, plus 25%. Ask at the counter.

## If you change your flight

Do it in **My trips** before departure. You pay the fare difference and, depending on your fare, a fee; Basic allows no changes. If you're already checked in, check in again for the new flight. To cancel, call us: it's free within 24 hours of buying if the flight leaves at least 7 days later.

## If you don't show up

Your next flights are canceled, unless you tell us before departure. You can always ask for the taxes that you didn't use.

## Your bags

We are responsible for them from the moment you hand them over. If one arrives late or damaged, report it before you leave the airport.`,
);
const PASSPORT = t(
  `## Por qué lo pedimos

Los países piden los datos de tu pasaporte antes de que aterrices. Los enviamos a sus autoridades y, si otra aerolínea opera tu vuelo, también a ella.

## Cuánto lo guardamos

El tiempo que pide la ley. Si lo pides, queda además en tu perfil para el siguiente viaje, y de ahí lo borras cuando quieras.`,
  `## Why we ask

Countries ask for your passport details before you land. We send them to their authorities and, if another airline flies you, to that airline.

## How long we keep them

As long as the law asks us to. If you want, they also stay in your profile for your next trip, and you delete them there at any time.`,
);
const REWARDS = t(
  `- Ganas puntos por los vuelos que pagas, desde que te inscribes. Se suman en 48 horas.
- Valen 36 meses, y cada vuelo los renueva.
- Son tuyos: no se venden ni se pasan a otra persona.
- Puedes salir cuando quieras: llámanos. Entonces tus puntos se pierden.`,
  `- You earn points for the flights you pay for, from the day you join. They are added within 48 hours.
- They are valid for 36 months, and every flight renews them.
- They are yours: you can't sell or transfer them.
- You can leave at any time: call us. Your points are then lost.`,
);
const CASH = t(
  `Una reservación nueva en pesos la puedes pagar en una tienda en México. Tienes **24 horas** con tu número de referencia, o hasta una hora antes de tu vuelo si sale antes. La tienda cobra $${CASH_FEE_IN_PESOS} MXN, que ya ves en el total. Si no pagas a tiempo, la reservación se cancela y no debes nada. Los reembolsos llegan por transferencia a nombre de quien pagó.`,
  `You can pay for a new booking in Mexican pesos at a store in Mexico. You have **24 hours** with your reference number, or until an hour before your flight if it leaves sooner. The store charges $${CASH_FEE_IN_PESOS} MXN, which the total already shows. If you don't pay in time the booking is canceled and you owe nothing. Refunds are made by bank transfer to the person who paid.`,
);
const INSURANCE = t(
  `El seguro es válido desde que sales de casa hasta que regresas, y hasta ${insurance.insuredDays} días. Cubre lo que elegiste al comprarlo, hasta los montos de tu póliza: atención médica, equipaje, demoras de más de 4 horas o la cancelación de tu viaje por enfermedad, accidente o mal tiempo, como un huracán. No cubre enfermedades que ya tenías ni deportes de riesgo. Es para personas de ${ages.childAge} a ${ages.oldestInsured} años. Para cancelarlo sin costo, llámanos antes de tu vuelo.`,
  `The insurance is valid from your front door until you are back, for up to ${insurance.insuredDays} days. It covers what you chose when you bought it, up to the amounts in your policy: medical care, bags, delays of more than 4 hours, or the cancellation of your trip because of illness, an accident or bad weather, such as a hurricane. It doesn't cover illnesses you already had, or dangerous sports. It is for people aged ${ages.childAge} to ${ages.oldestInsured}. To cancel it for free, call us before your flight.`,
);

/** Travelers can add insurance at check-in only with an address in the USA. */
const INSURANCE_IN_THE_USA = t(
  ' Después de reservar, en la app solo puedes agregarlo si todos viven en un mismo estado de Estados Unidos que no sea Nueva York ni Hawái.',
  ' After booking, you can only add it in the app if you all live in one state of the United States, other than New York and Hawaii.',
);

/**
 * Returns the notice that users of this market accept at the first start. Its title is removed,
 * because the page has its own.
 */
const privacyNotice = (language: Language, store: string): string =>
  appText(
    `NATIVE_PRIVACY_POLICY_DESCRIPTION_${store === 'us' ? 'USA' : 'MEX_EUR'}`,
    language,
  ).replace(/^# .*\n+/, '');

/** The app shows only the first three texts. */
function legal(language: Language, store: string) {
  const insuranceText =
    INSURANCE[language] + (store === 'us' ? INSURANCE_IN_THE_USA[language] : '');
  const texts: [title: LocalizedText, text: string][] = [
    [t('Términos del viaje', 'Terms of travel'), TERMS[language]],
    [t('Datos de tu pasaporte', 'Your passport details'), PASSPORT[language]],
    [t('Aviso de privacidad', 'Privacy notice'), privacyNotice(language, store)],
    [t('Norvane Rewards', 'Norvane Rewards'), REWARDS[language]],
    [t('Pago en efectivo', 'Paying in cash'), CASH[language]],
    [t('Seguro de viaje', 'Travel insurance'), insuranceText],
    [t('Precios de las promociones', 'Prices of offers'), OFFER_TERMS[language]],
  ];
  return [
    { component: 'content-section-header', title: PAGES[0]!.title[language] },
    ...texts.map(([title, text]) => ({
      component: 'content-text-markdown',
      title: title[language],
      text,
    })),
  ];
}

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
    { component: 'contact-us-grid', headline: 'Norvane Rewards', phoneNumbers },
  ];
}

const QUESTIONS: [question: LocalizedText, answer: LocalizedText][] = [
  [
    t('¿Cuándo puedo hacer check-in?', 'When can I check in?'),
    t(
      `Desde **${checkInHours.home} horas** antes en vuelos dentro de México, **${checkInHours.basicFare} horas** antes con tarifa Básica, y **${checkInHours.abroad} horas** antes en los demás. Hazlo antes de la hora de abordaje: después, ya no podemos ayudarte en el mostrador.`,
      `From **${checkInHours.home} hours** before flights within Mexico, **${checkInHours.basicFare} hours** before with a Basic fare, and **${checkInHours.abroad} hours** before all others. Do it before boarding begins: after that, we can no longer help you at the counter.`,
    ),
  ],
  [
    t('¿Necesito imprimir mi pase?', 'Do I have to print my boarding pass?'),
    t(
      'No. Muéstralo en tu teléfono; también se abre sin conexión. Solo al salir de La Habana lo necesitas impreso: pídelo en el mostrador.',
      'No. Show it on your phone; it opens without a connection too. Only when you leave from Havana do you need it on paper: ask at the counter.',
    ),
  ],
  [
    t('¿Qué es el grupo en mi pase?', 'What is the group on my boarding pass?'),
    t(
      'En la puerta llamamos a los grupos en orden, desde el 1. Si tu pase también dice “Der Azarazaz”, tienes fila propia en el mostrador: es desde el nivel Oro, o si vuelas en Altiva.',
      'At the gate, we call the groups in order, starting with 1. If your pass also says “Der Azarazaz”, you have your own line at the counter: it comes with the Gold tier and up, or with Altiva.',
    ),
  ],
  [
    t('¿Cómo cambio o cancelo mi vuelo?', 'How do I change or cancel my flight?'),
    t(
      'Abre **Mis viajes**, entra a tu vuelo y toca **Cambiar de vuelo**. Puedes hacerlo hasta la salida, excepto con la tarifa Básica. Si ya hiciste check-in, hazlo otra vez para el nuevo vuelo. Para cancelar, llámanos antes de la salida.',
      "Open **My trips**, open your flight and tap **Change flight**. You can until departure, except with the Basic fare. If you're already checked in, check in again for the new flight. To cancel, call us before departure.",
    ),
  ],
  [
    t(
      '¿Y si hay un error en un nombre, una fecha de nacimiento, un pasaporte o una visa?',
      'What if a name, date of birth, passport, or visa number is wrong?',
    ),
    t(
      'Un nombre o una fecha de nacimiento: llámanos antes de tu vuelo y lo corregimos; no compres otro boleto. Un pasaporte o una visa: corrige los datos al hacer check-in o, si ya lo hiciste, muestra el documento en el mostrador antes de pasar a seguridad.',
      "A name or date of birth: call us before your flight and we'll correct it; don't buy another ticket. A passport or visa: correct the details at check-in or, if you're already checked in, show the document at the counter before security.",
    ),
  ],
  [
    t('¿Y si mi banco rechaza la tarjeta?', 'What if my card was declined?'),
    t(
      'No se hizo ningún cargo. Inténtalo de nuevo o usa otra tarjeta.',
      'Nothing was charged. Try again or use another card.',
    ),
  ],
  [
    t('¿Puedo pagar en efectivo?', 'Can I pay in cash?'),
    t(
      'Sí, si reservas en pesos mexicanos: elige **Efectivo** al pagar, y paga en una tienda en México en las siguientes 24 horas. En otra moneda, llámanos antes de reservar y te decimos cómo puedes pagar sin tarjeta.',
      "Yes, if you book in Mexican pesos: choose **Cash** when you pay, and pay at a store in Mexico within 24 hours. In another currency, call us before you book, and we'll tell you how you can pay without a card.",
    ),
  ],
  [
    t('¿Cómo consigo mi recibo?', 'How do I get my receipt?'),
    t(
      'Lo ves al terminar de pagar en la app, y ahí mismo lo pides por correo. Si pagaste en efectivo, si ya lo cerraste o si necesitas factura, llámanos con tu clave de reservación.',
      "You see it once you've paid in the app, and can ask for it by email there. If you paid in cash, have closed it, or need an invoice, call us with your confirmation code.",
    ),
  ],
  [
    t('¿Puedo agregar una maleta después?', 'Can I add a bag later?'),
    t(
      'Sí: en **Mis viajes**, al hacer check-in o en el mostrador.',
      'Yes: in **My trips**, when you check in, or at the counter.',
    ),
  ],
  [
    t('¿Puedo llevar a mi mascota o perro guía?', 'Can I bring my pet or guide dog?'),
    t(
      'Sí. Tu mascota viaja en cabina, hasta 9 kg con transportadora y en vuelos de hasta 6 horas. Los perros guía y otros perros de servicio van a tus pies, sin costo y en todos los vuelos. Llámanos 48 horas antes.',
      'Yes. Pets fly in the cabin, up to 9 kg with their carrier and on flights of up to 6 hours. Guide dogs and other service dogs travel at your feet, for free and on all flights. Call us 48 hours ahead.',
    ),
  ],
  [
    t('¿Y si pierdo mi conexión?', 'What if I miss my connection?'),
    t(
      'Si tu primer vuelo se retrasó, te damos otro sin costo: elígelo en **Mis viajes** o pídelo en el mostrador. Si tú no alcanzas a llegar, llámanos antes de la salida: así no se cancelan tus siguientes vuelos.',
      "If your first flight was late, you get another one for free: choose it in **My trips** or ask at the counter. If you can't make it in time yourself, call us before departure, so that your next flights aren't canceled.",
    ),
  ],
  [
    t('¿Recojo mis maletas en la conexión?', 'Do I pick up my bags at a connection?'),
    BAGS_AT_CONNECTIONS,
  ],
  [
    t('¿Puedo llevar mis medicinas?', 'Can I bring my medicine?'),
    t(
      'Sí. Llévalas contigo en cabina, en su empaque y con tu receta. Los líquidos de más de 100 ml y las jeringas también pasan: muéstralos en el control de seguridad.',
      'Yes. Keep it with you in the cabin, in its packaging and with your prescription. Liquids of more than 100 ml and syringes are fine too: show them at security.',
    ),
  ],
  [
    t('¿Y si tengo una alergia?', 'What if I have an allergy?'),
    t(
      'Avisa a la tripulación al abordar, y lleva en cabina tu medicina y tu propia comida. No podemos prometer un vuelo sin nueces ni cacahuates.',
      "Tell the crew as you board, and keep your medicine and your own food with you in the cabin. We can't promise a flight without nuts.",
    ),
  ],
  [
    t('¿Olvidaste algo en el avión?', 'Did you leave something on board?'),
    t(
      'Llámanos con tu número de vuelo y tu asiento. Lo buscamos y te decimos cómo recogerlo.',
      "Call us with your flight number and your seat. We'll look for it and tell you how to get it back.",
    ),
  ],
  [
    t('¿Y si me faltan puntos?', 'What if points are missing?'),
    t(
      'Se suman en las 48 horas después de tu vuelo. Si no los ves, llama a Norvane Rewards con tu clave de reservación.',
      'They are added within 48 hours of your flight. If you still miss them, call Norvane Rewards with your confirmation code.',
    ),
  ],
];

/** The app shows this offer only if all five texts are present. */
const cobrandOffer = (language: Language, store: string, origin: string) => [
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
    buttonURL: `${origin}/${language}-${store}/club-altiva/${language === 'es' ? 'tarjetas' : 'cards'}`,
  },
];

export const FAQ_LIST_ID = '852';

const LISTS: Record<string, (language: Language, store: string, origin: string) => object[]> = {
  910: legal,
  911: contact,
  912: baggage,
  [FAQ_LIST_ID]: (language) =>
    QUESTIONS.map(([question, answer]) => ({ title: question[language], text: answer[language] })),
  1058: cobrandOffer,
  1065: cobrandOffer,
};

export const getPageComponents = (list: string, language: Language, origin = '') => {
  const [listId = '', store = 'mx'] = list.split('-');
  return { components: getOwnValue(LISTS, listId)?.(language, store, origin) ?? [] };
};
