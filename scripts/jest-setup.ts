// What every unit test of the app starts from: the device parts that a test machine lacks.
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
// Tests run as an app of its own, not within Expo's app for trying things out.
jest.mock('expo/src/environment/ExpoGo', () => ({
  isRunningInExpoGo: () => false,
  getExpoGoProjectConfig: () => null,
}));
jest.mock('#/platform/web-page/clearCookies', () => ({ clearCookies: jest.fn() }));
jest.mock('expo-file-system', () => jest.requireActual('#/platform/storage/fileSystemTestUtils'));

// A second is little for what a screen loads on a busy machine.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual<typeof import('@testing-library/react-native')>(
    '@testing-library/react-native',
  );
  library.configure({ asyncUtilTimeout: 20_000 });
  return library;
});

// Nothing is drawn that anything would have to wait for.
jest.mock('#/platform/idle', () => ({
  deferIdleUntil: () => {},
  waitForIdle: async () => {},
  waitForIdleAfterStartup: async () => {},
  waitForPaint: async () => {},
}));

// A later try that a test leaves behind would otherwise run within the next file of its process.
const { setTimeout: begin } = globalThis;
const begun = new Set<ReturnType<typeof begin>>();
const beginHere = (...args: Parameters<typeof begin>) => {
  const timer = begin(...args);
  begun.add(timer);
  return timer;
};
globalThis.setTimeout = Object.assign(beginHere, begin);
afterAll(() => begun.forEach(clearTimeout));
