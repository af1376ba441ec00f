const alias = { '^#/(.*)$': '<rootDir>/app/$1' };

module.exports = {
  projects: [
    {
      displayName: 'app',
      clearMocks: true,
      preset: 'jest-expo',
      testMatch: ['<rootDir>/app/**/*.test.{ts,tsx}'],
      moduleNameMapper: alias,
      setupFilesAfterEnv: ['<rootDir>/scripts/jest-time.ts', '<rootDir>/scripts/jest-setup.ts'],
      transformIgnorePatterns: [
        'node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@noble/.*|react-redux|marked|mrz|immutable|dayjs/esm)/?)',
      ],
    },
    {
      displayName: 'airline',
      clearMocks: true,
      testEnvironment: 'node',
      testMatch: ['<rootDir>/backend/**/*.test.ts'],
      setupFilesAfterEnv: ['<rootDir>/scripts/jest-time.ts'],
      moduleNameMapper: alias,
      transformIgnorePatterns: ['node_modules/(?!marked/)'],
    },
  ],
};
