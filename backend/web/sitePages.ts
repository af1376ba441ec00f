import { componentsOf, pagesAt } from '../content/pages';
import type { Language } from '../content/language';
import { createMember } from '../members/accountEndpoints';
import { cityOf } from '../network/airports';
import { recordOf, textOf } from '../jsonRecords';
import { type Answer, page, Refusal } from '../server/answers';
import type { Call, Endpoint } from '../server/endpoints';
import type { World } from '../world';
import { findArticle } from './articles';
import { escapeHtml, htmlPage } from './html';

interface Visit {
  call: Call;
  world: World;
  language: Language;
  slug: string;
}

const say = ({ language }: Visit, es: string, en: string): string => (language === 'es' ? es : en);

const show = (visit: Visit, title: string, content: string, status = 200): Answer =>
  page(htmlPage(title, content, visit.language), status);

const table = (rows: string[][]): string =>
  `<table>${rows
    .map((row) => `<tr>${row.map((cell) => `<td>${escapeHtml(cell)}</td>`).join('')}</tr>`)
    .join('')}</table>`;

const FIELDS: [name: string, es: string, en: string, type: string][] = [
  ['firstName', 'Nombre', 'First name', 'text'],
  ['lastName', 'Apellido', 'Last name', 'text'],
  ['email', 'Correo', 'E-mail', 'email'],
  ['dateOfBirth', 'Fecha de nacimiento', 'Date of birth', 'date'],
  ['password', 'Contraseña', 'Password', 'password'],
  ['confirmPassword', 'Repite la contraseña', 'Repeat the password', 'password'],
];

function signUpForm(visit: Visit, problem = ''): Answer {
  const inputs = FIELDS.map(
    ([name, es, en, type]) =>
      `<label for="${name}">${say(visit, es, en)}</label><input id="${name}" name="${name}" type="${type}" required>`,
  ).join('');
  const title = say(visit, 'Únete a Club Altiva', 'Join Club Altiva');
  const button = say(visit, 'Crear mi cuenta', 'Create my account');
  const alert = problem && `<p role="alert"><b>${escapeHtml(problem)}</b></p>`;
  return show(
    visit,
    title,
    `<section>${alert}<form method="post">${inputs}<button>${button}</button></form></section>`,
    problem ? 400 : 200,
  );
}

function signUp(visit: Visit): Answer {
  if (visit.call.method !== 'POST') return signUpForm(visit);
  const result = createMember(recordOf(visit.call.body), visit.world);
  if (!('accountNumber' in result)) return signUpForm(visit, result.errorDescription);
  const text = say(visit, 'Tu número de socio es', 'Your member number is');
  const next = say(visit, 'Vuelve a la app e inicia sesión.', 'Go back to the app and sign in.');
  return show(
    visit,
    say(visit, 'Bienvenido', 'Welcome'),
    `<section><p>${text} <code>${result.accountNumber}</code></p><p>${next}</p></section>`,
  );
}

/** A reservation on the web site, for those who know its code and last name. */
function tripPage(visit: Visit): Answer {
  const { query } = visit.call;
  const lastName = query.get('last-name') ?? query.get('lastName') ?? query.get('name') ?? '';
  const trip = visit.world.trips.find(query.get('pnr') ?? '', lastName);
  const flights = trip.legs.flatMap((leg) => leg.flights);
  const rows = flights.map(({ number, origin, destination, departure }) => [
    `QV ${number}`,
    `${cityOf(origin, visit.language)} – ${cityOf(destination, visit.language)}`,
    departure.slice(0, 16).replace('T', ' '),
  ]);
  const help = say(
    visit,
    'Para cambiar o cancelar un vuelo llámanos: +52 55 5133 4000.',
    'To change or cancel a flight call us: +1 800 237 6639.',
  );
  return show(
    visit,
    `${say(visit, 'Reservación', 'Reservation')} ${trip.code}`,
    `<section>${table(rows)}<p class="quiet">${help}</p></section>`,
  );
}

