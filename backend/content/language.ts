import type { ApiRequest } from '../server/apiRequest';

export type Language = 'es' | 'en';
export type LocalizedText = Record<Language, string>;

export const t = (es: string, en: string): LocalizedText => ({ es, en });

export const toLanguage = (value: string | null | undefined): Language =>
  value?.toLowerCase().startsWith('en') ? 'en' : 'es';

export const getQueryLanguage = (request: ApiRequest): Language =>
  toLanguage(request.query.get('language'));

const LOCALES = { es: 'es-MX', en: 'en-US' };

export const formatDay = (date: string, language: Language): string =>
  new Intl.DateTimeFormat(LOCALES[language], {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    timeZone: 'UTC',
  })
    .format(new Date(`${date.slice(0, 10)}T00:00:00Z`))
    .replace(/^(\S+) (\d+) de /, '$1. $2 ');
