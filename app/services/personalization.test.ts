import { Platform } from 'react-native';

import { BODY_HOME, postInteractionStudioEvents } from './personalization';

const event = { locale: 'es_MX', user: { anonId: '1' } };
const read = (action: string, extra = {}) =>
  JSON.parse(BODY_HOME({ ...event, ...extra, action })) as {
    action?: string;
    source: { pageType?: string };
  };

beforeEach(() => {
  Platform.OS = 'android';
});

it.each([
  ['Vista Homepage', 'App Android - Vista Homepage', 'App Android - Homepage'],
  ['Página de Registro', 'App Android - Página de Registro', 'App Android - Página de Registro'],
  ['Login', 'App Android - Login', undefined],
  ['Vista de Promociones', undefined, 'App Android - Homepage'],
])('names the page of "%s"', (name, action, pageType) => {
  const body = read(name);
  expect(body.action).toBe(action);
  expect(body.source.pageType).toBe(pageType);
});

it('lays the fields of the caller over its own', () => {
  expect(read('Login', { extraBody: { source: { mine: 1 } } }).source).toEqual({ mine: 1 });
});

it('answers a failure as a value', async () => {
  globalThis.fetch = () => Promise.reject(new TypeError('offline'));
  const failure = { data: [], error: true };
  expect(await postInteractionStudioEvents({ ...event, action: 'Login' })).toEqual(failure);
  expect(await postInteractionStudioEvents({ ...event, action: '' })).toEqual(failure);
});
