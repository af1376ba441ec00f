import { Platform } from 'react-native';

import { BODY_HOME, postInteractionStudioEvents } from './personalization';

const event = { locale: 'es_MX', user: { anonId: '1' } };
const getBody = (action: string, extra = {}) =>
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
])('sends the action and page type of "%s"', (name, action, pageType) => {
  const body = getBody(name);
  expect(body.action).toBe(action);
  expect(body.source.pageType).toBe(pageType);
});

it('lets the caller replace fields of the body', () => {
  expect(getBody('Login', { extraBody: { source: { mine: 1 } } }).source).toEqual({ mine: 1 });
});

it('resolves with an error instead of rejecting', async () => {
  globalThis.fetch = () => Promise.reject(new TypeError('offline'));
  const failure = { data: [], error: true };
  expect(await postInteractionStudioEvents({ ...event, action: 'Login' })).toEqual(failure);
  expect(await postInteractionStudioEvents({ ...event, action: '' })).toEqual(failure);
});