/** Flights of an itinerary such as MEX_CUN_2027-05-01.CUN_MEX_2027-05-08. */
function flightsPage(visit: Visit): Answer {
  const legs = (visit.call.query.get('itinerary') ?? '').split('.').map((leg) => leg.split('_'));
  const today = visit.world.now().toISOString().slice(0, 10);
  const sections = legs.map(([origin = '', destination = '', date = today]) => {
    const rows = visit.world.timetable
      .onRoute(origin, destination, date)
      .map(({ number, departure, arrival }) => [
        `QV ${number}`,
        departure.slice(11, 16),
        arrival.slice(11, 16),
      ]);
    const names = `${cityOf(origin, visit.language)} – ${cityOf(destination, visit.language)}`;
    return `<section><h2>${escapeHtml(`${names}, ${date}`)}</h2>${table(rows)}</section>`;
  });
  return show(visit, say(visit, 'Vuelos', 'Flights'), sections.join(''));
}

/** A page of the content service, with its texts in their simplest form. */
function contentPage(visit: Visit): Answer | undefined {
  const [found] = pagesAt(visit.slug).pages;
  if (!found) return undefined;
  const { components } = componentsOf(found.pageComponentsId, visit.language);
  const paragraph = (text: string) =>
    text.startsWith('## ')
      ? `<h2>${escapeHtml(text.split('\n')[0]!.slice(3))}</h2><p>${escapeHtml(text.split('\n').slice(1).join(' '))}</p>`
      : `<p>${escapeHtml(text)}</p>`;
  const parts = components.map(recordOf).map(({ title, headline, text, phoneNumbers }) => {
    const body = textOf(text ?? phoneNumbers)
      .replaceAll('|||', '\n\n')
      .replaceAll('|', ': ');
    return (
      body &&
      `<section><h2>${escapeHtml(title ?? headline)}</h2>${body.split('\n\n').map(paragraph).join('')}</section>`
    );
  });
  return show(visit, say(visit, found.pageTitle_es, found.pageTitle_en), parts.join(''));
}

const bankPage = (visit: Visit): Answer =>
  show(
    visit,
    say(visit, 'Tu banco confirmó el pago', 'Your bank confirmed the payment'),
    `<section><p>${say(visit, 'Ya puedes volver a la app.', 'You can go back to the app.')}</p></section>`,
  );

const TOOLS: Record<string, (visit: Visit) => Answer> = {
  registrate: signUp,
  signup: signUp,
  trips: tripPage,
  cambios: tripPage,
  changes: tripPage,
  confirm: tripPage,
  '3ds': bankPage,
};

const isTracker = (slug: string): boolean => /equipaje$|your-baggage$/.test(slug);

function answerVisit(visit: Visit): Answer {
  const last = visit.slug.split('/').at(-1)!;
  const tool = TOOLS[last];
  if (tool) return tool(visit);
  const { query } = visit.call;
  if (query.has('itinerary')) return flightsPage(visit);
  const known = contentPage(visit);
  if (known) return known;
  if (isTracker(last) && query.has('pnr')) return tripPage(visit);
  const article = findArticle(last || 'vuela-con-nosotros');
  if (!article && !isTracker(last)) {
    const title = say(visit, 'Esta página no existe', 'This page does not exist');
    return show(visit, title, '', 404);
  }
  const title = article?.title ?? { es: 'Rastrea tu equipaje', en: 'Track your bags' };
  const text = article?.text ?? {
    es: 'Abre tu viaje en la app para ver dónde están tus maletas.',
    en: 'Open your trip in the app to see where your bags are.',
  };
  return show(visit, title[visit.language], `<section><p>${text[visit.language]}</p></section>`);
}

/** The site's addresses begin with "es-mx", or with a storefront and a language. */
function visitSite(call: Call, world: World): Answer {
  const { site = '', rest = '' } = call.params;
  const [, language] = /^(es|en)-[a-z]{2}$/.exec(site) ?? [];
  const [, other] = /^(es|en)(?:\/|$)/.exec(rest) ?? [];
  if (language) return answerVisit({ call, world, language: language as Language, slug: rest });
  if (/^[a-z]{2}$/.test(site) && other) {
    return answerVisit({ call, world, language: other as Language, slug: rest.slice(3) });
  }
  throw new Refusal(404, 'ROUTE_NOT_FOUND', 'Nothing answers here.', 'ABORT');
}

const MEMBER_SITE = ['/registro', '/j_spring_security_check', '/sabre/login'];

export const siteEndpoints: Endpoint[] = [
  ...MEMBER_SITE.map((path): Endpoint => ({
    method: 'GET',
    path,
    access: 'open',
    answer: (call, world) => signUp({ call, world, language: 'es', slug: 'registrate' }),
  })),
  { method: 'GET', path: '/:site/*', access: 'open', answer: visitSite },
  { method: 'POST', path: '/:site/*', access: 'open', answer: visitSite },
];
