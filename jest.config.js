/** Screens are drawn for the browser in jsdom: the same components as on phones, in milliseconds. */
module.exports = {
  preset: 'jest-expo/web',
  cacheDirectory: '<rootDir>/.cache/jest',
  moduleNameMapper: { '^react-native$': 'react-native-web', '^@/(.*)$': '<rootDir>/$1' },
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.cache/'],
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/test/journeys/'],
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
};
