const alias = { '^#/(.*)$': '<rootDir>/app/$1' };
const testRunner = '<rootDir>/scripts/jest-runner.js';
const setupFiles = ['<rootDir>/scripts/jest-time.ts', '<rootDir>/scripts/jest-errors.ts'];

module.exports = {
  // Each test file leaves memory behind, so a worker restarts once it uses too much.
  workerIdleMemoryLimit: '700MB',
  projects: [
    {
      displayName: 'app',
      clearMocks: true,
      testRunner,
      preset: 'jest-expo',
      testMatch: ['<rootDir>/app/**/*.test.{ts,tsx}'],
      moduleNameMapper: alias,
      setupFilesAfterEnv: [...setupFiles, '<rootDir>/scripts/jest-setup.ts'],
      transformIgnorePatterns: [
        'node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@noble/.*|react-redux|marked|mrz|immutable|dayjs/esm)/?)',
      ],
    },
    {
      displayName: 'airline',
      clearMocks: true,
      testRunner,
      testEnvironment: 'node',
      testMatch: ['<rootDir>/backend/**/*.test.ts'],
      setupFilesAfterEnv: setupFiles,
      moduleNameMapper: alias,
      transformIgnorePatterns: ['node_modules/(?!marked/)'],
    },
  ],
};
