jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
// Tests run like an installed app, not like one in Expo Go.
jest.mock('expo/src/environment/ExpoGo', () => ({
  isRunningInExpoGo: () => false,
  getExpoGoProjectConfig: () => null,
}));
jest.mock('#/platform/web-page/clearCookies', () => ({ clearCookies: jest.fn() }));
jest.mock('#/platform/secrets', () => jest.requireActual('#/services/secretsTestUtils'));
jest.mock('expo-file-system', () => jest.requireActual('#/platform/storage/fileSystemTestUtils'));

// The default of one second is too short on a busy machine.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual<typeof import('@testing-library/react-native')>(
    '@testing-library/react-native',
  );
  library.configure({ asyncUtilTimeout: 20_000 });
  return library;
});

// Tests don't wait until a frame is painted or the app is idle.
jest.mock('#/platform/idle', () => ({
  deferIdleUntil: () => {},
  waitForIdle: async () => {},
  waitForIdleAfterStartup: async () => {},
  waitForPaint: async () => {},
}));

// A timer that a test leaves behind would otherwise run during the next test file in the same
// process.
const { setTimeout: originalSetTimeout } = globalThis;
const timers = new Set<ReturnType<typeof originalSetTimeout>>();
const setTrackedTimeout = (...args: Parameters<typeof originalSetTimeout>) => {
  const timer = originalSetTimeout(...args);
  timers.add(timer);
  return timer;
};
globalThis.setTimeout = Object.assign(setTrackedTimeout, originalSetTimeout);
afterAll(() => timers.forEach(clearTimeout));
