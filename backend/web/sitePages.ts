import appPages from '../../app/config/sitePages.json';
import { type Language, toLanguage } from '../content/language';
import { entryOf } from '../jsonRecords';
import { type Answer, Refusal } from '../server/answers';
import type { Call } from '../server/call';
import type { Endpoint } from '../server/endpoints';
import type { World } from '../world';
import { findArticle } from './articles';
import { inMarket } from './articles/inMarket';
import { assistantPage } from './assistantPage';
import { bookPage } from './bookPage';
import { contentPage } from './contentPage';
import { destinationPage } from './destinationPage';
import { documentsPage } from './documentsPage';
import { markdownToHtml } from './markdown';
import { answerOnce } from './payOnce';
import { profilePage } from './profilePage';
import { promotionsPage } from './promotionsPage';
import { signUp } from './signUp';
import { changePage } from './changePages';
import { findTripPage, paymentPage, tripPage } from './tripPages';
import { type Page, say, show, tell, type Visit } from './visit';

const bankPage: Page = (visit) => {
  const title = say(visit, 'Ya puedes volver a la app', 'You can go back to the app');
  const text = say(visit, 'Ahí ves cómo quedó tu pago.', 'It tells you how your payment went.');
  return tell(visit, { title }, text);
};

/** Pages that do something, by the last part of their address. */
const TOOLS: Record<string, Page> = {
  registrate: signUp,
  signup: signUp,
  registro: signUp,
  j_spring_security_check: profilePage,
  login: documentsPage,
  'administra-tu-viaje': findTripPage,
  trips: tripPage,
  cambios: changePage,
  changes: changePage,
  confirm: changePage,
  pago: paymentPage,
  payment: paymentPage,
  '3ds': bankPage,
  reserva: bookPage,
  book: bookPage,
  asistente: assistantPage,
  assistant: assistantPage,
  promociones: promotionsPage,
  promotions: promotionsPage,
};

async function articlePage(visit: Visit, slug: string): Promise<Answer | undefined> {
  const article = findArticle(slug);
  if (!article) return undefined;
  const { language, store } = visit;
  const text = await markdownToHtml(inMarket(article.text[language], store));
  return show(visit, { title: article.title[language] }, `<section>${text}</section>`);
}

async function answerVisit(visit: Visit): Promise<Answer> {
  const last = visit.slug.split('/').at(-1)!;
  const { query } = visit.call;
  const tool =
    entryOf(TOOLS, last) ??
    (query.has('itinerary') || query.has('multicity') ? bookPage : undefined);
  if (tool) return answerOnce(visit, tool);
  const found =
    (await contentPage(visit)) ??
    (await articlePage(visit, last || 'vuela-con-nosotros')) ??
    destinationPage(visit);
  if (found) return found;
  const title = say(visit, 'Esta página no existe', 'This page does not exist');
  const text = say(
    visit,
    'Revisa la dirección o vuelve a la app.',
    'Check the address or go back to the app.',
  );
  return tell(visit, { title, status: 404 }, text);
}

/** The site's addresses begin with "es-mx", or with a storefront and a language. */
function visitSite(call: Call, world: World): Promise<Answer> {
  const { site = '', rest = '' } = call.params;
  const [, language, store] = /^(es|en)-([a-z]{2})$/.exec(site) ?? [];
  const [, other] = /^(es|en)(?:\/|$)/.exec(rest) ?? [];
  if (store) return answerVisit({ call, world, language: language as Language, store, slug: rest });
  if (/^[a-z]{2}$/.test(site) && other) {
    const slug = rest.slice(3);
    return answerVisit({ call, world, language: other as Language, store: site, slug });
  }
  throw new Refusal(404, 'ROUTE_NOT_FOUND', 'Nothing answers here.', 'ABORT');
}

/** Pages outside the countries' sites. Links to the first ones open the app where there is one. */
const OUTSIDE = [
  ...Object.values(appPages),
  '/registro',
  '/j_spring_security_check',
  '/sabre/login',
];

/** In the language of the app that opens it, else in that of the browser. */
function visitOutside(call: Call, world: World): Promise<Answer> {
  const language = toLanguage(call.query.get('language') ?? call.headers['accept-language']);
  return answerVisit({ call, world, language, store: 'mx', slug: call.path.slice(1) });
}

const pageAt = (path: string, answer: Endpoint['answer']): Endpoint[] =>
  (['GET', 'POST'] as const).map((method) => ({ method, path, access: 'open', answer }));

export const siteEndpoints: Endpoint[] = [
  ...OUTSIDE.flatMap((path) => pageAt(path, visitOutside)),
  ...pageAt('/:site/*', visitSite),
];
