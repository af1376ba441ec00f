test.each([
  ['what runs from the code', true, {}, 'development'],
  ['a build for the local airline', false, {}, 'development'],
  ['a build for an airline', false, { EXPO_PUBLIC_AIRLINE_URL: 'https://a.example' }, 'release'],
  [
    'a build that somebody names',
    false,
    { EXPO_PUBLIC_AIRLINE_URL: 'https://a.example', EXPO_PUBLIC_ENVIRONMENT: 'qa' },
    'qa',
  ],
])('%s knows what it is', (_name, isDevelopment, given, environment) => {
  jest.replaceProperty(process, 'env', { ...process.env, ...given });
  jest.replaceProperty(globalThis as unknown as { __DEV__: boolean }, '__DEV__', isDevelopment);
  jest.isolateModules(() => {
    const { settings } = jest.requireActual<typeof import('./settings')>('./settings');
    expect(settings.environment).toBe(environment);
  });
});

afterEach(() => jest.restoreAllMocks());
