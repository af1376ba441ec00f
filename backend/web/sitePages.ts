import appPages from '../../app/config/sitePages.json';
import { type Language, toLanguage } from '../content/language';
import { getOwnValue } from '../jsonRecords';
import { type ApiResponse, ApiError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { Endpoint } from '../server/endpoints';
import type { AirlineState } from '../airlineState';
import { findArticle } from './articles';
import { localizePricesAndUnits } from './articles/localizePricesAndUnits';
import { assistantPage } from './assistantPage';
import { bookPage } from './bookPage';
import { contentPage } from './contentPage';
import { destinationPage } from './destinationPage';
import { documentsPage } from './documentsPage';
import { markdownToHtml } from './markdown';
import { respondOnce } from './idempotentPayment';
import { profilePage } from './profilePage';
import { promotionsPage } from './promotionsPage';
import { signUp } from './signUp';
import { changePage } from './changePage';
import { findTripPage, paymentPage, tripPage } from './tripPages';
import { type Page, localize, renderPage, messagePage, type PageContext } from './pageContext';

const bankPage: Page = (context) => {
  const title = localize(context, 'Ya puedes volver a la app', 'You can go back to the app');
  const text = localize(
    context,
    'Ahí ves cómo quedó tu pago.',
    'It tells you how your payment went.',
  );
  return messagePage(context, { title }, text);
};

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

async function articlePage(context: PageContext, slug: string): Promise<ApiResponse | undefined> {
  const article = findArticle(slug);
  if (!article) return undefined;
  const { language, store } = context;
  const text = await markdownToHtml(localizePricesAndUnits(article.text[language], store));
  return renderPage(context, { title: article.title[language] }, `<section>${text}</section>`);
}

async function servePage(context: PageContext): Promise<ApiResponse> {
  const last = context.slug.split('/').at(-1)!;
  const { query } = context.request;
  const tool =
    getOwnValue(TOOLS, last) ??
    (query.has('itinerary') || query.has('multicity') ? bookPage : undefined);
  if (tool) return respondOnce(context, tool);
  const response =
    (await contentPage(context)) ??
    (await articlePage(context, last || 'vuela-con-nosotros')) ??
    destinationPage(context);
  if (response) return response;
  const title = localize(context, 'Esta página no existe', "This page doesn't exist");
  const text = localize(
    context,
    'Revisa la dirección o vuelve a la app.',
    'Check the address or go back to the app.',
  );
  return messagePage(context, { title, status: 404 }, text);
}

/**
 * Paths begin with a language and a country, such as "es-mx", or with a storefront and a language.
 */
function serveCountrySite(request: ApiRequest, state: AirlineState): Promise<ApiResponse> {
  const { site = '', rest = '' } = request.params;
  const [, language, store] = /^(es|en)-([a-z]{2})$/.exec(site) ?? [];
  const [, languageAfterStore] = /^(es|en)(?:\/|$)/.exec(rest) ?? [];
  if (store)
    return servePage({ request, state, language: language as Language, store, slug: rest });
  if (/^[a-z]{2}$/.test(site) && languageAfterStore) {
    const slug = rest.slice(3);
    return servePage({
      request,
      state,
      language: languageAfterStore as Language,
      store: site,
      slug,
    });
  }
  throw new ApiError(404, 'ROUTE_NOT_FOUND', 'Nothing answers here.', 'ABORT');
}

/** Pages for all countries. On phones, links to the first ones open the app if it is installed. */
const GLOBAL_PATHS = [
  ...Object.values(appPages),
  '/registro',
  '/j_spring_security_check',
  '/sabre/login',
];

/** Uses the language of the app that has opened the page, or that of the browser. */
function serveGlobalPage(request: ApiRequest, state: AirlineState): Promise<ApiResponse> {
  const language = toLanguage(request.query.get('language') ?? request.headers['accept-language']);
  return servePage({ request, state, language, store: 'mx', slug: request.path.slice(1) });
}

const pageAt = (path: string, handler: Endpoint['handler']): Endpoint[] =>
  (['GET', 'POST'] as const).map((method) => ({ method, path, access: 'open', handler }));

export const siteEndpoints: Endpoint[] = [
  ...GLOBAL_PATHS.flatMap((path) => pageAt(path, serveGlobalPage)),
  ...pageAt('/:site/*', serveCountrySite),
];
