// Checks how the environment name follows from the development flag and two environment variables.
test.each([
  ['the development app', true, {}, 'development'],
  ['a build for the local airline', false, {}, 'development'],
  ['a build for an airline', false, { EXPO_PUBLIC_AIRLINE_URL: 'https://a.example' }, 'release'],
  [
    'a build with a named environment',
    false,
    { EXPO_PUBLIC_AIRLINE_URL: 'https://a.example', EXPO_PUBLIC_ENVIRONMENT: 'qa' },
    'qa',
  ],
])('%s has the right environment', (_name, isDevelopment, variables, environment) => {
  jest.replaceProperty(process, 'env', { ...process.env, ...variables });
  jest.replaceProperty(globalThis as unknown as { __DEV__: boolean }, '__DEV__', isDevelopment);
  // The name is computed while the settings module loads, so each case needs a fresh copy, loaded
  // after both replacements above.
  jest.isolateModules(() => {
    const { settings } = jest.requireActual<typeof import('./settings')>('./settings');
    expect(settings.environment).toBe(environment);
  });
});

afterEach(() => jest.restoreAllMocks());
