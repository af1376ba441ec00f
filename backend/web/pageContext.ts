import type { Language } from '../content/language';
import { toRecord, toText } from '../jsonRecords';
import { type ApiResponse, htmlResponse } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import type { AirlineState } from '../airlineState';
import { escapeHtml, htmlPage } from './html';

export interface PageContext {
  request: ApiRequest;
  state: AirlineState;
  language: Language;
  store: string;
  slug: string;
}

export const getNow = ({ state }: PageContext): number => state.now().getTime();

export type Page = (context: PageContext) => ApiResponse | Promise<ApiResponse>;

export const localize = ({ language }: PageContext, es: string, en: string): string =>
  language === 'es' ? es : en;

interface PageOptions {
  title: string;
  intro?: string;
  status?: number;
}

export const phonesLink = (context: PageContext): string => {
  const slug = localize(context, 'contacto', 'contact-us');
  const name = localize(context, 'Ver teléfonos', 'See phone numbers');
  return `<a class="button second" href="/${context.language}-${context.store}/${slug}">${name}</a>`;
};

/** If a text asks the visitor to call, adds a link to the phone numbers. */
const findPhonesLink = (context: PageContext, text: string): string =>
  /llámanos|por teléfono|call us|by phone/i.test(text) && !/tel:|\/contact/.test(text)
    ? phonesLink(context)
    : '';

/** Values in the content must be escaped. */
export const renderPage = (
  context: PageContext,
  { title, intro = '', status = 200 }: PageOptions,
  text: string,
): ApiResponse => {
  const content = text + findPhonesLink(context, intro + text);
  return htmlResponse(htmlPage({ title, intro, content, language: context.language }), status);
};

export const messagePage = (context: PageContext, head: PageOptions, text: string): ApiResponse =>
  renderPage(context, head, `<section><p>${text}</p></section>`);

export const getParam = ({ request }: PageContext, name: string): string =>
  (toText(toRecord(request.body)[name]) || (request.query.get(name) ?? '')).trim();

export type Field = [name: string, label: string, type: string, attributes?: string];

export const hiddenInput = (name: string, value: string): string =>
  `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(value)}">`;

/** These values are never sent back to the browser. */
const SECRETS = ['ccNumber', 'securityCode', 'voucherNumber', 'password', 'confirmPassword'];

interface InputOptions {
  /** Without it, the input keeps what the visitor has sent. */
  value?: string;
  isRequired?: boolean;
}

export function renderInput(
  context: PageContext,
  [name, label, type, attributes = '']: Field,
  { value: currentValue = getParam(context, name), isRequired = true }: InputOptions = {},
): string {
  const value = SECRETS.includes(name) ? '' : escapeHtml(currentValue);
  return `<div><label for="${name}">${escapeHtml(label)}</label><input id="${name}" name="${name}" type="${type}" value="${value}" ${isRequired ? 'required ' : ''}${attributes}></div>`;
}

export const errorAlert = (problem?: string): string =>
  problem ? `<p role="alert" tabindex="-1">${escapeHtml(problem)}</p>` : '';

export const getLinkWithParams = (
  { request }: PageContext,
  values: Record<string, string>,
): string => {
  const query = new URLSearchParams(request.query);
  for (const [name, value] of Object.entries(values)) query.set(name, value);
  return escapeHtml(`?${query}`);
};
